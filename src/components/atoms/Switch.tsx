import { type ComponentProps, type MouseEvent, useState } from 'react';
import { css, keyframes } from 'styled-components';
import { focusRing, pressWithKeys } from '../focus';
import { useName } from '../names';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { elevationOffset1, elevationOffset2 } from '../theme/elevationOffsets';
import { getBoxShadow } from './Elevation';

const switchColors = {
  on: { track: colors.primary200, thumb: colors.primary500, halo: colors.primary500 },
  off: { track: '#000', thumb: '#fff', halo: '#000' },
} as const;

type State = { readonly isOn: boolean };

const colorOf =
  (part: keyof typeof switchColors.on) =>
  ({ isOn }: State) =>
    switchColors[isOn ? 'on' : 'off'][part];

const CHANGE = '90ms cubic-bezier(0.4, 0, 0.2, 1)';

export const SwitchContainer = styled.div<{ readonly isDisabled: boolean }>`
  display: inline-block;
  position: relative;
  outline: none;
  line-height: 1.4;
  opacity: ${({ isDisabled }) => (isDisabled ? 0.6 : 1)};
`;

export const SwitchTrack = styled.div<State>`
  display: inline-flex;
  align-items: center;
  width: 32px;
  height: 12px;
  margin-right: 15px;
  border: 1px solid ${colorOf('track')};
  border-radius: 15px;
  outline: none;
  background-color: ${colorOf('track')};
  opacity: 0.38;
  transition: ${CHANGE};
  transition-property: background-color, border-color;
`;

export const SwitchThumbUnderlay = styled.div<State>`
  display: flex;
  justify-content: center;
  align-items: center;
  position: absolute;
  top: -13px;
  left: -18px;
  width: 48px;
  height: 48px;
  outline: none;
  transform: translateX(${({ isOn }) => (isOn ? 20 : 0)}px);
  transition: ${CHANGE};
  transition-property: transform, background-color, border-color;
  will-change: transform, opacity;
`;

const pulse = keyframes`
  0% { opacity: 0; }
  60% { opacity: 0.3; }
  100% { opacity: 0.16; }
`;

const Halo = styled.span<State & { readonly pulsing: boolean }>`
  position: absolute;
  z-index: ${elevationOffset1};
  top: 10px;
  left: 10px;
  width: 28.7969px;
  height: 28.7969px;
  border-radius: 50%;
  background-color: ${colorOf('halo')};
  opacity: 0;
  pointer-events: none;
  transform: scale(1.66667);
  transition: ${CHANGE};
  transition-property: background-color, opacity;
  ${({ pulsing }) =>
    pulsing &&
    css`
      opacity: 0.16;
      animation: ${pulse} 0.3s;
    `}
`;

export const SwitchThumb = styled.div<State>`
  z-index: ${elevationOffset2};
  width: 20px;
  height: 20px;
  border: 10px solid ${colorOf('thumb')};
  border-radius: 50%;
  outline: none;
  background-color: ${colorOf('thumb')};
  pointer-events: none;
  user-select: none;
  ${getBoxShadow(2)}
  ${SwitchContainer}:active & {
    ${getBoxShadow(8)}
  }
  :focus-visible + & {
    ${focusRing}
  }
`;

/** The hidden control, for the keyboard and for assistive technology. */
export const Checkbox = styled.input`
  position: absolute;
  top: 0;
  left: 0;
  width: 68px;
  height: 58px;
  margin: 0;
  outline: none;
  opacity: 0;
  cursor: pointer;
  pointer-events: none;
`;

type SwitchProps = Omit<ComponentProps<typeof SwitchContainer>, 'onClick' | 'isDisabled'> & {
  readonly isOn?: boolean;
  readonly disabled?: boolean;
  /** Called with the state that it would move to; the switch shows it once `isOn` says so. */
  readonly onClick?: (nextState: boolean) => void;
  /** The halo pulses at each change while the switch has the focus. */
  readonly withRipple?: boolean;
};

export function Switch({
  isOn = false,
  disabled = false,
  onClick,
  withRipple = false,
  ...given
}: SwitchProps) {
  const { name, others } = useName(given);
  const [focused, setFocused] = useState(false);
  const pulsing = focused && withRipple;

  const click = (event: MouseEvent) => {
    if (!onClick || disabled) return;
    console.warn(
      "Deprecation warning: usage of next state in callback is flawed. Please rely on store's state!",
    );
    event.stopPropagation();
    onClick(!isOn);
  };

  return (
    <SwitchContainer
      data-hook="switch-container"
      isDisabled={disabled}
      onClick={click}
      onFocus={() => setFocused(!disabled)}
      onBlur={() => setFocused(false)}
      {...others}
    >
      <SwitchTrack isOn={isOn} />
      <SwitchThumbUnderlay isOn={isOn} className={pulsing ? `animate-${isOn ? 'on' : 'off'}` : undefined}>
        {/* A new halo plays the pulse from the start. */}
        <Halo key={String(pulsing && isOn)} isOn={isOn} pulsing={pulsing} />
        <Checkbox
          type="checkbox"
          role="switch"
          checked={isOn}
          readOnly
          disabled={disabled}
          onKeyDown={pressWithKeys}
          {...name}
        />
        <SwitchThumb isOn={isOn} />
      </SwitchThumbUnderlay>
    </SwitchContainer>
  );
}
