/*
 * Starts a node, deploys the tokens from its first account, and ties both to the routes, the
 * history and the control functions of the sandbox. That one account also pays for all that `fund`
 * and `lend` give away. What `fund` sends stays pending until somebody calls `mine`, which makes
 * the blocks and then brings the history up to date. When the sandbox is lively, the routes can
 * use `meet` to give a newly seen address its presents once.
 */
import { type Address, formatUnits, parseAbi, parseEther, parseUnits } from 'viem';
import type { Chain } from '../control';
import { Refusal, type Service } from '../http';
import { createSuccession } from './countOn';
import { gatewayRoutes } from './gateway';
import { createHistory } from './history';
import { type Node, startNode } from './node';
import { toTransaction } from './records';
import { readAddress, readHex } from './request';
import { takeBack } from './takeBack';
import { deployTokens, type Token } from './tokens';

const ABI = parseAbi([
  'function transfer(address to, uint256 value) returns (bool)',
  'function approve(address spender, uint256 value) returns (bool)',
  'function balanceOf(address owner) view returns (uint256)',
]);
const ETHER_GIFT = '10';

export type Ethereum = Service &
  Chain & {
    readonly node: Node;
    readonly tokens: readonly Token[];
    /** In base units. */
    balanceOf(owner: Address, token: Address): Promise<bigint>;
    /** Gives somebody whose keys the node holds so much of a token, and lets a contract take it. */
    lend(borrower: Address, spender: Address, token: Address, value: bigint): Promise<void>;
    /** Where a token lives, and how many whole ones somebody has of it. */
    holding(owner: string, symbol: string): Promise<{ readonly address: Address; readonly amount: number }>;
  };

/** A real Ethereum node with some tokens, behind the backend's API. */
export async function startEthereum(port: number, lively: boolean): Promise<Ethereum> {
  const { node, close } = await startNode(port);
  // The node holds the keys of a few rich accounts.
  const [bank] = (await node.getAddresses()).map((address) => address.toLowerCase() as Address);
  // The first account must not send anything before `deployTokens`, as the token addresses are
  // worked out from its nonces, counted from 0.
  const account = bank!;
  const tokens = await deployTokens(node, account);
  const history = createHistory(node);
  const countOn = createSuccession(node);
  // Keeps the promise and not just a mark, so that a second request for the same address waits
  // until the presents are in a block.
  const welcomed = new Map<Address, Promise<void>>();

  async function mine(blocks: number): Promise<void> {
    if (lively) await countOn();
    await node.mine({ blocks });
    await history.update();
  }

  function findToken(wanted: string): Token {
    // A symbol must match exactly, an address in any case, since the tokens keep theirs in lower
    // case. The token without a symbol can be found by its address only.
    const token = tokens.find(({ address, symbol }) => symbol === wanted || address === wanted.toLowerCase());
    if (!token) throw new Refusal(400, { message: `There is no token ${wanted}` });
    return token;
  }

  // Returns the hash while the transaction is still pending. Without `wanted` it sends Ether,
  // otherwise a token named by its symbol or address. Amounts are in whole units: "100" of a token
  // with 6 decimals becomes 100000000 base units.
  async function fund(address: string, amount: string, wanted?: string): Promise<string> {
    const to = readAddress(address);
    if (!wanted) return node.sendTransaction({ account, to, value: parseEther(amount), chain: null });
    const token = findToken(wanted);
    const value = parseUnits(amount, token.decimals);
    return node.writeContract({
      account,
      chain: null,
      address: token.address,
      abi: ABI,
      functionName: 'transfer',
      args: [to, value],
    });
  }

  /** Only people get presents, contracts do not. */
  async function welcome(address: Address): Promise<void> {
    // For an address without code viem returns undefined, so only contracts stop here.
    if (await node.getCode({ address })) return;
    await fund(address, ETHER_GIFT);
    // Passes the address and not the symbol, because one of the tokens with a gift has no symbol.
    for (const token of tokens) if (token.gift) await fund(address, token.gift, token.address);
    await mine(1);
  }

  async function meet(address: Address): Promise<void> {
    if (!lively) return;
    // There is no await between the look into the map and the entry, so two requests at once
    // cannot both start a welcome.
    const present = welcomed.get(address) ?? welcome(address);
    welcomed.set(address, present);
    await present;
  }

  return {
    routes: gatewayRoutes({ node, history, tokens, meet }),
    close,
    node,
    tokens,
    mine,
    takeBack: (blocks) => takeBack(node, history, blocks),
    fund,
    async drop(id) {
      // An id that does not start with 0x is passed over without an error.
      if (id.startsWith('0x')) await node.dropTransaction({ hash: readHex(id) });
    },
    balanceOf: (owner, address) =>
      node.readContract({ address, abi: ABI, functionName: 'balanceOf', args: [owner] }),
    // The value is in base units, unlike in `fund`. The transfer comes from the rich account, but
    // the approval must come from the borrower, who also pays its fee. Both go into one block,
    // made directly on the node, so neither `countOn` nor the history's update runs here.
    async lend(borrower, spender, address, value) {
      const call = { address, abi: ABI, chain: null } as const;
      await node.writeContract({ ...call, account, functionName: 'transfer', args: [borrower, value] });
      await node.writeContract({
        ...call,
        account: borrower,
        functionName: 'approve',
        args: [spender, value],
      });
      await node.mine({ blocks: 1 });
    },
    async holding(owner, symbol) {
      const { address, decimals } = findToken(symbol);
      const args = [readAddress(owner)] as const;
      const balance = await node.readContract({ address, abi: ABI, functionName: 'balanceOf', args });
      // A balance of 2500000 with 6 decimals gives 2.5. A number holds about 16 digits, so very
      // long balances are rounded.
      return { address, amount: Number(formatUnits(balance, decimals)) };
    },
    async state() {
      const { pending } = await node.getTxpoolStatus();
      return {
        block: Number(await node.getBlockNumber()),
        pending,
        tokens: tokens.map(({ address, symbol }) => ({ address, symbol })),
      };
    },
    async lookUp(kind, id) {
      if (kind === 'tx') return toTransaction(await node.getTransaction({ hash: readHex(id) }));
      const address = readAddress(id);
      // `readAddress` has put the address in lower case, as the tokens have it, so a plain
      // comparison is enough. An unknown token gives undefined.
      if (kind === 'token') return tokens.find((token) => token.address === address);
      return { address, balance: await node.getBalance({ address }) };
    },
  };
}
