/*
 * Shows what a wallet holds and what happened to it as cards and rows, all from sample data fixed
 * in the module. The samples strain the layout on purpose: names that outrun a line, amounts of 19
 * digits, a picture that cannot load, values left out. Variants are made by spreading a base
 * object and then overriding single fields, so the order of the spreads decides what is shown.
 * Only the card with the swipe hint keeps state.
 */
import { type ComponentProps, useState } from 'react';
import { CARD_HEIGHT } from '~/components/molecules/HoldingRow';
import { LongList } from '~/components/molecules/LongList';
import { AssetCard } from '~/components/organisms/AssetCard';
import { CompoundInnerCard } from '~/components/organisms/CompoundInnerCard';
import { HistoryItem } from '~/components/organisms/HistoryItem';
import { TradingWalletListCard } from '~/components/organisms/TradingWallet/TradingWalletListCard';
import { Exhibit } from './exhibits';

/**
 * Cards that get this handler can be pressed without effect. Others get no onClick at all, which
 * is a state of its own and worth keeping on show.
 */
const ignore = () => {};

/**
 * Amounts are strings because a number would lose their end: 1520.123456789012345678 has 22
 * digits, more than a double can hold. The exhibits add one flag at a time to a copy, so this
 * object itself stays unchanged.
 */
const LOAN = {
  assetAddress: '0x5fc8d32690cc91d4c39d9d3abcbd16989f875707',
  underlyingAssetTicker: 'DAI',
  supplyBalance: '1520.123456789012345678',
  interestEarned: '20.123456789012345678',
  supplyRate: '3.25',
};
/**
 * The fields that the trading cards have in common. Where a card gives both available and inOrder,
 * the two add up to value: 1 and 0.5 make 1.5, and 1234567890123456000 and 789 make
 * 1234567890123456789. Keep that sum when changing a sample.
 */
const traded = {
  address: 'ether',
  symbol: 'ETH',
  name: 'Ether',
  value: '1.5',
  withdrawEnabled: true,
  currency: 'USD',
  onAssetClick: ignore,
};
const LOW = 'You need some Ether to pay the fees of Ethereum transactions.';

/**
 * Yields T0 to T499. The symbols double as React keys in the long list, so they have to differ.
 * The list stands in a box 160 pixels high that scrolls by itself, so only a small part of the 500
 * rows is in view at a time.
 */
const SYMBOLS = Array.from({ length: 500 }, (_, index) => `T${index}`);

/**
 * Taken from the props of the component, so a sample that no longer fits them fails to compile.
 */
type Transaction = ComponentProps<typeof HistoryItem>;
/**
 * With as const the type field keeps the literal type 'transfer'. Widened to string, it would not
 * fit a prop that accepts only certain words.
 */
const sent = { type: 'transfer', amount: '-0.5', referenceAmount: '-1560.13' } as const;
const received = { type: 'received', amount: '1234567890123456789', referenceAmount: '9.99' } as const;
/**
 * Brings its own currency. The row sets USD before it spreads the transaction, so EUR wins here.
 */
const bought = { type: 'fiatPurchase', amount: '0.032051', referenceAmount: '100', currency: 'EUR' } as const;

/**
 * Partial, because the row supplies the symbol, the currency, a date and an empty amount before it
 * spreads an entry. A field that is present wins even when it is empty or undefined: the first
 * entry blanks the date, and the undefined referenceAmount removes the 9.99 of its base. The JSON
 * text of an entry is its React key, so entries must differ. JSON leaves out undefined fields, so
 * two entries that differ only by one of those would share a key.
 */
const TRANSACTIONS: readonly Partial<Transaction>[] = [
  { ...sent, status: 'pending', transactionDetail: '' },
  { ...sent, status: 'confirmed' },
  { ...sent, status: 'stable' },
  { ...sent, status: 'lost' },
  { ...sent, status: 'stable', isRejected: true },
  { ...received, status: 'confirmed' },
  { ...received, status: 'stable', referenceAmount: undefined },
  { ...bought, status: 'submitted', transactionDetail: 'Using Card' },
  { ...bought, status: 'approved', transactionDetail: 'Using Card' },
  { ...bought, status: 'declined', transactionDetail: 'Using Card' },
  { ...bought, status: 'refunded', transactionDetail: 'To Card' },
];

