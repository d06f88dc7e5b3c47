/** A text whose parts may stand in elements: `['Only from ', { tag: 'strong', children: ['1 May'] }]`. */
export type Markup = readonly (string | { readonly tag: Tag; readonly children: Markup })[];

type Tag = 'strong' | 'em' | 'small' | 'p' | 'a';

const ELEMENT = /<(strong|em|small|p|a)>(.*?)<\/\1>/s;

/**
 * Reads the five tags that texts may hold, without attributes; anything else is text. `show` is given each piece of
 * text after the tags are read, so that what it fills in never becomes an element.
 */
export function parseMarkup(text: string, show: (text: string) => string): Markup {
  // Splitting by a pattern with two groups gives text, tag, content, text, tag, content, …, text.
  const parts = text.split(ELEMENT);
  const nodes: Markup[number][] = [];
  for (let index = 0; index < parts.length; index += 3) {
    if (parts[index]) nodes.push(show(parts[index]!));
    if (parts[index + 1])
      nodes.push({ tag: parts[index + 1] as Tag, children: parseMarkup(parts[index + 2]!, show) });
  }
  return nodes;
}
