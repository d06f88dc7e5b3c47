import { createEthTransaction } from '~/wallet/ethereumTransaction';
import { api } from '~/api/ethereum/definitions';

// What it takes to read the history of a busy account: every entry is parsed, checked and made into a record.
const COUNT = 10_000;
const OWN = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';

const hex = (number: number, digits: number): string => `0x${number.toString(16).padStart(digits, '0')}`;

/** An answer of the service with `count` token transfers. */
function answerWith(count: number): string {
  const transactions = Array.from({ length: count }, (_, number) => {
    const place = { blockNumber: number, blockHash: hex(number, 64), transactionIndex: 0 };
    return {
      transaction: {
        ...place,
        hash: hex(number + count, 64),
        nonce: number,
        from: number % 2 ? OWN : hex(number, 40),
        to: number % 2 ? hex(number, 40) : OWN,
        value: '1000000000000000000',
        gasPrice: '20000000000',
        gas: 60_000,
        input: `0xa9059cbb${'0'.repeat(128)}`,
      },
      transactionReceipt: {
        ...place,
        transactionHash: hex(number + count, 64),
        cumulativeGasUsed: 50_000,
        gasUsed: 50_000,
        contractAddress: null,
        logs: [{ address: OWN, topics: [hex(1, 64), hex(2, 64), hex(3, 64)], data: hex(4, 64) }],
        status: '0x1',
      },
      blockTimestamp: 1_600_000_000 + number,
    };
  });
  return JSON.stringify({ transactions, partialResult: false });
}

const body = answerWith(COUNT);
const times = Array.from({ length: 5 }, () => {
  const start = performance.now();
  const parsed: unknown = JSON.parse(body);
  const parsedAt = performance.now();
  const { transactions } = api.getAccountTxsDetailsFromV4.responseBody(parsed);
  const checkedAt = performance.now();
  const records = transactions!.map((entry) => createEthTransaction(entry, OWN));
  return { records, parse: parsedAt - start, check: checkedAt - parsedAt, records_: performance.now() - checkedAt };
});
console.log(times.map(t=>[t.parse,t.check,t.records_]));
