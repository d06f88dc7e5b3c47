/*
 * Renders the payment components with sample data, one Exhibit for each. Two of them are driven
 * from here: the amount switcher and the tabs report clicks through callbacks, Payments stores the
 * result, and the new props flow back down. The others get constant props, chosen to cover long,
 * tiny, missing and multi-line values.
 */
import { useState } from 'react';
import { AmountSwitcher } from '~/components/molecules/AmountSwitcher';
import { ChipOptions } from '~/components/molecules/ChipOptions';
import { Tabs } from '~/components/molecules/Tabs';
import { TransactionHistoryListItem } from '~/components/molecules/TransactionHistoryListItem';
import { WireTransferNote, WireTransferRow } from '~/pages/buy/WireTransferRows';
import { CardLevelLabel } from '~/pages/card/CardLevelLabel';
import { UpgradeRecap } from '~/pages/card/UpgradeSummary';
import { CARD_LEVELS } from '~/store/cards/records';
import { Exhibit } from './exhibits';

/**
 * The amounts are strings because a number could not hold them: the digits of COIN exceed
 * Number.MAX_SAFE_INTEGER, 9007199254740991, and the last ones would be rounded.
 */
const EURO = { pretty: '100.05', asset: { symbol: 'EUR', decimals: 2 } };
const COIN = { pretty: '1234567890123456789', asset: { symbol: 'SAILINGCLUB', decimals: 18 } };

/** How money comes in by card and by wire, and goes out by a card. */
export function Payments() {
  // The position of the open tab within CARD_LEVELS, not the level itself, so reordering that list
  // changes which level opens first.
  const [active, setActive] = useState(0);
  // One flag decides both sides of the switcher. When it is true EURO is active and COIN rests,
  // and a toggle swaps them, so the two sides can never show the same amount.
  const [isEuroActive, setIsEuroActive] = useState(true);
  // Timestamps go back one day per position in the list of statuses: 'declined', at index 1, gets
  // 1_699_913_600 and 'held_by_bank', at index 4, gets 1_699_654_400. 'submitted' gets none, and
  // its day is skipped. The bank's address is in braces because a quoted JSX attribute would keep
  // `\n` as two characters.
  return (
    <>
      <Exhibit name="AmountSwitcher">
        <AmountSwitcher
          active={isEuroActive ? EURO : COIN}
          resting={isEuroActive ? COIN : EURO}
          onToggleClick={() => setIsEuroActive(!isEuroActive)}
        >
          <ChipOptions items={[{ value: 'EUR', selected: true }, { value: 'USD' }]} />
        </AmountSwitcher>
      </Exhibit>
      <Exhibit name="TransactionHistoryListItem">
        {['refunded', 'declined', 'approved', 'submitted', 'held_by_bank'].map((status, index) => (
          <TransactionHistoryListItem
            key={status}
            status={status}
            timestamp={status === 'submitted' ? undefined : 1_700_000_000 - index * 86_400}
          />
        ))}
      </Exhibit>
      <Exhibit name="CardLevelLabel">
        <Tabs
          active={active}
          onTabClick={(_, index) => setActive(index)}
          tabs={CARD_LEVELS.map((level) => ({
            text: level,
            icon: level === 'vip' ? 'check' : '',
            children: <CardLevelLabel level={level} isCurrent={level === 'vip'} />,
          }))}
        />
      </Exhibit>
      <Exhibit name="UpgradeRecap">
        <UpgradeRecap activationType="stake" requiredAmount="1000" humanStakeDuration="23 June 2027" />
        <UpgradeRecap activationType="burn" requiredAmount="0.000000000000000001" humanStakeDuration={null} />
      </Exhibit>
      <Exhibit name="WireTransferRow">
        <WireTransferRow label="Reference number" value="ead84e22c20d" isWarning />
        <WireTransferRow label="IBAN" value="CH93 0076 2011 6238 5295 7" onClick={() => {}} />
        <WireTransferRow
          label="Bank"
          value={'Genossenschaftliche Zentralbank Oberbayern\nLakeside 1\n6300 Zug'}
          onClick={() => {}}
        />
      </Exhibit>
      <Exhibit name="WireTransferNote">
        <WireTransferNote note="Ask {{https://www.zorva.example/transfers,your bank}} <first>." />
      </Exhibit>
    </>
  );
}
