/*
 * Draws a button as a `div` with the role of one, in the look of its variant. `Button` turns
 * `disabled` into styles, ARIA state and a choice of handlers, and `Surface` does the drawing on
 * top of `WithRipple`. A disabled button still takes clicks, but they go to `onDisabledClick`, so
 * that a page can say why nothing happens.
 */
import type { ComponentProps, MouseEventHandler } from 'react';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { focusRing, keepFieldFocused } from '../focus';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin, ternary } from '../mixins';
import { styled } from '../styled';
import { getRippleColor, variantLook } from '../theme/variants';
import { Flex } from './Flex';
import { WithRipple } from './WithRipple';

/** In pixels. */
export const BUTTON_HEIGHT = 40;

type Look = ColorProps &
  FontProps & {
    readonly variant: ButtonVariant;
    readonly isDisabled: boolean;
    /** As wide as its parent. */
    readonly block?: boolean;
    /** On a line of its own. */
    readonly fullWidth?: boolean;
    readonly noPadding?: boolean;
  };

/**
 * The order of the mixins counts: `colorsMixin` follows `variantLook`, so colours that the caller
 * gives win over those of the variant where both set the same property. `fontsMixin` comes first,
 * so the line height and letter spacing below it stand.
 */
const Surface = styled(WithRipple)<Look>`
  ${fontsMixin}
  display: ${ternary('fullWidth', 'flex', 'inline-flex')};
  justify-content: center;
  align-items: center;
  align-content: center;
  width: ${ternary('block', '100%', 'auto')};
  /* A label may need more lines than there is room for. */
  height: fit-content;
  min-height: ${BUTTON_HEIGHT}px;
  padding: ${ternary('noPadding', '0', '0 16px')};
  border-radius: 4px;
  line-height: 1.125;
  letter-spacing: 0.05em;
  text-align: center;
  text-decoration: none;
  text-transform: uppercase;
  overflow-wrap: break-word;
  user-select: none;
  cursor: ${ternary('isDisabled', 'default', 'pointer')};
  opacity: ${ternary('isDisabled', 0.5, 1)};
  transition: 250ms ease-out;
  transition-property: background-color, color, border-color, box-shadow;
  ${variantLook}
  ${colorsMixin}
  &:focus-visible {
    ${focusRing}
  }
`;

const ChildrenContainer = styled(Flex)`
  height: 100%;
  user-select: none;
`;

type ButtonProps = Omit<ComponentProps<typeof Surface>, 'variant' | 'isDisabled'> & {
  readonly variant?: ButtonVariant;
  readonly disabled?: boolean;
  /**
   * Called instead of `onClick` while `disabled` is true, never together with it.
   */
  readonly onDisabledClick?: MouseEventHandler<HTMLDivElement>;
};

export function Button({
  variant = 'primary',
  children = '',
  disabled = false,
  fontSize = 'sizeBody1',
  noRipple = false,
  onClick = ignore,
  onDisabledClick = ignore,
  onMouseDown,
  onMouseUp,
  onTouchStart,
  onTouchEnd,
  ...others
}: ButtonProps) {
  // The press handlers are taken out of `others` above, or the spread would hand them over even
  // when disabled. `others` comes last, so a caller can replace what is set before it, `role` and
  // `onMouseDownCapture` included.
  return (
    <Surface
      role="button"
      aria-disabled={disabled}
      variant={variant}
      isDisabled={disabled}
      fontSize={fontSize}
      noRipple={noRipple || disabled}
      rippleColor={getRippleColor(variant)}
      onMouseDownCapture={keepFieldFocused}
      onClick={disabled ? onDisabledClick : onClick}
      {...(!disabled && { onMouseDown, onMouseUp, onTouchStart, onTouchEnd })}
      {...others}
    >
      <ChildrenContainer direction="row" justifyContent="center" alignItems="center">
        {children}
      </ChildrenContainer>
    </Surface>
  );
}

const ignore = (): void => {};
