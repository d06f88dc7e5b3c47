import { type ComponentProps, type ReactNode, useId } from 'react';
import { Flex } from '../atoms/Flex';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Picture } from '../atoms/Picture';
import { SwitchContainer } from '../atoms/Switch';
import { WithRipple } from '../atoms/WithRipple';
import { type FontProps, fontsMixin } from '../mixins';
import { RowTitle } from '../names';
import { styled } from '../styled';
import { type ColorKey, colors } from '../theme/colors';
import { fonts } from '../theme/fonts';

/** In pixels: of a row with one line of text. */
export const LIST_ITEM_HEIGHT = 49;

/** A row's spacing unit. */
const DEFAULT_MARGIN = '16px';

export const LIST_ITEM_SIZES = { normal: 'normal', small: 'small' } as const;

/** How large the leading element is, and how far below the row's top it stands: near the middle of a low row. */
const LEADING = {
  normal: { fontSize: 'sizeIconBase', top: 12 },
  small: { fontSize: 'sizeIconSmall', top: 16 },
} as const;

const Surface = styled(WithRipple)<FontProps & { readonly isDisabled: boolean }>`
  ${fontsMixin}
  height: auto;
  min-height: ${LIST_ITEM_HEIGHT}px;
  padding-left: ${DEFAULT_MARGIN};
  color: ${({ isDisabled }) => (isDisabled ? colors.ink200 : colors.ink500)};
  letter-spacing: 0.05em;
  user-select: none;
  cursor: ${({ isDisabled }) => (isDisabled ? 'default' : 'pointer')};
  @media (hover: hover) {
    &:hover {
      background-color: ${({ isDisabled }) => (isDisabled ? 'transparent' : colors.ink100)};
    }
  }
`;

const InnerRow = styled(Flex)`
  min-width: 0;
  min-height: ${LIST_ITEM_HEIGHT}px;
  border-bottom: 1px solid ${colors.ink200};
`;

const Content = styled.div`
  flex: 1 1 auto;
  min-width: 30%;
  overflow-wrap: anywhere;
`;

const Trailing = styled(Flex)`
  margin: 0 ${DEFAULT_MARGIN};
  line-height: 1.25;
  text-align: right;
  overflow-wrap: anywhere;
  /* A switch brings room of its own, and would stand out of line. */
  & > ${SwitchContainer} {
    margin-right: -11px;
  }
`;

export type ListItemProps = Omit<ComponentProps<typeof Surface>, 'isDisabled'> & {
  readonly leadingIcon?: IconReference | null;
  /** The address of a picture that takes the icon's place. */
  readonly leadingImg?: string | null;
  /** Without it, the icon has the colour of the row's text. */
  readonly leadingColor?: ColorKey | null | false;
  readonly trailingNode?: ReactNode;
  readonly size?: keyof typeof LIST_ITEM_SIZES;
  /** Only draws it so: a click still counts. */
  readonly disabled?: boolean;
};

/** A row of a `List`. */
export function ListItem({
  children,
  leadingIcon,
  leadingImg,
  leadingColor = null,
  trailingNode,
  size = 'normal',
  disabled = false,
  ...others
}: ListItemProps) {
  const { fontSize, top } = LEADING[size];
  const [titleId, trailingId] = [useId(), useId()];
  const name = others.onClick && {
    'aria-labelledby': titleId,
    'aria-describedby': trailingNode ? trailingId : undefined,
  };
  const place = { margin: `${top}px ${DEFAULT_MARGIN} 0 0`, width: fonts[fontSize], height: fonts[fontSize] };
  return (
    <Surface isDisabled={disabled} noRipple={disabled} {...name} {...others}>
      <Flex direction="row" flex="1 0 auto">
        {leadingImg ? (
          <Picture src={leadingImg} style={place} />
        ) : (
          leadingIcon && <Icon icon={leadingIcon} color={leadingColor} style={place} />
        )}
        <InnerRow direction="row" flex="1 1 auto" alignItems="center">
          <Content id={titleId}>{children}</Content>
          {trailingNode && (
            <RowTitle value={titleId}>
              <Trailing id={trailingId}>{trailingNode}</Trailing>
            </RowTitle>
          )}
        </InnerRow>
      </Flex>
    </Surface>
  );
}
