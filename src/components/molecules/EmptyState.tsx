/*
 * Centres an optional icon, title, text and button in a panel that grows to fill its parent; a
 * part that is not given leaves no element behind.
 */
import type { ComponentProps } from 'react';
import { Body } from '../atoms/Body';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { Heading } from '../atoms/Heading';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const Panel = styled(Flex)`
  height: 100%;
  padding: 16px;
  background-color: ${colors.ink100};
  text-align: center;
`;

const Drawing = styled(Icon)`
  width: 40px;
  height: 40px;
`;

const Text = styled(Body)`
  max-width: 240px;
  font-weight: 100;
`;

/**
 * The element's own `title` is left out of the type, and the new one is taken from the props
 * before the rest reach the panel: it becomes a heading, not a tooltip.
 */
type EmptyStateProps = Omit<ComponentProps<typeof Panel>, 'title' | 'children'> & {
  readonly title?: string;
  readonly body?: string;
  readonly icon?: IconReference | '';
  readonly isIconGreyScale?: boolean;
  /**
   * `onClick` is called without the click event, so a function with optional parameters can be
   * given as it is.
   */
  readonly button?: { readonly text: string; readonly onClick: () => void };
};

/** Fills the place of a list that has no entries, or of a service that cannot be reached. */
export const EmptyState = ({
  title,
  body,
  icon = '',
  isIconGreyScale = false,
  button,
  ...others
}: EmptyStateProps) => (
  <Panel flex="1 1 auto" justifyContent="center" alignItems="center" {...others}>
    {icon && <Drawing icon={icon} color="secondary200" isGreyScale={isIconGreyScale} />}
    {title && <Heading level={5}>{title}</Heading>}
    {body && (
      <Text level={2} color="ink600">
        {body}
      </Text>
    )}
    {button && <Button onClick={() => button.onClick()}>{button.text}</Button>}
  </Panel>
);