/** What the wallet holds, and how it came there. */
export const Holdings = () => (
  <>
    <Exhibit name="AssetCard">
      <AssetCard
        symbol="ETH"
        name="Ether"
        icon="asset:ethereum.svg"
        value="0.0051"
        convertedValue="15.91"
        currency="USD"
        bottomText={LOW}
        onClick={ignore}
      />
      <AssetCard
        symbol="SAILINGCLUB"
        name="The treasury of our sailing club, second emission"
        value="1234567890123456789"
        convertedValue="98765432109876.54"
        currency="USD"
        onClick={ignore}
      />
      <AssetCard symbol="BTC" name="Airdrop" value="~0" convertedValue="64250.00" currency="USD" unknown />
      <AssetCard
        symbol="cDAI"
        name="Compound Dai"
        icon="data:image/png,missing"
        value="72000"
        convertedValue="1520.12"
        currency="USD"
        bottomText="A remark and a position"
        bottomComponent={<CompoundInnerCard loan={LOAN} />}
      />
      <SwipeHint />
    </Exhibit>
    <Exhibit name="TradingWalletListCard">
      <TradingWalletListCard {...traded} icon="asset:ethereum.svg" available="1.5" convertedValue="4680.38" />
      <TradingWalletListCard {...traded} available="1" inOrder="0.5" convertedValue="4680.38" />
      <TradingWalletListCard
        {...traded}
        symbol="SAILINGCLUB"
        name="The treasury of our sailing club, second emission"
        value="1234567890123456789"
        available="1234567890123456000"
        inOrder="789"
      />
      <TradingWalletListCard {...traded} isLocked />
      <TradingWalletListCard
        {...traded}
        available="1"
        inOrder="0.5"
        alertText="Trading is paused. Cancel your orders to withdraw what they hold."
      />
    </Exhibit>
    <Exhibit name="LongList">
      <div style={{ height: 160, overflowY: 'auto' }}>
        <LongList rowHeight={CARD_HEIGHT}>
          {SYMBOLS.map((symbol) => (
            <AssetCard key={symbol} symbol={symbol} name="One of hundreds" value="1" onClick={ignore} />
          ))}
        </LongList>
      </div>
    </Exhibit>
    <Exhibit name="CompoundInnerCard">
      <CompoundInnerCard loan={LOAN} />
      <CompoundInnerCard loan={{ ...LOAN, isFulcrum: true }} />
      <CompoundInnerCard loan={{ ...LOAN, isChai: true }} />
    </Exhibit>
    <Exhibit name="CompoundInnerCard on dark" isDark>
      <CompoundInnerCard loan={LOAN} variant="secondary" iconSize="sizeIconBase" />
      <CompoundInnerCard loan={{ ...LOAN, isFulcrum: true }} variant="secondary" />
      <CompoundInnerCard loan={{ ...LOAN, isChai: true }} variant="secondary" />
    </Exhibit>
    <Exhibit name="HistoryItem">
      {TRANSACTIONS.map((transaction) => (
        <HistoryItem
          key={JSON.stringify(transaction)}
          symbol="ETH"
          currency="USD"
          amount=""
          transactionDetail="Mar 5, 2024, 2:03 PM"
          onClick={ignore}
          {...transaction}
        />
      ))}
    </Exhibit>
  </>
);

/**
 * The card is told from outside whether it is swiped. Each click flips that flag, while
 * alreadySwiped stays false, so the hint can be played forth and back any number of times.
 */
function SwipeHint() {
  const [isSwiped, setIsSwiped] = useState(false);
  return (
    <AssetCard
      symbol="QIR"
      name="Zorva Token"
      icon="asset:qir.svg"
      value="0"
      convertedValue="0.00"
      currency="USD"
      showSwipeToBuy
      alreadySwiped={false}
      swiped={isSwiped}
      onClick={() => setIsSwiped(!isSwiped)}
    />
  );
}
