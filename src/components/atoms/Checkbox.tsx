/*
 * Draws a checkbox of its own over a real but transparent `input`, which keeps the browser's
 * handling of focus, keys and screen readers. `Checkbox` holds no state: `checked` comes from the
 * parent, and a press reaches it through `onChange`. `Box` and `Tick` are only a picture of that
 * value.
 */
import type { ChangeEventHandler, ComponentProps } from 'react';
import { focusRing, pressWithKeys } from '../focus';
import { getFromTheme, ternaryFromTheme } from '../mixins';
import { useName } from '../names';
import { styled } from '../styled';
import { WithRipple } from './WithRipple';

const Wrapper = styled.div`
  display: inline-block;
  & > div {
    border-radius: 50%;
  }
`;

type State = { readonly isChecked: boolean; readonly isDisabled: boolean };

/**
 * Its size comes from the padding alone, since all its children are positioned absolutely: 20 + 20
 * = 40 px each way. The hover tint lies on `::before`, so its opacity does not fade the box. Touch
 * screens are left out, where a hover would stay after the tap.
 */
const Area = styled.div<Pick<State, 'isDisabled'>>`
  display: inline-block;
  position: relative;
  padding: 20px;
  line-height: 0;
  cursor: pointer;
  will-change: transform, opacity;
  &::before {
    content: '';
    position: absolute;
    inset: 0;
    border-radius: 50%;
    background-color: ${getFromTheme('colors.secondary400')};
    opacity: 0;
  }
  @media (hover: hover) {
    &:hover::before {
      opacity: ${({ isDisabled }) => (isDisabled ? 0 : 0.16)};
    }
  }
`;

const Input = styled.input`
  position: absolute;
  top: 0;
  left: 0;
  width: 100%;
  height: 100%;
  margin: 0;
  padding: 0;
  opacity: 0;
  cursor: inherit;
`;

/**
 * Centred by numbers: 45% of the 40 px of `Area` is 18 px, and 11 + 18 + 11 = 40. A change to that
 * padding needs a new offset here. The box lies over the input, so `pointer-events: none` lets
 * presses through. The focus ring needs `Input` to be the sibling directly before it.
 */
const Box = styled.div<State>`
  display: flex;
  justify-content: center;
  align-items: center;
  position: absolute;
  top: 11px;
  left: 11px;
  width: 45%;
  height: 45%;
  border: 2px solid ${ternaryFromTheme('isChecked', 'colors.primary400', 'colors.secondary600')};
  border-radius: 2px;
  background-color: ${({ isChecked }) => (isChecked ? '#2FB19F' : 'transparent')};
  opacity: ${({ isDisabled }) => (isDisabled ? 0.7 : 1)};
  pointer-events: none;
  will-change: background-color, border-color;
  :focus-visible + & {
    ${focusRing}
  }
`;

/**
 * The path is about 29.8 units long, so one dash of 30 at offset 0 shows all of it.
 */
const Tick = styled.svg`
  position: absolute;
  inset: 0;
  width: 100%;
  fill: none;
  stroke: white;
  stroke-width: 3.12px;
  stroke-dasharray: 30px;
  stroke-dashoffset: 0;
`;

type CheckboxProps = Omit<ComponentProps<typeof Wrapper>, 'onChange'> & {
  readonly checked?: boolean;
  readonly disabled?: boolean;
  readonly onChange?: ChangeEventHandler<HTMLInputElement>;
};

/** Shows `checked`; a press only reports that the user wants it changed. */
export function Checkbox({ checked = false, disabled = false, onChange, ...given }: CheckboxProps) {
  // The name belongs on the input, which is what gets the focus; the other props go to the
  // wrapper.
  const { name, others } = useName(given);
  return (
    <Wrapper {...others}>
      <WithRipple centered noRipple={disabled} rippleColor="secondary400">
        <Area isDisabled={disabled}>
          <Input
            type="checkbox"
            checked={checked}
            disabled={disabled}
            onChange={onChange ?? ignore}
            onKeyDown={pressWithKeys}
            {...name}
          />
          <Box isChecked={checked} isDisabled={disabled}>
            {checked && (
              <Tick viewBox="0 0 24 24" aria-hidden="true">
                <path d="M1.73,12.91 8.1,19.28 22.79,4.59" />
              </Tick>
            )}
          </Box>
        </Area>
      </WithRipple>
    </Wrapper>
  );
}

/**
 * React warns of a `checked` input without `onChange`, so there is always a handler.
 */
const ignore = (): void => {};
