import { type ChangeEvent, useState } from 'react';
import { translate } from '~/translations';
import { type Item, List } from '../molecules/List';
import { MAX_BODY_HEIGHT, Sheet, type SheetProps } from '../molecules/Sheet';
import { TextField } from '../molecules/TextField';
import { rewriteInput } from '../rewriteInput';
import { styled } from '../styled';

/** It keeps its height while the list gets shorter, or the field would move away under the user's hand. */
const Searchable = styled.div`
  height: ${MAX_BODY_HEIGHT};
`;

const SearchField = styled(TextField)`
  margin: 0 16px 16px;
`;

type SheetWithListProps = Omit<SheetProps, 'children'> & {
  readonly items: readonly Item[];
  readonly hasSearch?: boolean;
};

/** A sheet of choices: one that is tapped does what it says, then the sheet closes. */
export function SheetWithList({ items, hasSearch = false, onClose, ...others }: SheetWithListProps) {
  const [query, setQuery] = useState('');
  const search = ({ target }: ChangeEvent<HTMLInputElement>) => {
    rewriteInput(target, (text) => text.toLowerCase());
    setQuery(target.value);
  };
  const found = items.filter(({ title }) => textOf(title).toLowerCase().includes(query));
  const list = <List items={bindCloseToCallbacks(onClose, found)} />;
  return (
    <Sheet onClose={onClose} {...others}>
      {hasSearch ? (
        <Searchable>
          <SearchField
            label={translate('shared.search')}
            leadingIcon="search"
            value={query}
            onChange={search}
          />
          {list}
        </Searchable>
      ) : (
        list
      )}
    </Sheet>
  );
}

/** The entries, each of which also closes the sheet. */
export const bindCloseToCallbacks = (onClose: () => void, items: readonly Item[]): readonly Item[] =>
  items.map((item) => ({
    ...item,
    onClick: (...event) => {
      item.onClick?.(...event);
      onClose();
    },
  }));

const textOf = (title: Item['title']): string =>
  typeof title === 'string' || typeof title === 'number' ? String(title) : '';
