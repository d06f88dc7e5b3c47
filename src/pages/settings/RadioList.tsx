/*
 * Draws a List as a group of radio buttons. It keeps no choice of its own: a click only reports
 * the key, and the mark moves when the owner passes another one.
 */
import type { ReactNode } from 'react';
import { List } from '~/components/molecules/List';

type Choice<Key> = { readonly key: Key; readonly title: string; readonly trailingNode?: ReactNode };

type RadioListProps<Key> = {
  readonly choices: readonly Choice<Key>[];
  /**
   * When it is missing or matches no key, no item is marked.
   */
  readonly chosen?: string;
  readonly onChoose: (key: Key) => void;
};

/** Choices, one of which is in force. */
export const RadioList = <Key extends string>({ choices, chosen, onChoose }: RadioListProps<Key>) => (
  <List
    items={choices.map(({ key, ...choice }) => ({
      ...choice,
      leadingIcon: key === chosen ? 'radio_button_checked' : 'radio_button_unchecked',
      leadingColor: key === chosen && 'primary',
      'aria-current': key === chosen,
      onClick: () => onChoose(key),
    }))}
  />
);
