import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { BITCOIN, type Blockchain, ETHEREUM, LITECOIN } from '~/lib/asset';
import { inTurn } from '~/lib/inTurn';
import { getAdapters } from '~/wallet/adapters';
import { answer } from '../shared/answer';
import { takeEvery } from '../shared/supervisor';
import { NEW_BLOCK, type newBlock } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { getActiveAccount } from '../wallets/selectors';
import {
  ADD_BALANCES,
  type addBalances,
  type Totals,
  UPDATE_BALANCES_REQUEST,
  updateBalancesFailure,
  updateBalancesRequest,
  updateBalancesSuccess,
} from './actions';
import { getBalancesByAccountAndBlockchain } from './selectors';

/** With hundreds of tokens the other requests of the wallet still get through. */
const LOOK_UPS_AT_ONCE = 6;

/** Refreshes the balances of a chain with each of its blocks, and when there are new ones: until then they are zero. */
export default function* personalBalances(): SagaGenerator<void> {
  yield* takeEvery(NEW_BLOCK, watchForNewBlock);
  yield* takeEvery(ADD_BALANCES, function* ({ payload }: ReturnType<typeof addBalances>) {
    yield* put(updateBalancesRequest(payload.account, payload.blockchain));
  });
  yield* takeEvery(
    UPDATE_BALANCES_REQUEST,
    answer(updateBalancesFailure, forThisWallet(fetchPersonalWalletBalances)),
  );
}

function* watchForNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  const account = yield* select(getActiveAccount);
  yield* put(updateBalancesRequest(account, payload.blockchain));
}

function* fetchPersonalWalletBalances({ payload }: ReturnType<typeof updateBalancesRequest>) {
  const { account, blockchain } = payload;
  const balances = yield* select(getBalancesByAccountAndBlockchain(account, blockchain));
  const addresses = balances.map(({ address }) => address);
  return updateBalancesSuccess(account, blockchain, yield* call(fetchTotals, blockchain, addresses));
}

/** An asset that nobody can tell the balance of is left out, and keeps the one that it has. */
async function fetchTotals(blockchain: Blockchain, addresses: readonly string[]): Promise<Totals> {
  const totals = await Promise.all(
    addresses.map(async (address) => {
      const total = await fetchBalance[blockchain](address).catch(() => 0 as const);
      // An empty account is told by a big number, which is not false.
      return total ? [[address, { total: total.toFixed() }] as const] : [];
    }),
  );
  return Object.fromEntries(totals.flat());
}

const queueOf = (blockchain: Blockchain) =>
  inTurn(LOOK_UPS_AT_ONCE, async (address: string) => getAdapters(blockchain).getAssetBalance(address));

/** A gateway that falls silent holds up the balances of its own chain only. */
const fetchBalance: Readonly<Record<Blockchain, ReturnType<typeof queueOf>>> = {
  [BITCOIN]: queueOf(BITCOIN),
  [ETHEREUM]: queueOf(ETHEREUM),
  [LITECOIN]: queueOf(LITECOIN),
};
