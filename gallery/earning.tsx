/*
 * Shows the parts that deal in exchanging, staking and lending: amount editors, the swapper,
 * staking entries, token bundles and loan cards. The amounts at the top are built once when the
 * module loads and shared by the samples, and the constant records below them are spread and
 * partly overridden to make each state. Earning keeps one flag, for the asset selector of the
 * swapper, and reads the clock on each render for the staking entries. The editors are drawn here
 * and once more in a narrow iframe.
 */
import { useState } from 'react';
import { AmountEditor } from '~/components/molecules/AmountEditor';
import { Swapper } from '~/components/organisms/Swapper';
import { createAmountFromFloat } from '~/lib/amount';
import { createEthTokenAsset, etherAsset, qirTokenAsset } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { DefiListCard } from '~/pages/earn/DefiListCard';
import { QuickQirPurchase } from '~/pages/earn/QuickQirPurchase';
import { StakingActivity } from '~/pages/earn/StakingActivity';
import type { LoanView } from '~/store/defiExchange/selectors';
import { Exhibit } from './exhibits';

const ignore = () => {};

const qir = createAmountFromFloat('12345.678901', qirTokenAsset);
/**
 * A balance of zero, for the receiving side of the editor and of the swapper.
 */
const ether = createAmountFromFloat('0', etherAsset);
/**
 * 19 whole digits lie beyond what a JavaScript number holds exactly (9007199254740991), so the
 * amount is given as a string. Together with an 11-letter symbol it puts the width of the editor
 * to the test.
 */
const long = createAmountFromFloat(
  '1234567890123456789',
  createEthTokenAsset({ symbol: 'SAILINGCLUB', decimals: 18 }),
);

/** Long amounts are written smaller, and on the smallest phones smaller still. */
export const AmountEditors = () =>
  ['12345678', '123456789012', '1234567890123'].map((value) => (
    <AmountEditor key={value} label="Stake" balance={qir} value={value} isFocused onBalanceClick={ignore} />
  ));

/**
 * Spread into both loan cards. The second one sets currencyAmount to undefined explicitly: leaving
 * the key out would let "1520.12" through from here. The balance has 18 decimals and is a string,
 * since a number would round it.
 */
const LOAN: LoanView = {
  integration: 'COMPOUND',
  assetId: 'cDAI',
  assetAddress: '',
  assetTicker: 'cDAI',
  assetTickerName: 'Compound Dai',
  iconName: 'compound_mark',
  underlyingAssetId: 'DAI',
  underlyingAssetTicker: 'DAI',
  underlyingAssetIconName: 'token',
  balance: '1520.123456789012345678',
  currencyAmount: '1520.12',
  currencySymbol: 'USD',
  interestRate: '3.42',
};

/**
 * Defaults for the three bundles. The spread has to come first in each of them, so that suggested
 * on the first and disabled on the third replace the false given here.
 */
const BUNDLE = { disabled: false, suggested: false, qirAmount: '', ethAmount: '' };
/**
 * The timestamp is fixed at module load, 7200 behind the clock, while Earning reads now on each
 * render. The age of the entry is thus about 7200 at first and grows while the page stays open.
 */
const EARNING = { type: 'earning', accruedInterest: '20', timestamp: getUnixTimestamp() - 7200 } as const;

/** Where money becomes other money, or more of it. */
export const Earning = () => {
  // Swapper gets no separate flag for an open selector: this state shows up only as a list with
  // one option instead of an empty one. Picking the option runs ignore, so the flag goes back to
  // false through handleAssetsSelectorClose.
  const [isChoosing, setIsChoosing] = useState(false);
  // Read once per render and passed to the three entries, so that they measure from the same
  // moment.
  const now = getUnixTimestamp();
  return (
    <>
      <Exhibit name="AmountEditor">
        <AmountEditors />
        <AmountEditor
          label="Send"
          balance={long}
          value="0.000000000000000001"
          onAssetClick={ignore}
          onBalanceClick={ignore}
          onValueFocus={ignore}
        />
        <AmountEditor label="Receive" balance={ether} value="0" onBalanceClick={ignore} />
        <iframe title="On the smallest phones" src="?template=AmountEditor" width={320} height={260} />
      </Exhibit>
      <Exhibit name="Swapper">
        <Swapper
          sendBalance={qir}
          sendValue="100"
          handleSendAssetClick={() => setIsChoosing(true)}
          receiveBalance={ether}
          receiveValue=""
          hideReceiveBalance
          showSwitch
          price="1 QIR = 0.00008 ETH"
          poweredText="Powered by a partner"
          poweredIcon="bolt"
          assetsSelectorOptions={
            isChoosing
              ? [{ id: etherAsset.id, title: 'Ether', leadingIcon: etherAsset.img, onClick: ignore }]
              : []
          }
          handleAssetsSelectorClose={() => setIsChoosing(false)}
        />
      </Exhibit>
      <Exhibit name="StakingActivity">
        <StakingActivity
          now={now}
          monthlyInterest="1.75"
          activity={{ ...EARNING, withdrawn: false, withdrawable: true }}
          onWithdraw={ignore}
        />
        <StakingActivity
          now={now}
          monthlyInterest="2"
          activity={{ ...EARNING, withdrawn: true, withdrawable: false }}
        />
        <StakingActivity now={now} activity={{ type: 'staking', stakedAmount: '1234567890123456789.00' }} />
      </Exhibit>
      <Exhibit name="QuickQirPurchase">
        <QuickQirPurchase
          onBundleClick={async () => undefined}
          bundles={[
            { ...BUNDLE, icon: 'coins4', quantity: '1000', price: '0.083', suggested: true },
            { ...BUNDLE, icon: 'coins3', quantity: '5000', price: '0.42' },
            { ...BUNDLE, icon: 'coins2', quantity: '20000', price: '1.7', disabled: true },
          ]}
        />
      </Exhibit>
      <Exhibit name="DefiListCard">
        <DefiListCard loan={LOAN} onAssetClick={ignore} />
        <DefiListCard
          loan={{
            ...LOAN,
            integration: 'FULCRUM',
            iconName: 'fulcrum',
            balance: '0',
            currencyAmount: undefined,
          }}
          onAssetClick={ignore}
        />
      </Exhibit>
    </>
  );
};
