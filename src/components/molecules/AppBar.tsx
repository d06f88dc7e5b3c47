import type { ComponentProps, ReactNode } from 'react';
import { Button } from '../atoms/Button';
import { Elevation } from '../atoms/Elevation';
import { Flex } from '../atoms/Flex';
import type { IconReference } from '../atoms/Icon/Icon';
import { getFromTheme } from '../mixins';
import { styled } from '../styled';
import { elevationOffset4 } from '../theme/elevationOffsets';
import { BareIconButton } from './IconButton';

const variants = {
  primary: { backgroundColor: 'primary', color: 'white' },
  secondary: { backgroundColor: 'secondary800', color: 'white' },
  white: { backgroundColor: 'white', color: 'ink800' },
  transparent: { backgroundColor: 'transparent', color: 'ink800' },
  transparentOnDark: { backgroundColor: 'transparent', color: 'white' },
} as const;

export type AppBarVariant = keyof typeof variants;

const Bar = styled(Elevation)`
  display: flex;
  justify-content: center;
  align-items: flex-start;
  position: relative;
  z-index: ${elevationOffset4};
  width: 100%;
  min-height: 56px;
  padding: 8px;
`;

/**
 * Both are equally wide, or the middle would not be in the middle. Only a long label takes more. They reach to the edge
 * of the bar: a button takes a thumb, and its icon or its label stands where the texts of the page begin or end.
 */
const Side = styled(Flex)<{ readonly isNarrow: boolean }>`
  min-width: ${({ isNarrow }) => (isNarrow ? 56 : 80)}px;
  margin: 0 -8px;
`;

const Middle = styled(Flex)<{ readonly titleNoWrap: boolean }>`
  min-width: 0;
  min-height: 40px;
  padding: 0 8px;
  line-height: 1.25;
  text-align: center;
  overflow-wrap: anywhere;
  & > * {
    max-width: 100%;
    ${({ titleNoWrap }) => titleNoWrap && 'overflow: hidden; text-overflow: ellipsis; white-space: nowrap;'}
  }
`;

const Heading = styled.h1`
  margin: 0;
`;

/** A second line stands close to the first. */
const Title = styled(Heading)`
  padding: 6px 0;
  line-height: 20px;
`;

const Subtitle = styled(Title)`
  font-size: ${getFromTheme('fonts.sizeSmall')};
  text-transform: uppercase;
`;

const TextButton = styled(Button)`
  border-radius: 1000px;
  &,
  &:hover,
  &:active {
    background-color: transparent;
  }
`;

/** A button of the bar. Without an icon it shows its `children`. */
export type BarButton = Omit<ComponentProps<typeof BareIconButton>, 'icon'> & {
  readonly icon?: IconReference | '';
  readonly 'data-hook'?: string;
};

type AppBarProps = Omit<ComponentProps<typeof Bar>, 'title'> & {
  readonly title?: string;
  readonly subtitle?: string;
  readonly children?: ReactNode;
  /** `null` on both sides leaves the whole width to the middle. */
  readonly leftIcons?: readonly BarButton[] | null;
  readonly rightIcons?: readonly BarButton[] | null;
  /** For the background and the texts; the buttons have colours of their own. */
  readonly variant?: AppBarVariant;
  /** The title stays on one line, and ends in "..." where it is too long. */
  readonly titleNoWrap?: boolean;
};

/** The bar at the top of a page. */
export function AppBar({
  title = '',
  subtitle = '',
  children,
  leftIcons = [],
  rightIcons = [],
  variant = 'secondary',
  titleNoWrap = false,
  ...others
}: AppBarProps) {
  const hasSides = Boolean(leftIcons || rightIcons);
  // A long title gets what a second icon or a label would take.
  const isNarrow = [leftIcons, rightIcons].every(
    (buttons) => !buttons?.[1] && (!buttons?.[0] || buttons[0].icon),
  );
  return (
    <Bar direction="row" {...variants[variant]} {...others}>
      {hasSides && (
        <Side direction="row" flex="none" isNarrow={isNarrow}>
          {toButtons('left', leftIcons)}
        </Side>
      )}
      <Middle flex="1 1 0" justifyContent="center" alignItems="center" titleNoWrap={titleNoWrap}>
        {title && <Title>{title}</Title>}
        {subtitle && <Subtitle as="div">{subtitle}</Subtitle>}
        {children && <Heading>{children}</Heading>}
      </Middle>
      {hasSides && (
        <Side direction="row" flex="none" isNarrow={isNarrow} justifyContent="flex-end">
          {toButtons('right', rightIcons)}
        </Side>
      )}
    </Bar>
  );
}

const toButtons = (side: 'left' | 'right', buttons: AppBarProps['leftIcons']) =>
  buttons?.map(({ icon, ...others }, index) => {
    const place = `app-bar-${side}-button-${index}`;
    const props = { 'data-hook': place, ...others };
    return icon ? (
      <BareIconButton key={place} icon={icon} noPadding fontSize="sizeLarge" {...props} />
    ) : (
      <TextButton key={place} {...props} />
    );
  });
