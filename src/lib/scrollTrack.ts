/**
 * The value of a scroll animation at an offset. A track such as "0 1, 23 0 | loop=200" lists offsets in pixels with
 * their values; between two of them the value moves evenly, outside them the nearest one holds.
 *
 * The option after the bar asks to start over every so many pixels. What has faded away at the top of a page would
 * then flash up again in the middle of it, so tracks play once.
 */
export function valueAt(track: string, offset: number): number {
  const points = track
    .split('|')[0]!
    .split(',')
    .map((point) => point.trim().split(/\s+/).map(Number) as [offset: number, value: number]);
  const next = points.findIndex(([start]) => start >= offset);
  if (next <= 0) return points.at(next)![1];
  const [[start, from], [end, to]] = [points[next - 1]!, points[next]!];
  return from + ((to - from) * (offset - start)) / (end - start);
}
