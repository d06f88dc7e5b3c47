import { createAmountFromFloat } from '~/lib/amount';
import { BITCOIN, bitcoinAsset, ETHEREUM } from '~/lib/asset';
import { startStore } from '~/store/forTests';
import { etherTransaction, OTHER, OWN, transferLog } from '~/store/history/forTests';
import { getOrderedTransactions } from '~/store/history/selectors';
import historyTokens from '~/store/historyTokens/workflow';
import { createStateWriter } from '~/store/stateText';
import { updateData } from '~/store/wallets/actions';
import { createTransaction, type Transaction } from '~/wallet/transaction';
import { updateTransactionsSuccess } from '../src/store/readings/actions';

// What one new transaction costs a wallet that has many: taking it in, the list of all of them, and the text of the state
// for the device. Ethereum tells only what is new, a coin's explorer everything each time.

const ROUNDS = 15;

/** Every other transaction moves a token. */
const etherPayment = (number: number): Transaction =>
  etherTransaction(number, {
    block: number + 1,
    receipt: { logs: number % 2 ? [transferLog(OWN, OTHER, number)] : [] },
  });

const coinPayment = (number: number): Transaction =>
  createTransaction({
    ...{ id: `payment ${number}`, timestamp: number * 10, from: 'a stranger', to: 'the wallet' },
    ...{ multipleSenders: false, multipleRecipients: false, status: 'confirmed', direction: 'in' },
    blockchain: BITCOIN,
    amount: createAmountFromFloat('0.5', bitcoinAsset),
    fee: createAmountFromFloat('0', bitcoinAsset),
  });

/** Takes in half of the transactions for each chain, then some more, one at a time; gives the median times. */
async function measure(count: number): Promise<Readonly<Record<string, number>>> {
  const { dispatch, getState, read } = startStore(historyTokens);
  const writeState = createStateWriter();
  const refresh = (transactions: readonly Transaction[]) =>
    dispatch(updateTransactionsSuccess(transactions, 1, count));
  const list = () => read(getOrderedTransactions);
  const make = (create: (number: number) => Transaction) =>
    Array.from({ length: count / 2 + ROUNDS }, (_, number) => create(number));

  dispatch(updateData(ETHEREUM, { address: OWN }));
  const [ether, coins] = [make(etherPayment), make(coinPayment)];
  const unlock = await timeOf(() => {
    refresh(ether.slice(0, -ROUNDS));
    refresh(coins.slice(0, -ROUNDS));
    list();
  });
  // A device takes the text in one piece.
  const write = async () => Buffer.from(await writeState(getState()));
  const firstText = await timeOf(write);
  const steps: Record<string, (known: number) => unknown> = {
    'one more of Ethereum': (known) => refresh([ether[known]!]),
    'one more of Bitcoin': (known) => refresh(coins.slice(0, known + 1)),
    'the list with them': list,
    'the list once more': list,
    'the text with them': write,
  };
  const times = Object.keys(steps).map((name) => [name, [] as number[]] as const);
  for (let known = count / 2; known < count / 2 + ROUNDS; known += 1)
    for (const [name, taken] of times) taken.push(await timeOf(() => steps[name]!(known)));
  const medians = times.map(([name, taken]) => [name, taken.sort((a, b) => a - b)[(ROUNDS - 1) / 2]!]);
  return { 'all of them': unlock, 'their text': firstText, ...Object.fromEntries(medians) };
}

async function timeOf(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

for (const count of [1000, 10_000]) {
  const times = Object.entries(await measure(count)).map(([what, time]) => `${what} ${time.toFixed(2)} ms`);
  console.log(`A history of ${count} transactions: ${times.join(', ')}`);
}
