/*
 * Draws a search field beside a button that opens a sheet of filters. The text, the focus and the
 * active filter belong to the parent: they come in as props, and changes go out through callbacks.
 * Only the open state of the sheet is kept here. A choice in the sheet runs the click handler of
 * its item, which hands the matching filter to the parent.
 */
import { type ComponentProps, useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { asButton, focusRing } from '~/components/focus';
import { IconToggle } from '~/components/molecules/IconToggle';
import { SheetWithList } from '~/components/organisms/SheetWithList';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { elevationOffset12 } from '~/components/theme/elevationOffsets';
import type { PairsFilter } from '~/store/exchange/filters';
import { translate } from '~/translations';

/**
 * The z-index counts when the parent's style makes the row sticky: the list then scrolls beneath
 * it.
 */
const Row = styled(Flex)`
  z-index: ${elevationOffset12};
  gap: 8px;
  padding: 8px 16px;
  background-color: ${colors.secondary};
`;

/**
 * A flex item does not shrink below its content by default; the zero min-width allows it. The
 * radius is half the height, which makes the ends round.
 */
const Pill = styled(Flex)`
  min-width: 0;
  height: 40px;
  padding: 0 12px;
  border-radius: 20px;
  background-color: ${colors.white};
`;

/**
 * Needs its own zero min-width, as an input has a natural width that would otherwise push the icon
 * out of a narrow pill.
 */
const Input = styled.input`
  flex: 1 1 auto;
  min-width: 0;
  border: none;
  background: none;
  color: ${colors.ink};
  font: inherit;
  outline: none;
  &::placeholder {
    color: ${colors.ink400};
  }
`;

/**
 * Does not shrink, so the maximum of 45% is what leaves room for the search field when a filter
 * has a long name.
 */
const FilterPill = styled(Pill)`
  gap: 4px;
  max-width: 45%;
  cursor: pointer;
  user-select: none;
  &:focus-visible {
    ${focusRing}
  }
`;

/**
 * All three rules are needed for the ellipsis. The hidden overflow also lets the label become
 * narrower than its text inside the pill.
 */
const Label = styled.span`
  overflow: hidden;
  text-overflow: ellipsis;
  white-space: nowrap;
`;

type FilterSearchBarProps = Omit<ComponentProps<typeof Row>, 'children'> & {
  readonly searchText?: string;
  /** The field offers to be emptied. */
  readonly searchFocused?: boolean;
  readonly filters?: readonly PairsFilter[];
  readonly activeFilter?: PairsFilter;
  /**
   * Gets the whole new text, not just the typed character. The field shows it only once the parent
   * passes it back as searchText.
   */
  readonly onSearchChange: (text: string) => void;
  readonly onSearchFocus?: () => void;
  readonly onSearchBlur?: () => void;
  /**
   * Given to the icon toggle whichever icon shows, the cross or the magnifying glass.
   */
  readonly onCloseClick: () => void;
  readonly onFilterClick: (filter: PairsFilter) => void;
};

/** Narrows a list of pairs down, by a text and by a filter. */
export function FilterSearchBar({
  searchText = '',
  searchFocused = false,
  filters = [],
  activeFilter,
  onSearchChange,
  onSearchFocus,
  onSearchBlur,
  onCloseClick,
  onFilterClick,
  ...others
}: FilterSearchBarProps) {
  // Set by the filter button and cleared by the sheet's onClose. Choosing a filter does not clear
  // it here.
  const [filterOpened, setFilterOpened] = useState(false);
  // The item's own properties are spread first, so the colour and click handler set here win over
  // any it brings.
  const items = filters.map((filter) => ({
    ...filter.item,
    leadingColor: 'secondary' as const,
    onClick: () => onFilterClick(filter),
  }));
  return (
    <>
      <Row direction="row" flex="none" {...others}>
        <Pill direction="row" alignItems="center" flex="1 1 auto">
          <Input
            value={searchText}
            placeholder={translate('exchange.pairs_list.search_tokens')}
            aria-label={translate('exchange.pairs_list.search_tokens')}
            autoComplete="off"
            spellCheck="false"
            onChange={({ target }) => onSearchChange(target.value)}
            onFocus={onSearchFocus}
            onBlur={onSearchBlur}
            data-hook="search-tokens-input"
          />
          <IconToggle
            truthyIcon="close"
            falsyIcon="search"
            expression={searchFocused}
            iconProps={{ color: 'ink400', onClick: onCloseClick }}
          />
        </Pill>
        <FilterPill
          flex="none"
          direction="row"
          alignItems="center"
          aria-label={`${translate('exchange.pairs_list.filter')}: ${activeFilter?.label || activeFilter?.item.title}`}
          data-hook="pairs-filter"
          onClick={() => setFilterOpened(true)}
          {...asButton}
        >
          {activeFilter?.icon && <Icon icon="star" color="secondary" />}
          <Label>{activeFilter?.label}</Label>
          <IconToggle
            truthyIcon="expand_less"
            falsyIcon="expand_more"
            expression={filterOpened}
            iconProps={{ color: 'secondary' }}
          />
        </FilterPill>
      </Row>
      <SheetWithList
        title={translate('exchange.pairs_list.filter')}
        items={items}
        show={filterOpened}
        onClose={() => setFilterOpened(false)}
      />
    </>
  );
}
