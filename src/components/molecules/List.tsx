import type { ComponentProps } from 'react';
import { kebabCase } from '~/lib/kebabCase';
import { Caption } from '../atoms/Caption';
import { Subtitle } from '../atoms/Subtitle';
import type { ItemShape } from '../shapes';
import { styled } from '../styled';
import type { ColorKey } from '../theme/colors';
import { LIST_ITEM_HEIGHT, ListItem, type ListItemProps } from './ListItem';
import { LongList } from './LongList';

const Title = styled(Subtitle)`
  margin-right: 16px;
`;

const Description = styled(Caption)`
  margin: -12px 16px 8px 0;
`;

export type Item = ItemShape &
  Omit<ListItemProps, keyof ItemShape | 'children' | 'color'> & {
    /** Of the texts, where a choice is to stand out. */
    readonly color?: ColorKey;
    /** In place of the one that the title gives. */
    readonly 'data-hook'?: string;
  };

type ListProps = Omit<ComponentProps<typeof LongList>, 'children' | 'rowHeight'> & {
  readonly items: readonly Item[];
  /** Takes the ripple, the pointer and the colour under it from every row. Titles keep their colour, clicks count. */
  readonly disabled?: boolean;
};

/** Rows to choose from, hundreds of them if need be. */
export const List = ({ items, disabled = false, ...others }: ListProps) => (
  <LongList flex="none" rowHeight={LIST_ITEM_HEIGHT} {...others}>
    {items.map(
      (
        {
          title,
          description,
          disabled: isItemDisabled = false,
          color: ownColor = 'ink',
          'data-hook': hook,
          ...item
        },
        index,
      ) => {
        const color = isItemDisabled ? 'ink200' : ownColor;
        return (
          <ListItem
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and a row is known by nothing else.
            key={index}
            data-hook={hook || `list-item-${typeof title === 'string' ? kebabCase(title) : index}`}
            disabled={disabled || isItemDisabled}
            {...item}
          >
            <Title preformatted color={color}>
              {title}
            </Title>
            {description && <Description color={color}>{description}</Description>}
          </ListItem>
        );
      },
    )}
  </LongList>
);
