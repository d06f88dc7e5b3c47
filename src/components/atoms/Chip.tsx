/*
 * Draws a small rounded label with an optional icon on either side, in the look of a button
 * variant. `Chip` passes its state to `Surface`, which sets the padding by whether the variant has
 * a border. A disabled chip loses its `onClick`, and its surface takes no pointer events, so
 * unlike `Button` it has no handler for clicks while disabled.
 */
import type { ComponentProps, MouseEventHandler } from 'react';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { lookUp } from '~/lib/ownKey';
import { isOldAndroid } from '~/native/device';
import { focusRing } from '../focus';
import { type FontProps, fontsMixin, ternary } from '../mixins';
import { styled } from '../styled';
import { getRippleColor, variantLook, variants } from '../theme/variants';
import { Flex } from './Flex';
import { Icon, type IconReference } from './Icon/Icon';
import { WithRipple } from './WithRipple';

type Look = FontProps & { readonly variant: ButtonVariant; readonly isDisabled: boolean };

// The border takes its pixel from the padding, so that all variants have one size.
const Surface = styled(WithRipple)<Look>`
  ${fontsMixin}
  ${({ variant }) => (lookUp(variants, variant)?.border ? 'padding: 3px 11px;' : 'padding: 4px 12px;')}
  border-radius: 16px;
  cursor: ${ternary('isDisabled', 'default', 'pointer')};
  opacity: ${ternary('isDisabled', 0.5, 1)};
  pointer-events: ${ternary('isDisabled', 'none', 'auto')};
  user-select: none;
  ${() => isOldAndroid() && 'height: 24px;'}
  ${variantLook}
  &:focus-visible {
    ${focusRing}
  }
`;

const Content = styled(Flex)`
  display: inline-flex;
  text-align: center;
`;

/**
 * Half transparent until the pointer is over it; where there is no hover it stays so.
 */
const ChipIcon = styled(Icon)`
  display: inline-flex;
  align-self: center;
  opacity: 0.5;
  @media (hover: hover) {
    &:hover {
      opacity: 1;
    }
  }
  &:focus-visible {
    border-radius: 50%;
    ${focusRing}
  }
`;

/**
 * The negative margin moves the icon into the padding: 12 - 4 = 8 px remain to the edge of the
 * chip, and 4 px separate it from the text.
 */
export const LeadingIcon = styled(ChipIcon)`
  margin: 0 4px 0 -4px;
`;

/**
 * Mirrors `LeadingIcon`, so 8 px remain on the right, which is how far the `::after` area reaches
 * out. Its left inset of 0 stops it at the icon.
 */
export const TrailingIcon = styled(ChipIcon)`
  margin: 0 -4px 0 4px;
  /* To the edge of the chip, and not over its text. */
  &[role='button']::after {
    inset: -4px -8px -4px 0;
  }
`;

/**
 * `Chip` sets the omitted props itself, from `variant` and `disabled` or as a fixed value.
 */
type ChipProps = Omit<ComponentProps<typeof Surface>, 'variant' | 'isDisabled' | 'centeredContents'> & {
  readonly variant?: ButtonVariant;
  readonly disabled?: boolean;
  readonly leadingIcon?: IconReference | '';
  /** Adds a close icon. Its click goes on to the chip itself. */
  readonly onClose?: MouseEventHandler | null;
};

/**
 * Without `onClose`, or with null, there is no close icon. A handler that must not set off
 * `onClick` as well has to stop the event.
 */
export function Chip({
  variant = 'primary',
  disabled = false,
  leadingIcon,
  onClose,
  children,
  noRipple = false,
  onClick,
  ...others
}: ChipProps) {
  // `others` is spread early, so that it cannot undo the props after it; only `rippleColor` can be
  // replaced by a caller.
  return (
    <Surface
      rippleColor={getRippleColor(variant)}
      {...others}
      variant={variant}
      isDisabled={disabled}
      noRipple={noRipple || disabled}
      centeredContents
      onClick={disabled ? undefined : onClick}
    >
      <Content direction="row" justifyContent="center">
        {leadingIcon && <LeadingIcon icon={leadingIcon} fontSize="sizeIconSmall" color={null} />}
        {children}
        {onClose && (
          <TrailingIcon
            icon="cancel"
            fontSize="sizeIconSmall"
            color={null}
            onClick={onClose}
            {...(disabled && { tabIndex: undefined })}
          />
        )}
      </Content>
    </Surface>
  );
}
