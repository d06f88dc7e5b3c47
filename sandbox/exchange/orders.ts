/*
 * Keeps an in-memory book of signed orders and settles them through the exchange contract. Placing
 * an order has the contract hash it and recover its signer, then checks the market and the free
 * balance of the maker's trading wallet before the order is stored as active. Active orders
 * reserve what they still offer, so the stored list feeds back into the balance check for the next
 * one. A fill or a cancellation changes the stored order in place, and leaving the active status
 * releases its reservation.
 */
import BigNumber from 'bignumber.js';
import { type Address, type Hex, isHex, pad, slice, stringToHex, zeroAddress } from 'viem';
import type { Ethereum } from '../ethereum';
import { readAddress } from '../ethereum/request';
import { Refusal } from '../http';
import type { ExchangeContracts } from './contracts';
import type { Market } from './markets';

type EcSignature = { readonly r: Hex; readonly s: Hex; readonly v: number };
type SignedOrder = Readonly<
  Record<
    | 'exchangeAddress'
    | 'maker'
    | 'offerTokenAddress'
    | 'offerTokenAmount'
    | 'wantTokenAddress'
    | 'wantTokenAmount'
    | 'expirationBlock'
    | 'salt',
    string
  >
> & { readonly ecSignature: EcSignature };

export type PlacedOrder = {
  readonly id: Hex;
  readonly order: SignedOrder;
  readonly tradingWallet: Address;
  readonly market: Market;
  readonly type: 'buy' | 'sell';
  /** Quote for base, in whole units. */
  readonly price: string;
  /**
   * Seconds since 1970, not milliseconds.
   */
  readonly added: number;
  /** In base units of the base asset, as the next one. */
  readonly size: BigNumber;
  /**
   * Follows the base asset's side: what was wanted for a buy, what was offered for a sell.
   */
  matchedSize: BigNumber;
  /**
   * How much of the offered token has been traded so far, in its smallest units; wanted counts the
   * other token likewise.
   */
  offered: BigNumber;
  wanted: BigNumber;
  status: 'active' | 'filled' | 'cancelled' | 'unfillable';
};

const refuse = (message: string): Refusal => new Refusal(400, { message });

