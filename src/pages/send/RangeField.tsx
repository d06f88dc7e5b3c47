import { type MouseEvent, useEffect, useEffectEvent, useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { IconButton } from '~/components/molecules/IconButton';
import { translate } from '~/translations';
import { MIN_GAS, MIN_GAS_ALLOWED } from '~/wallet/sendForm';

export const GAS_STEP_IN_RANGE = 1000;
/** Milliseconds after which a press is no tap any more. */
const HOLD_AFTER = 300;
/** Between the first two steps of a held button. Each pause is half of the one before. */
const FIRST_PAUSE = 25;
/** By how much the steps grow each time, as a multiple of the first one. */
const MULTIPLIER_STEP = 0.4;

type Direction = 1 | -1;

type RangeFieldProps = {
  readonly minGas?: number;
  readonly maxGas?: number;
  /** 0 leaves it to the preparation. */
  readonly gasLimit?: number;
  readonly onGasLimitChange?: (gasLimit: number) => void;
};

/** The gas limit between two buttons. Held down, they change it faster and faster. */
export function RangeField({
  minGas = MIN_GAS,
  maxGas = 4000,
  gasLimit = 0,
  onGasLimitChange = ignore,
}: RangeFieldProps) {
  const [pressed, setPressed] = useState<Direction>();

  /** Tells whether there is more to change. */
  function change(by: number): boolean {
    const next = gasLimit + by;
    const isAutomatic = by < 0 && next < MIN_GAS_ALLOWED;
    onGasLimitChange(isAutomatic ? minGas : Math.min(next, maxGas));
    return !isAutomatic && next < maxGas;
  }
  const changeHeld = useEffectEvent(change);

  useEffect(() => {
    if (!pressed) return;
    let timer: ReturnType<typeof setTimeout>;
    const step = (multiplier: number, pause: number, nextPause: number) => {
      if (changeHeld(pressed * GAS_STEP_IN_RANGE * Math.floor(multiplier)))
        timer = setTimeout(() => step(multiplier + MULTIPLIER_STEP, nextPause, nextPause / 2), pause);
    };
    step(1, HOLD_AFTER, FIRST_PAUSE);
    return () => clearTimeout(timer);
  }, [pressed]);

  const buttonFor = (direction: Direction, end: number) => {
    const disabled = gasLimit === end;
    const release = () => setPressed(undefined);
    return {
      variant: 'transparent' as const,
      iconColor: 'ink600' as const,
      iconSize: 'sizeIconLarge' as const,
      disabled,
      'aria-label': `${translate('send_details.gas_limit')} ${direction > 0 ? '+' : '−'}`,
      onPointerDown: () => !disabled && setPressed(direction),
      onPointerUp: release,
      onPointerLeave: release,
      onPointerCancel: release,
      // A key makes a click without a pointer.
      onClick: ({ detail }: MouseEvent) => void (detail === 0 && change(direction * GAS_STEP_IN_RANGE)),
    };
  };
  return (
    <Flex direction="row" alignItems="center" justifyContent="space-between">
      <IconButton icon="remove_circle" {...buttonFor(-1, minGas)} />
      <Heading level={5}>
        {gasLimit === 0 ? translate('send_details.auto') : `${gasLimit} ${translate('send_details.unit')}`}
      </Heading>
      <IconButton icon="add_circle" {...buttonFor(1, maxGas)} />
    </Flex>
  );
}

const ignore = (): void => {};
