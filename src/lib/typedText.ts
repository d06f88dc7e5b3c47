/** What a field holds that takes no blanks around its text. */
export type Typed = {
  readonly text: string;
  /** Blanks taken off the end, which may turn out to be inside. */
  readonly heldBack: string;
};

export const NOTHING_TYPED: Typed = { text: '', heldBack: '' };

/**
 * Takes the blanks off both ends of what is in a field now. Those at the end are put in again when the next character
 * is typed behind them, or nobody could type a blank inside the text.
 *
 * @example
 * let typed = trimTyped('my ', { text: 'my', heldBack: '' }); // { text: 'my', heldBack: ' ' }
 * typed = trimTyped('myp', typed); // { text: 'my p', heldBack: '' }
 */
export function trimTyped(now: string, { text, heldBack }: Typed): Typed {
  const isBehind = now.length > text.length && now.startsWith(text);
  const whole = (isBehind ? text + heldBack + now.slice(text.length) : now).trimStart();
  const trimmed = whole.trimEnd();
  return { text: trimmed, heldBack: whole.slice(trimmed.length) };
}