/** The orders of all users. What was packed, hashed and signed on the device is judged by the contract itself. */
export function createOrders(ethereum: Ethereum, contracts: ExchangeContracts, markets: readonly Market[]) {
  const orders: PlacedOrder[] = [];
  const { read, exchange, write, operator } = contracts;

  // The contract's integers arrive as text. "1000" passes, while "1.5" makes BigInt throw before
  // the contract is asked.
  const toTuple = (order: SignedOrder) => ({
    exchange: order.exchangeAddress,
    maker: order.maker,
    offerToken: order.offerTokenAddress,
    offerAmount: BigInt(order.offerTokenAmount),
    wantToken: order.wantTokenAddress,
    wantAmount: BigInt(order.wantTokenAmount),
    expirationBlock: BigInt(order.expirationBlock),
    salt: BigInt(order.salt),
  });

  // Addresses may come with the mixed case of a checksum, so both are lowered before they are
  // compared.
  const isSignedBy = async (signer: string, hash: Hex, { r, s, v }: EcSignature): Promise<boolean> =>
    (await read<Address>('recover', [hash, r, s, v])).toLowerCase() === signer.toLowerCase();

  async function totalOf(tradingWallet: Address, token: string): Promise<bigint> {
    if (token === zeroAddress) return ethereum.node.getBalance({ address: tradingWallet });
    return ethereum.balanceOf(tradingWallet, readAddress(token));
  }

  /** What the open orders of a trading wallet may still take of a token. */
  const reservedOf = (tradingWallet: Address, token: string): BigNumber =>
    orders
      .filter((placed) => placed.tradingWallet === tradingWallet && placed.status === 'active')
      .filter(({ order }) => order.offerTokenAddress.toLowerCase() === token.toLowerCase())
      .reduce((sum, { order, offered }) => sum.plus(order.offerTokenAmount).minus(offered), new BigNumber(0));

  // Subtracts what active orders may still take. With a balance of 100 and an order that offers
  // 60, of which 20 are traded, 40 are reserved and 60 available. The result falls below zero if
  // the wallet's balance drops under its reservations.
  async function holdingOf(tradingWallet: Address, token: string) {
    const total = (await totalOf(tradingWallet, token)).toString();
    return { total, available: new BigNumber(total).minus(reservedOf(tradingWallet, token)) };
  }

  async function place(order: SignedOrder): Promise<Hex> {
    // Only the order's side is lowered, so exchange() has to return its address in lower case.
    if (order.exchangeAddress.toLowerCase() !== exchange()) throw refuse('The order names another exchange');
    const hash = await read<Hex>('hashOrder', [toTuple(order)]);
    if (!(await isSignedBy(order.maker, hash, order.ecSignature)))
      throw refuse('The order is not signed by its maker');
    const [offer, want] = [order.offerTokenAddress, order.wantTokenAddress].map((token) =>
      token.toLowerCase(),
    );
    // A pair matches in either direction. The comparison is exact and offer and want are in lower
    // case, so the markets' addresses must be too.
    const market = markets.find(
      ({ base, quote }) =>
        (base.address === offer && quote.address === want) ||
        (base.address === want && quote.address === offer),
    );
    if (!market) throw refuse('Nobody trades these two');
    // Lowered before it is stored, because reservedOf compares wallets by exact text; callers of
    // holdingOf must pass the same form.
    const tradingWallet = (await read<Address>('retrieveWallet', [order.maker])).toLowerCase() as Address;
    if (tradingWallet === zeroAddress) throw refuse('The maker has no trading wallet');
    // The new order is not in the list yet, so this subtracts only the reservations of earlier
    // ones.
    const { available } = await holdingOf(tradingWallet, order.offerTokenAddress);
    if (available.lt(order.offerTokenAmount)) throw refuse('The trading wallet does not hold so much');

    const type = market.base.address === want ? 'buy' : 'sell';
    // Size is counted in the base asset and total in the quote asset, whichever of them the maker
    // offers.
    const [size, total] =
      type === 'buy'
        ? [order.wantTokenAmount, order.offerTokenAmount]
        : [order.offerTokenAmount, order.wantTokenAmount];
    // Both amounts are brought to whole units first, since the two assets may differ in decimals.
    // With 18 decimals for the quote and none for the base, a total of 25 × 10^18 for a size of 2
    // gives 25 / 2 = 12.5.
    const price = new BigNumber(total)
      .shiftedBy(-market.quote.decimals)
      .div(new BigNumber(size).shiftedBy(-market.base.decimals));
    orders.push({
      id: hash,
      order,
      tradingWallet,
      market,
      type,
      price: price.precision(18).toFixed(),
      added: Math.floor(Date.now() / 1000),
      size: new BigNumber(size),
      matchedSize: new BigNumber(0),
      offered: new BigNumber(0),
      wanted: new BigNumber(0),
      status: 'active',
    });
    return hash;
  }

  async function cancel(id: string, confirmation: string, signature: EcSignature): Promise<void> {
    const placed = orders.find((order) => order.id === id);
    if (!placed) throw refuse('There is no such order');
    const bytes = isHex(id) ? id : stringToHex(id);
    // Yields exactly 32 bytes: longer input is cut, shorter input gets zeros on the right, and a
    // 32-byte order hash passes unchanged.
    const word = pad(slice(bytes, 0, 32), { dir: 'right', size: 32 });
    const hash = await read<Hex>('hashCancellation', [word, confirmation]);
    if (confirmation !== 'cancel_request' || !(await isSignedBy(placed.order.maker, hash, signature)))
      throw refuse('The cancellation is not signed by the maker');
    // Tested after the awaits and right before the change, so a fill that finished in the meantime
    // is noticed.
    if (placed.status !== 'active') throw refuse(`The order is ${placed.status}`);
    placed.status = 'cancelled';
  }

  /** Trades a part of what an order still offers; the contract moves both sides. */
  async function fill(placed: PlacedOrder, part: number): Promise<void> {
    const { order, market } = placed;
    // Takes the part from what is left, not from the whole: half of 100 is 50, the next half 25.
    // Rounding up keeps small remainders moving: with 5 left, halves take 3, then 1, then 1, where
    // rounding down would get stuck at 1.
    const share = (all: string, done: BigNumber) =>
      new BigNumber(all).minus(done).times(part).integerValue(BigNumber.ROUND_CEIL);
    const offered = share(order.offerTokenAmount, placed.offered);
    const wanted = share(order.wantTokenAmount, placed.wanted);
    const token = order.wantTokenAddress.toLowerCase();
    // Tokens are lent before the contract call; ether needs no such step, as it travels as the
    // value of the call.
    if (token !== zeroAddress)
      await ethereum.lend(operator, exchange(), readAddress(token), BigInt(wanted.toFixed()));
    const { r, s, v } = order.ecSignature;
    const value = token === zeroAddress ? BigInt(wanted.toFixed()) : 0n;
    const amounts = [BigInt(offered.toFixed()), BigInt(wanted.toFixed())];
    try {
      await write('executeOrder', [toTuple(order), r, s, v, ...amounts], value);
    } catch (error) {
      // The maker has withdrawn what was offered, or belongs to another exchange by now.
      placed.status = 'unfillable';
      // Passed on to the caller, with the traded amounts left as they were. The status set above
      // already ends the reservation.
      throw error;
    }
    // Counted only once the contract call has succeeded, so a failed one does not use up the
    // order.
    placed.offered = placed.offered.plus(offered);
    placed.wanted = placed.wanted.plus(wanted);
    placed.matchedSize = placed.type === 'buy' ? placed.wanted : placed.offered;
    if (placed.offered.gte(order.offerTokenAmount)) placed.status = 'filled';
    market.price = Number(placed.price);
  }

  return { orders, place, cancel, fill, holdingOf };
}

/** As the exchange tells its maker of an order. */
export const toListed = ({ id, order, type, price, added, offered, wanted, status }: PlacedOrder) => ({
  id,
  added,
  type,
  offerTokenAddress: order.offerTokenAddress,
  offerTokenAmount: order.offerTokenAmount,
  wantTokenAddress: order.wantTokenAddress,
  wantTokenAmount: order.wantTokenAmount,
  wantTokenAmountFilled: wanted.toFixed(),
  amountFilled: offered.toFixed(),
  amountLocked: offered.toFixed(),
  ethTokenRatio: price,
  status,
  wantTokenAmountExpectedToBeFilled: wanted.toFixed(),
});
