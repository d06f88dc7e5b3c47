/**
 * In pixels: how large a table writes a number. A column has room for so many digits at full size, and for so many at the
 * next one.
 *
 * @example
 * digitSize('0.00032162', 8, 11); // 11, for its 9 digits
 */
export function digitSize(figure: string, full: number, smaller: number): number {
  const digits = figure.replace(/\D/g, '').length;
  return digits <= full ? 14 : digits <= smaller ? 11 : 10;
}
