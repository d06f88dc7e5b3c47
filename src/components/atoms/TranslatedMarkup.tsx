import { type CSSProperties, Fragment, type ReactNode } from 'react';
import { type TranslationKey, type TranslationValues, translateMarkup } from '~/translations';

type TranslatedMarkupProps = { readonly text: TranslationKey; readonly values?: TranslationValues };
type Markup = ReturnType<typeof translateMarkup>;

/** A text that emphasises a part of itself. */
export const TranslatedMarkup = ({ text, values }: TranslatedMarkupProps) =>
  toNodes(translateMarkup(text, values));

/** Resetting the styles of all elements has taken these away. */
const EMPHASIS: Partial<Record<string, CSSProperties>> = {
  strong: { fontWeight: 'bold' },
  em: { fontStyle: 'italic' },
};

const toNodes = (markup: Markup): ReactNode =>
  markup.map((part, index) => {
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text stay in their places.
    if (typeof part === 'string') return <Fragment key={index}>{part}</Fragment>;
    const Tag = part.tag;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above.
      <Tag key={index} style={EMPHASIS[part.tag]}>
        {toNodes(part.children)}
      </Tag>
    );
  });
