import type { ComponentProps } from 'react';
import { DIGITS, type Key, press } from '~/lib/keypad';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { useTypedKeys } from '../hooks/useTypedKeys';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { IconButton } from './IconButton';

const Keypad = styled(Flex)`
  min-height: 40vh;
  padding: min(16px, 2vh) 16px;
`;

/** In a low window the amount above the keypad needs the room. */
const keyStyle = `
  flex: 1 0 33%;
  min-height: 0;
  height: clamp(32px, 8.5vh, 56px);
`;

const TextKey = styled(Button)`
  ${keyStyle}
  /* A disabled key, or one that is pressed while it is disabled, is as white as the others. */
  &&, &&:active {
    background-color: ${colors.white};
  }
`;

const BackspaceKey = styled(IconButton)`
  ${keyStyle}
`;

type NumericKeyboardProps = Omit<ComponentProps<typeof Keypad>, 'children' | 'onChange'> & {
  /** The amount as text; the caller shows it above the keypad. */
  readonly value?: string;
  /** Takes the whole new text after each press. */
  readonly onChange: (value: string) => void;
  readonly 'data-hook'?: string;
};

/** A keypad for an amount that the caller holds, checks and shortens. */
export function NumericKeyboard({ value = '', onChange, ...others }: NumericKeyboardProps) {
  const hasDot = value.includes('.');
  const type = (key: Key) => {
    if (key !== '.' || !hasDot) onChange(press(value, key));
  };
  const keypad = useTypedKeys(type);
  const propsOf = (key: Key, name: string = key) => ({
    variant: 'white' as const,
    'data-hook': `numeric-keyboard-btn-${name}`,
    onClick: () => type(key),
  });
  const digitKey = (digit: Key) => (
    <TextKey key={digit} {...propsOf(digit)} color="ink700" fontSize="sizeLarge">
      {digit}
    </TextKey>
  );
  return (
    <Keypad ref={keypad} direction="row" wrap="wrap" alignItems="center" flex="none" {...others}>
      {DIGITS.map(digitKey)}
      <TextKey {...propsOf('.', 'dot')} color="ink700" fontSize="sizeLarge" disabled={hasDot}>
        .
      </TextKey>
      {digitKey('0')}
      <BackspaceKey {...propsOf('backspace')} icon="backspace" iconColor="ink700" iconSize="sizeIconBase" />
    </Keypad>
  );
}
