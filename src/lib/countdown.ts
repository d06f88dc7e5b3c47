export type Countdown = {
  readonly days: number;
  readonly hours: number;
  readonly minutes: number;
  readonly seconds: number;
};

export const DEFAULT_VALUES: Countdown = { days: 0, minutes: 0, hours: 0, seconds: 0 };

/** Splits a time that is left, in milliseconds. */
export function toCountdown(left: number): Countdown {
  if (left <= 0) return DEFAULT_VALUES;
  const seconds = Math.floor(left / 1000);
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  return { days: Math.floor(hours / 24), hours: hours % 24, minutes: minutes % 60, seconds: seconds % 60 };
}

/** The digits of each part, two a part. More than 99 days show as 99. */
export const formatCountdown = ({ days, hours, minutes, seconds }: Countdown) => ({
  days: formatTimeSlice(days),
  hours: formatTimeSlice(hours),
  minutes: formatTimeSlice(minutes),
  seconds: formatTimeSlice(seconds),
});

const formatTimeSlice = (value: number): readonly string[] => [
  ...String(Math.min(value, 99)).padStart(2, '0'),
];
