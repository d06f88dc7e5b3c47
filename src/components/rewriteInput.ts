/**
 * Changes what the user has typed, in the input itself and at once. The cursor stays where it is in the text, which it
 * would not if the change came with the next value.
 *
 * @example
 * onChange={(event) => { rewriteInput(event.target, digitsOnly); onChange(event); }}
 */
export function rewriteInput(
  input: HTMLInputElement | HTMLTextAreaElement,
  change: (text: string) => string,
): void {
  const { value, selectionStart, selectionEnd } = input;
  const text = change(value);
  if (text === value) return;
  input.value = text;
  // To select in another input would take the focus there.
  if (input !== document.activeElement) return;
  const [start, end] = [selectionStart, selectionEnd].map(
    (place) => change(value.slice(0, place ?? undefined)).length,
  );
  input.setSelectionRange(start!, end!);
}
