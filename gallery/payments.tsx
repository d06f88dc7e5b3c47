import { useState } from 'react';
import { Tabs } from '~/components/molecules/Tabs';
import { WireTransferNote, WireTransferRow } from '~/pages/buy/WireTransferRows';
import { CardLevelLabel } from '~/pages/card/CardLevelLabel';
import { UpgradeRecap } from '~/pages/card/UpgradeSummary';
import { CARD_LEVELS } from '~/store/cards/actions';
import { Exhibit } from './exhibits';

/** How money comes in by wire, and goes out by a card. */
export function Payments() {
  const [active, setActive] = useState(0);
  return (
    <>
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
        <div>
          <WireTransferNote note="Ask {{https://www.zorva.example/transfers,your bank}} <first>." />
        </div>
      </Exhibit>
    </>
  );
}
