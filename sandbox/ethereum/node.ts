import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createRequire } from 'node:module';
import { createInterface } from 'node:readline';
import { createPublicClient, http, parseGwei, type Transport, testActions, toHex, walletActions } from 'viem';
import { endWithUs } from '../endWithUs';

export type Node = ReturnType<typeof connect>;

/** Starts a real Ethereum node, which makes blocks on command only. */
export async function startNode(port: number): Promise<{ node: Node; close(): Promise<void> }> {
  const program = spawn(
    findProgram(),
    [
      ...['--port', String(port), '--no-mining', '--balance', '1000000000'],
      // It remembers the states of the last blocks, which can be taken back.
      ...['--prune-history', '50'],
      // By their fees it would put what the rich accounts send before their earlier transactions, and drop it.
      ...['--order', 'fifo'],
    ],
    // In a group of its own, an interrupt from the keyboard reaches it only through us.
    { stdio: ['ignore', 'pipe', 'pipe'], detached: true },
  );
  let complaint = '';
  program.stderr.on('data', (text) => {
    complaint += text;
  });
  const ended = once(program, 'exit').then(() => {
    throw new Error(`The Ethereum node on port ${port} has ended. ${complaint}`.trim());
  });
  const listening = new Promise<void>((resolve) => {
    createInterface(program.stdout).on('line', (line) => line.startsWith('Listening on') && resolve());
  });
  endWithUs(program);
  await Promise.race([listening, ended]);

  let isClosing = false;
  ended.catch((error: Error) => isClosing || console.error(`[sandbox] ${error.message}`));
  return {
    node: connect(port),
    async close() {
      isClosing = true;
      program.kill();
      await ended.catch(() => undefined);
    },
  };
}

/**
 * Any block takes what the rich accounts send, however dear it is: else the node would forget it. One follows the other, as
 * the node would give two at once the same nonce.
 */
const payingWell =
  (transport: Transport): Transport =>
  (config) => {
    const { request, ...others } = transport(config);
    let last: Promise<unknown> = Promise.resolve();
    const send = (question: { method: string; params?: unknown }, options?: object) => {
      if (question.method !== 'eth_sendTransaction') return request(question, options);
      const [call] = question.params as [object];
      const params = [{ maxFeePerGas: toHex(parseGwei('10000')), ...call }];
      const sent = last.then(() => request({ ...question, params }, options));
      last = sent.catch(() => {});
      return sent;
    };
    return { ...others, request: send as typeof request };
  };

const connect = (port: number) =>
  createPublicClient({
    cacheTime: 0,
    transport: payingWell(http(`http://127.0.0.1:${port}`, { retryCount: 0 })),
  })
    .extend(walletActions)
    .extend(testActions({ mode: 'anvil' }));

/** The program itself, which lies in the package for this platform: what npm puts on the path is a wrapper. */
function findProgram(): string {
  const platform = `${process.platform}-${process.arch === 'x64' ? 'amd64' : process.arch}`;
  try {
    const wrapper = createRequire(import.meta.url).resolve('@foundry-rs/anvil/package.json');
    return createRequire(wrapper).resolve(`@foundry-rs/anvil-${platform}/bin/anvil`);
  } catch {
    throw new Error(`node_modules holds no Ethereum node for ${platform}: run npm install.`);
  }
}
