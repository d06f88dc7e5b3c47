import { toCountdown } from './countdown';

// Spans of time as the staking pages tell them. Moments are in Unix seconds, and the present comes in as one.

export const DAY = 86_400;

/** Calendar months between two moments of the device's time. One counts once its last day has come. */
export function countMonths(from: number, to: number): number {
  const [start, end] = [new Date(from * 1000), new Date(to * 1000)];
  const months = 12 * (end.getFullYear() - start.getFullYear()) + end.getMonth() - start.getMonth();
  return addMonths(start, months) > end ? months - 1 : months;
}

/** The 31st becomes the last day of a shorter month. */
function addMonths(date: Date, count: number): Date {
  const sum = new Date(date);
  sum.setMonth(date.getMonth() + count);
  if (sum.getDate() !== date.getDate()) sum.setDate(0);
  return sum;
}

/** What is left until a moment, as "2d 5h 7m". */
export function getDurationString(end: number, now: number): string {
  const { days, hours, minutes } = toCountdown((end - now) * 1000);
  return `${days}d ${hours}h ${minutes}m`;
}

/** How much of a span has passed, in percent. Without both of its ends that is no number. */
export const getDurationPercentage = (start = Number.NaN, end = Number.NaN, now: number): number =>
  Math.min(Math.max((100 * (now - start)) / (end - start), 0), 100);

const UNITS = [
  ['year', 365 * DAY],
  ['month', 30 * DAY],
  ['day', DAY],
  ['hour', 3600],
  ['minute', 60],
] as const;

const relative = new Intl.RelativeTimeFormat('en');

/** As "5 minutes ago". */
export function formatAgo(moment: number, now: number): string {
  const passed = now - moment;
  const [unit, length] = UNITS.find(([, length]) => Math.abs(passed) >= length) ?? ['second', 1];
  return relative.format(-Math.trunc(passed / length), unit);
}
