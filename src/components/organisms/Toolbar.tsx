/*
 * Renders a row of action buttons from a list of entries, in the order given. Each entry's text
 * becomes the button's content and its other props go to the button as they are.
 */
import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { ActionButton, type ActionButtonProps } from '../molecules/ActionButton';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const Strip = styled(Flex)`
  border-radius: 12px 12px 0 0;
  background-color: ${colors.white};
`;

const Item = styled(ActionButton)`
  padding: 16px 0;
`;

type ToolbarProps = Omit<ComponentProps<typeof Strip>, 'children'> & {
  /**
   * Text and icon together make the React key, so no two entries may share both.
   */
  readonly items?: readonly (Omit<ActionButtonProps, 'children'> & {
    readonly text: string;
    readonly 'data-hook'?: string;
  })[];
};

/** What can be done with something: actions of equal width, side by side. */
export const Toolbar = ({ items = [], ...others }: ToolbarProps) => (
  <Strip direction="row" {...others}>
    {items.map(({ text, ...item }) => (
      <Item key={`${text}_${item.icon}`} flex="1 1 0" iconSize="sizeIconSmall" {...item}>
        {text}
      </Item>
    ))}
  </Strip>
);
