/*
 * Deploys the exchange's contracts from the node's second account and returns functions that read
 * them, write to them and publish new versions. Every transaction of the operator goes through
 * `inBlock`, which mines a block and checks the receipt before the next step begins. The address
 * of the current exchange lives in one variable, which `publishExchange` replaces and the other
 * functions look up at each call.
 */
import { join } from 'node:path';
import { type Abi, type Address, type Hex, parseEther, zeroAddress } from 'viem';
import type { Ethereum } from '../ethereum';
import { type Contract, compileContracts } from '../ethereum/contracts';

/** QIR for one Ether, where it is bought in bundles. */
export const BUNDLE_RATE = 12_000n;

export type ExchangeContracts = {
  /** Who deploys them, and trades with everybody. */
  readonly operator: Address;
  readonly quickPurchase: Address;
  /** The newest exchange. */
  exchange(): Address;
  read<Result>(functionName: string, args: readonly unknown[]): Promise<Result>;
  /** Has the newest exchange do something; the transaction is in a block when it is done. */
  write(functionName: string, args: readonly unknown[], value?: bigint): Promise<void>;
  publishLogic(): Promise<Address>;
  publishExchange(): Promise<Address>;
  refuseUpgrades(refuses: boolean): Promise<void>;
};

/** Deploys the exchange from an account that has sent nothing yet: its addresses are always the same. */
export async function deployExchange({ node, mine, fund, holding }: Ethereum): Promise<ExchangeContracts> {
  // The first account has already deployed the tokens, so its nonces are used up.
  const operator = (await node.getAddresses())[1]!;
  const contracts = compileContracts(join(import.meta.dirname, 'contracts'));
  const get = (name: string): Contract => contracts.get(name)!;

  // Expects a transaction that is already sent, and makes the block for it. A reverted transaction
  // has a receipt too, so the status has to be checked. A mere call creates no contract and yields
  // the zero address, which `order` ignores.
  async function inBlock(hash: Hex): Promise<Address> {
    await mine(1);
    const { status, contractAddress } = await node.getTransactionReceipt({ hash });
    if (status !== 'success') throw new Error('The transaction was reverted.');
    return (contractAddress ?? zeroAddress).toLowerCase() as Address;
  }
  const deploy = async (name: string, ...args: unknown[]): Promise<Address> =>
    inBlock(await node.deployContract({ ...get(name), args, account: operator, chain: null }));
  const order = async (
    address: Address,
    abi: Abi,
    functionName: string,
    args: readonly unknown[],
    value = 0n,
  ) => {
    await inBlock(
      await node.writeContract({ address, abi, functionName, args, value, account: operator, chain: null }),
    );
  };

  const connector = await deploy('WalletConnector');
  const { abi: connectorAbi } = get('WalletConnector');
  async function publishLogic(): Promise<Address> {
    const logic = await deploy('Logic');
    await order(connector, connectorAbi, 'addLogicVersion', [logic]);
    return logic;
  }
  await publishLogic();
  // The first argument is the exchange before this one; the first exchange has none and gets the
  // zero address.
  let exchange = await deploy('Exchange', zeroAddress, connector);
  const { address: qir } = await holding(operator, 'QIR');
  const quickPurchase = await deploy('QuickPurchase', exchange, qir, BUNDLE_RATE);
  // `fund` sends from the rich account and only leaves the transfers pending, so one block after
  // both is enough.
  await fund(quickPurchase, '10000000', 'QIR');
  await fund(operator, '1000000');
  await mine(1);

  const { abi } = get('Exchange');
  return {
    operator,
    quickPurchase,
    exchange: () => exchange,
    read: async (functionName, args) =>
      (await node.readContract({ address: exchange, abi, functionName, args })) as never,
    write: (functionName, args, value) => order(exchange, abi, functionName, args, value),
    publishLogic,
    async publishExchange() {
      // The old address is still passed as the predecessor here; the variable changes only once
      // the new exchange is in a block. After that the bundle contract has to be told to follow.
      exchange = await deploy('Exchange', exchange, connector);
      await order(quickPurchase, get('QuickPurchase').abi, 'follow', [exchange]);
      return exchange;
    },
    refuseUpgrades: (refuses) => order(connector, connectorAbi, 'refuseUpgrades', [refuses]),
  };
}

/**
 * The division rounds down, so 1 wei is added to make the price cover the quantity: 1000 QIR cost
 * 83333333333333334 wei, which at 12000 for one buys slightly more than 1000.
 */
export const BUNDLES = ['1000', '5000', '20000'].map((quantity) => ({
  quantity: parseEther(quantity).toString(),
  price: (parseEther(quantity) / BUNDLE_RATE + 1n).toString(),
}));
