/*
 * Checks what swaps, stakes and purchases do on the chain, by sending requests to the store
 * instead of pressing buttons. openRichWallet() funds a wallet and adds measure(), which runs an
 * action, mines a block and returns the transactions sent and the amount that arrived. Both
 * figures come from the gateway and not from the application's state, so they test it
 * independently. The swap test runs the same steps with two ways of building a request; the other
 * test takes one wallet through staking, a sale, loans and a Bitcoin deposit address.
 */
import { expect, test, vi } from 'vitest';
import { getConversion } from '~/api/tokenSwap';
import type { Amount } from '~/lib/amount';
import { type Asset, createEthTokenAsset, ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { toSwapServiceAddress } from '~/lib/etherNames';
import { startLoansUpdater } from '~/store/defiExchange/actions';
import { getActiveIntegrationsWithAssets } from '~/store/defiExchange/selectors';
import { requestTokenSwap } from '~/store/newTokenSwap/actions';
import {
  fetchOfferingRequest,
  type Offering,
  prepareOfferingTransactionRequest,
  sendOfferingTransactionRequest,
} from '~/store/offerings/actions';
import { prepareTransaction } from '~/store/payments/actions';
import { sendTransaction } from '~/store/payments/etherActions';
import { getBalanceValue } from '~/store/personalBalances/selectors';
import { getPbtcDepositAddress } from '~/store/ptokens/selectors';
import {
  prepareSubmitStakingRequest,
  type StakeSeries,
  sendStakingWithdrawRequest,
  submitStakingRequest,
} from '~/store/staking/actions';
import { getStakingData } from '~/store/staking/selectors';
import { requestSwap } from '~/store/tokenSwap/actions';
import { getActivePairs, type SwapPair } from '~/store/tokenSwap/selectors';
import { getAddress } from '~/store/wallets/selectors';
import { encodeApprove } from '~/wallet/erc20';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { at, openBrowser, order } from './browser';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

const sunAsset = createEthTokenAsset({
  address: '0x2279b7a0a67db372996a5fab50d91eaa73d2ebe6',
  symbol: 'SUN',
  decimals: 6,
});

/** A wallet with some Ether and a token, of which the chain is asked what arrives. */
async function openRichWallet(token: Asset) {
  const wallet = await openWallet(await newPage());
  const owner = getAddress(ETHEREUM)(await wallet.getState())!;
  await wallet.fund(ETHEREUM, '100');
  await wallet.fund(ETHEREUM, '50000', token.symbol);
  await wallet.expectSoon(
    (state) => [etherAsset, token].map(({ address }) => getBalanceValue(ETHEREUM, address)(state) !== '0'),
    [true, true],
  );

  const gateway = async (path: string) => (await fetch(`${at(1)}/api/v1${path}`)).json();
  // Balances arrive in base units: with the 6 decimals of SUN, 500000000 is 500. A Number cannot
  // hold 18 decimals exactly, so measure() rounds the difference.
  async function balanceOf({ isToken, address, decimals }: Asset): Promise<number> {
    const path = isToken ? `/token/${address}/balanceof/${owner}` : `/account/${owner}/balance`;
    return Number((await gateway(path)).balance) / 10 ** decimals;
  }
  // An account's nonce rises by one with each transaction it sends. approve() waits for that rise
  // before it mines, so pending ones have to count.
  const countSent = async (): Promise<number> => (await gateway(`/account/${owner}/nonce`)).nonce;

  return {
    ...wallet,
    owner,
    countSent,
    /** How many transactions it takes to do something, and how much of an asset has arrived then. */
    async measure(asset: Asset, act: () => Promise<unknown>) {
      // Both readings must precede the action. What leaves is negative: 50000 falling to 49000
      // gives -1000.
      const [sent, before] = [await countSent(), await balanceOf(asset)];
      await act();
      await order('POST', '/mine', { chain: ETHEREUM });
      return [(await countSent()) - sent, Number(((await balanceOf(asset)) - before).toFixed(2))];
    },
  };
}

/** An amount in base units, as it is revived in the page. */
const amountOf = (asset: Asset, value: string) =>
  ({ __TYPE__: 'amount', asset, value: { value } }) as unknown as Amount;

/**
 * Writes the amount in base units, 1 Ether as 1 and 18 zeros, and needs no quote. The parameters
 * match those of atQuotedRate(), so the test can call either.
 */
const atOwnRate = async (pair: SwapPair, offered: Asset, _: Asset, whole: number) =>
  requestSwap(
    PASSWORD,
    amountOf(offered, `${whole}${'0'.repeat(offered.decimals)}`),
    pair.smartContractAddress!,
    pair,
  );

async function atQuotedRate(pair: SwapPair, offered: Asset, wanted: Asset, whole: number) {
  const { smartContractAddress = '' } = pair;
  // The quote is asked for the offered quantity, in whole units and not in base units.
  const quote = await getConversion({
    tokenOfferAddress: toSwapServiceAddress(offered.address),
    tokenOfferQuantity: String(whole),
    tokenWantAddress: toSwapServiceAddress(wanted.address),
    tokenWantQuantity: null,
    smartContractAddress,
    currency: 'USD',
  });
  const dst = wanted.address;
  // Properties after the spread win over those of the same name in the quote.
  return requestTokenSwap({
    password: PASSWORD,
    ...quote!.tx!,
    dst,
    asset: offered,
    smartContractAddress,
    pair,
  });
}

// One Ether buys about 12000 QIR or 1000.08 SUN, and 10000 tokens bring 0.8 or 9.999 Ether. Each
// case opens its own wallet, so the transaction counts do not mix when both run at once.
test.concurrent.each([
  ['the contract’s own', qirTokenAsset, atOwnRate, 12_000, 0.8],
  ['a quoted', sunAsset, atQuotedRate, 1000.08, 9.999],
])('Ether is swapped for a token and back at %s rate', async (_, token, request, tokens, ether) => {
  const { getState, expectSoon, ask, measure, dispatch, countSent } = await openRichWallet(token);
  const findPair = (state: Parameters<typeof getActivePairs>[0]) =>
    getActivePairs(state).find(({ baseAssetId }) => baseAssetId === token.id);
  await expectSoon((state) => findPair(state) !== undefined, true);
  const pair = findPair(await getState())!;

  // Sets the allowance outside the swap, as a starting point for sell(): a transaction of 0 Ether
  // to the token's contract, with the call in its data.
  async function approve(amount: string) {
    const data = encodeApprove(pair.smartContractAddress!, amount);
    const approval = prepareTransaction(etherAsset, token.address, '0', undefined, data);
    const { transaction } = await ask<{ transaction: PreparedTransaction }>(approval);
    const sent = await countSent();
    await dispatch(sendTransaction(transaction.txParams, PASSWORD));
    // Mining before the transaction has gone out could leave it out of the block.
    await vi.waitFor(async () => expect(await countSent()).toBe(sent + 1), { timeout: 10_000 });
    await order('POST', '/mine', { chain: ETHEREUM });
  }
  const sell = async () => ask(await request(pair, token, etherAsset, 10_000));

  // Ether needs no allowance, so one transaction is enough.
  expect(await measure(token, async () => ask(await request(pair, etherAsset, token, 1)))).toEqual([
    1,
    expect.closeTo(tokens, 0),
  ]);
  // Some of the Ether pays the fees.
  const arrived = expect.closeTo(ether, 1);
  // Without an allowance, one transaction approves and one swaps.
  expect(await measure(etherAsset, sell)).toEqual([2, arrived]);
  // Five base units are too few for the sale but more than zero, which costs a third transaction.
  await approve('5');
  expect(await measure(etherAsset, sell)).toEqual([3, arrived]);
  // 10^25 base units cover the sale, which for QIR takes 10^22, so the swap goes alone.
  await approve(`1${'0'.repeat(25)}`);
  expect(await measure(etherAsset, sell)).toEqual([1, arrived]);
});

test('tokens are staked and earn, others are bought in a sale, lent, and had for Bitcoin', async () => {
  const { owner, fund, dispatch, expectSoon, ask, measure } = await openRichWallet(qirTokenAsset);

  const stake = async () => {
    const amount = `1000${'0'.repeat(18)}`;
    const { txSeries } = await ask<{ txSeries: StakeSeries }>(prepareSubmitStakingRequest(amount));
    await ask(submitStakingRequest(txSeries, PASSWORD));
  };
  expect(await measure(qirTokenAsset, stake)).toEqual([2, -1000]);
  // Ten blocks earn 2 %, which is 20 on 1000. The withdrawal brings just those 20; the stake stays
  // where it is.
  await order('POST', '/mine', { chain: ETHEREUM, blocks: 10 });
  await expectSoon(
    (state) => {
      const { stakedAmount, availableToWithdraw } = getStakingData(state);
      return [stakedAmount, availableToWithdraw];
    },
    ['1000.00', '20'],
  );
  expect(await measure(qirTokenAsset, () => ask(sendStakingWithdrawRequest(PASSWORD)))).toEqual([1, 20]);

  const buy = async () => {
    const { offering } = await ask<{ offering: Offering }>(fetchOfferingRequest('alpine-solar'));
    const { offeringAddress = '' } = offering.offeringQuotes![0]!;
    const purchase = { offeringAddress, assetId: etherAsset.id, value: '0.5' };
    // The answer holds the bare transaction parameters, unlike that of prepareTransaction() above,
    // and goes on unchanged.
    const { transaction } = await ask<{ transaction: PreparedTransaction['txParams'] }>(
      prepareOfferingTransactionRequest(purchase),
    );
    await ask(sendOfferingTransactionRequest(transaction, PASSWORD));
  };
  // 0.5 Ether brings 500 SUN, and paying in Ether takes no approval.
  expect(await measure(sunAsset, buy)).toEqual([1, 500]);

  // The 5000 cDAI show up as a balance of 102 at Compound. The other two must stay in the list
  // with 0.
  await fund(ETHEREUM, '5000', 'cDAI');
  await dispatch(startLoansUpdater());
  await expectSoon(
    (state) =>
      getActiveIntegrationsWithAssets(state).map(({ title, assets: [loan] }) => [
        title,
        loan?.balance,
        loan?.interestRate,
      ]),
    [
      ['Chai', '0', '2'],
      ['Compound', '102', '3.42'],
      ['Fulcrum', '0', '5.1'],
    ],
  );

  const node = await fetch(`${at(3)}/pegged-bitcoin/deposit-addresses/${owner}`);
  await expectSoon(getPbtcDepositAddress, (await node.json()).address);
});
