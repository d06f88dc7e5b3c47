/*
 * Draws a card with a lock, a text and a countdown in one row, and a progress bar below. It runs
 * no timer: the countdown and the percentage are shown as given, so the owner has to render again
 * as time passes.
 */
import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { Icon } from '../atoms/Icon/Icon';
import { ProgressBar } from '../atoms/ProgressBar';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

/**
 * From strong to pale: lock and bar, the bar's track, the card. Danger, for one, takes 600, 400
 * and 200.
 */
const variants = {
  primary: { color: 'primary400', trackColor: 'primary300', backgroundColor: 'primary200' },
  danger: { color: 'danger600', trackColor: 'danger400', backgroundColor: 'danger200' },
  warning: { color: 'warning600', trackColor: 'warning400', backgroundColor: 'warning200' },
} as const;

const Card = styled(Flex)<ColorProps>`
  ${colorsMixin}
  padding: 12px;
  border-radius: 6px;
  overflow: hidden;
`;

const TextRow = styled(Flex)<FontProps>`
  ${fontsMixin}
  margin-bottom: 8px;
  line-height: 1.25;
`;

const LockIcon = styled(Icon)`
  width: 20px;
  height: 20px;
  margin-right: 8px;
`;

/**
 * May shrink and break even inside a long word, so that the countdown keeps its place in the row.
 */
const Text = styled.span`
  min-width: 0;
  overflow-wrap: anywhere;
`;

/**
 * The automatic margin takes up the free width and pushes the countdown to the right edge, where
 * it stays on one line.
 */
const CountdownText = styled.span`
  margin-left: auto;
  padding-left: 8px;
  white-space: nowrap;
`;

type UnlockCountdownProps = Omit<ComponentProps<typeof Card>, 'children'> & {
  readonly variant?: keyof typeof variants;
  readonly text: string;
  readonly countdownText: string;
  readonly percentage?: number;
};

/** Tells how long something stays locked. */
export function UnlockCountdown({
  variant = 'primary',
  text,
  countdownText,
  percentage = 0,
  ...others
}: UnlockCountdownProps) {
  // The card's own colours stand before the caller's properties, which can therefore replace them;
  // lock and bar keep to the variant.
  const { color, trackColor, backgroundColor } = variants[variant];
  return (
    <Card color="ink700" backgroundColor={backgroundColor} {...others}>
      <TextRow direction="row" alignItems="center" fontSize="sizeBody2">
        <LockIcon icon="lock" color={color} />
        <Text>{text}</Text>
        <CountdownText>{countdownText}</CountdownText>
      </TextRow>
      <ProgressBar barColor={color} backgroundColor={trackColor} percentage={percentage} />
    </Card>
  );
}
