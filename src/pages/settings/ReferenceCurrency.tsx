/*
 * Shows the currencies as a radio list that can be narrowed by a search. The text of the search
 * lives in the component and goes with it, while the active currency comes from the store. A
 * choice updates the currency, asks for rates and closes the page; the back button only closes it.
 */
import { useState } from 'react';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { TextField } from '~/components/molecules/TextField';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { elevationOffset1 } from '~/components/theme/elevationOffsets';
import { getRatesRequest, updateCurrency } from '~/store/assets/actions';
import { getCurrency } from '~/store/assets/selectors';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { listCurrencies, searchCurrencies } from './currencyChoice';
import { RadioList } from './RadioList';

/** Stays in view above the long list. */
const Search = styled.div`
  position: sticky;
  z-index: ${elevationOffset1};
  top: 0;
  padding: 0 16px 8px;
  background-color: ${colors.white};
`;

/**
 * The currency is a code here, as it is compared with the codes that serve as keys of the list.
 */
type ReferenceCurrencyProps = {
  readonly currency: string;
  readonly onBack: () => void;
  readonly onSelect: (code: string) => void;
};

/** Where the user chooses the currency in which values are shown. */
export const ReferenceCurrency = connect(
  (state: RootState) => ({ currency: getCurrency(state) }),
  (dispatch) => ({
    onBack: () => void dispatch(popPage()),
    // The request for rates names no currency, so the new one is put into the store first. The
    // page does not wait for the rates before it closes.
    onSelect(code: string) {
      dispatch(updateCurrency(code));
      dispatch(getRatesRequest());
      dispatch(popPage());
    },
  }),
)(({ currency: active, onBack, onSelect }: ReferenceCurrencyProps) => {
  const [query, setQuery] = useState('');
  // Worked out anew on each render, so the list follows both the typed text and the active
  // currency. If the search leaves the active one out, no item is marked.
  const found = searchCurrencies(listCurrencies(active), query);
  return (
    <FlexTemplate
      appBar={
        <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}>
          {translate('preferences.reference_currency.title')}
        </AppBar>
      }
      data-hook="reference-currency-page"
    >
      <Search>
        <TextField
          label={translate('shared.search')}
          leadingIcon="search"
          value={query}
          onChange={({ target }) => setQuery(target.value)}
          data-hook="reference-currency-search-field"
        />
      </Search>
      <RadioList
        choices={found.map(({ code, currency }) => ({ key: code, title: currency, trailingNode: code }))}
        chosen={active}
        onChoose={onSelect}
      />
    </FlexTemplate>
  );
});
