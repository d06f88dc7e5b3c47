/*
 * Builds the JSON answer of a transaction service for 1,000 and then 10,000 entries, and times how
 * long it takes to turn that text into transaction records. The text is made once per length,
 * outside the timed part; parsing it, checking it against the API definition and creating the
 * records are all inside.
 */
import { api } from '~/api/ethereum/definitions';
import { createEthTransaction } from '~/wallet/ethereumTransaction';

// What the first unlock of a busy account costs besides the network: its whole history is parsed, checked and made
// into records.

const OWN = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const hex = (number: number, digits: number): string => `0x${number.toString(16).padStart(digits, '0')}`;

/** The service's answer for an account that receives and sends tokens in turn. */
function historyOf(length: number): string {
  const transactions = Array.from({ length }, (_, number) => {
    const place = { blockNumber: number, blockHash: hex(number, 64), transactionIndex: 0 };
    // Counting goes on where the block hashes end: with a length of 1,000 these take 0 to 999 and
    // the transactions 1,000 to 1,999, so no hash stands for both.
    const hash = hex(length + number, 64);
    const [from, to] = number % 2 ? [OWN, hex(number, 40)] : [hex(number, 40), OWN];
    const topics = [hex(1, 64), hex(2, 64), hex(3, 64)];
    return {
      transaction: {
        ...{ ...place, hash, from, to, nonce: number, gas: 60_000 },
        ...{ value: '1000000000000000000', gasPrice: '20000000000', input: `0xa9059cbb${'0'.repeat(128)}` },
      },
      transactionReceipt: {
        ...{ ...place, transactionHash: hash, cumulativeGasUsed: 50_000, gasUsed: 50_000, status: '0x1' },
        ...{ contractAddress: null, logs: [{ address: to, topics, data: hex(number, 64) }] },
      },
      blockTimestamp: 1_600_000_000 + number,
    };
  });
  return JSON.stringify({ transactions, partialResult: false });
}

for (const length of [1_000, 10_000]) {
  const body = historyOf(length);
  const read = () => {
    const { transactions = [] } = api.getAccountTxsDetailsFromV4.responseBody(JSON.parse(body));
    return transactions.map((entry) => createEthTransaction(entry, OWN));
  };
  // Nine runs, sorted by number, put the median at index 4, where a slow first run or a single
  // pause hardly moves it.
  const times = Array.from({ length: 9 }, () => {
    const start = performance.now();
    read();
    return performance.now() - start;
  });
  const median = times.sort((first, second) => first - second)[4]!;
  console.log(`${length} Ethereum transactions read: ${median.toFixed(1)} ms`);
}
