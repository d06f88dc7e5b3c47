import {
  type ComponentProps,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { Icon, type IconName } from '../atoms/Icon/Icon';
import { type FieldVariant, getColor, getTrailingIconColor } from '../fieldMixins';
import { useFieldFocus } from '../hooks/useFieldFocus';
import { nameOfIcon } from '../names';
import { asTyped, FieldFrame, FieldInput, type FieldProps } from './FieldFrame';

type PressHandler = (event: MouseEvent | TouchEvent | KeyboardEvent) => void;

export type TextFieldProps = FieldProps &
  Pick<ComponentProps<typeof FieldInput>, 'type' | 'tabIndex' | 'ref'> & {
    /** Without it, who looks at the field sees only a colour. */
    readonly showError?: boolean;
    readonly leadingIcon?: IconName | '';
    readonly trailingIcon?: IconName | '';
    /** What a press of the icon does, where the icon alone says something else. */
    readonly trailingIconLabel?: string;
    /** Stands there in place of the icon. */
    readonly trailing?: ReactNode;
    /** The icon is pressed, by the mouse, a finger or a key. */
    readonly onMouseDownTrailingIcon?: PressHandler;
    readonly onMouseUpTrailingIcon?: PressHandler;
  };

/** One line of text, which the caller holds. The reference leads to the input. */
export function TextField({
  label,
  value = '',
  onChange = ignore,
  onFocus,
  onBlur,
  type = 'text',
  variant,
  error,
  showError = true,
  assistive = '',
  disabled,
  leadingIcon,
  trailingIcon,
  trailingIconLabel,
  trailing,
  onMouseDownTrailingIcon = ignore,
  onMouseUpTrailingIcon = ignore,
  name,
  tabIndex,
  ref,
  ...others
}: TextFieldProps) {
  const { isActive, focusHandlers } = useFieldFocus({ onFocus, onBlur });
  const hasErrors = Boolean(error);

  const input = useRef<HTMLInputElement>(null);
  useImperativeHandle(ref, () => input.current!, []);
  useLayoutEffect(() => keepOutOfAttributes(input.current!), []);

  return (
    <FieldFrame
      label={label}
      value={value}
      variant={variant}
      hasErrors={hasErrors}
      isActive={isActive}
      disabled={disabled}
      remark={showError || assistive ? error || assistive : ''}
      unseenError={showError || assistive ? '' : error}
      leading={
        leadingIcon && (
          <Icon
            icon={leadingIcon}
            fontSize="sizeExtraLarge"
            color={null}
            mr={8}
            style={{ color: getColor({ variant, hasErrors, isActive }, 'state') }}
          />
        )
      }
      trailing={
        trailingIcon ? (
          <PressedIcon
            icon={trailingIcon}
            label={trailingIconLabel}
            variant={variant}
            onPress={onMouseDownTrailingIcon}
            onRelease={onMouseUpTrailingIcon}
          />
        ) : (
          trailing
        )
      }
      {...others}
    >
      <FieldInput
        ref={input}
        type={type}
        name={name}
        value={value}
        disabled={disabled}
        tabIndex={tabIndex}
        variant={variant}
        aria-label={label}
        aria-invalid={hasErrors}
        {...asTyped}
        onChange={onChange}
        {...focusHandlers}
      />
    </FieldFrame>
  );
}

/** React would repeat the text in an attribute of the input, where the page's styles could read a password. */
function keepOutOfAttributes(input: HTMLInputElement): void {
  Object.defineProperty(input, 'defaultValue', { get: () => input.value, set: ignore });
  input.removeAttribute('value');
}

type PressedIconProps = {
  readonly icon: IconName;
  readonly label?: string;
  readonly variant?: FieldVariant;
  readonly onPress: PressHandler;
  readonly onRelease: PressHandler;
};

function PressedIcon({ icon, label = nameOfIcon(icon), variant, onPress, onRelease }: PressedIconProps) {
  const element = useRef<HTMLSpanElement>(null);
  const press = useEffectEvent(onPress);
  const release = useEffectEvent(onRelease);
  useEffect(() => {
    const listening = new AbortController();
    // React listens to touches passively: what the browser makes of them could not be cancelled.
    const options = { signal: listening.signal, passive: false };
    for (const type of ['mousedown', 'touchstart'] as const)
      element.current!.addEventListener(type, (event) => press(event), options);
    for (const type of ['mouseup', 'touchend'] as const)
      element.current!.addEventListener(type, (event) => release(event), options);
    element.current!.addEventListener('keydown', byKey(press), options);
    element.current!.addEventListener('keyup', byKey(release), options);
    return () => listening.abort();
  }, []);
  return (
    <Icon
      ref={element}
      icon={icon}
      fontSize="sizeExtraLarge"
      color={null}
      ml={8}
      style={{ color: getTrailingIconColor({ variant }) }}
      {...(onPress !== ignore && { role: 'button', tabIndex: 0, 'aria-label': label })}
    />
  );
}

/** Enter and Space hold an icon as a finger does. */
const byKey = (handle: PressHandler) => (event: KeyboardEvent) => {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) handle(event);
};

const ignore = (): void => {};
