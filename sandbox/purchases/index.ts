/*
 * Plays a provider that sells crypto for fiat, from the first quote to the delivery. A payment
 * request fixes the amounts and keeps them in memory under a new id; the commit compares the
 * browser's query with them, notes the payment as submitted and leads on to the page. A status
 * posted afterwards settles it, and an approval first funds the buyer on the right chain. The
 * terms stay in the map, while the status and its history live in the hosted store, where the
 * document route reads them.
 */
import { createHash, randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Chain } from '../control';
import type { Hosted } from '../hosted';
import { Refusal, type Service } from '../http';
import { price } from '../prices';

type Side = { readonly symbol: string; readonly value: string };
/**
 * Only the value of the side that `base` names counts; the other one is worked out anew.
 */
type Draft = {
  readonly userAddress: string;
  readonly userId: string;
  readonly base: 'fiat' | 'crypto';
  readonly fiat: Side;
  readonly crypto: Side;
};
/**
 * `createdAt` is in whole seconds, not milliseconds.
 */
type Payment = Draft & { readonly paymentId: string; readonly quoteId: string; readonly createdAt: number };
type Chains = Readonly<Record<'ethereum' | 'bitcoin' | 'litecoin', Chain>>;

/**
 * What a settled payment can become. "submitted" is not among them, because only the commit notes
 * it.
 */
const STATUSES = ['approved', 'declined', 'refunded'];
/** What the provider keeps of each payment. */
const FEE = 0.05;

/**
 * The functions by which crypto is bought, and the provider's page, where a card is charged or not. Whoever is charged
 * gets what was bought.
 */
export function createPurchases(hosted: Hosted, chains: Chains): Service {
  const payments = new Map<string, Payment>();

  hosted.define('fiatPurchase-quote', (values) => {
    const { cryptoCurrencySymbol, fiatSymbol, requestedSymbol, requestedAmount } = values as Record<
      string,
      string
    >;
    // The requested symbol tells which side the amount belongs to; whatever is not the fiat symbol
    // counts as crypto.
    const base = requestedSymbol === fiatSymbol ? 'fiat' : 'crypto';
    const { crypto, fiat } = quote(cryptoCurrencySymbol!, fiatSymbol!, base, Number(requestedAmount));
    return { cryptoCurrency: { amount: crypto.value }, fiat: { totalAmount: fiat.value } };
  });

  hosted.define('fiatPurchase-paymentRequest', (values) => {
    const draft = values as Draft;
    if (!draft.userAddress || !draft.userId) throw new Refusal(400, { message: 'Nobody would get it' });
    const amounts = quote(
      draft.crypto.symbol,
      draft.fiat.symbol,
      draft.base,
      Number(draft[draft.base].value),
    );
    const createdAt = Math.floor(Date.now() / 1000);
    // The amounts come after the draft, so the computed sides replace those that the caller sent.
    const payment = { ...draft, ...amounts, paymentId: randomUUID(), quoteId: randomUUID(), createdAt };
    payments.set(payment.paymentId, payment);
    const { paymentId, quoteId, crypto, fiat } = payment;
    return { paymentId, quoteId, crypto, fiat, createdAt };
  });

  hosted.define('wirePurchase-getReference', (values) => {
    const { ethAddress, asset } = values as Record<string, string>;
    // The same address and asset give the same reference each time: the first 12 hex digits of
    // their hash.
    return { reference: createHash('sha256').update(`${ethAddress}${asset}`).digest('hex').slice(0, 12) };
  });

  function find(id = ''): Payment {
    const payment = payments.get(id);
    if (!payment) throw new Refusal(404, { message: `There is no payment ${id}` });
    return payment;
  }

  /** The hosted store has times of its own. */
  function note({ createdAt, ...payment }: Payment, status: string): void {
    // `createdAt` is taken out of the payment above because the document holds it as seconds and
    // nanoseconds, not as a number.
    const path = `payments/${payment.paymentId}`;
    const now = { seconds: Math.floor(Date.now() / 1000), nanoseconds: 5e8 };
    // The first note finds no document and starts an empty history. Later ones carry the old
    // entries over, since the document is written anew with the list in it.
    const { history = [] } = (hosted.read(path) ?? {}) as { history?: object[] };
    hosted.write(path, {
      ...payment,
      status,
      createdAt: { seconds: createdAt, nanoseconds: 0 },
      updatedAt: now,
      history: [...history, { timestamp: now, status }],
    });
  }

  async function deliver({ userAddress, crypto: { symbol, value } }: Payment): Promise<void> {
    // Whatever is neither BTC nor LTC goes to the Ethereum chain, tokens included.
    const chain = symbol === 'BTC' ? chains.bitcoin : symbol === 'LTC' ? chains.litecoin : chains.ethereum;
    // A chain's own coin is funded without a symbol, while a token such as DAI is named.
    await chain.fund(userAddress, value, ['BTC', 'LTC', 'ETH'].includes(symbol) ? undefined : symbol);
    await chain.mine(1);
  }

  return {
    routes: [
      {
        method: 'GET',
        path: '/zorva/us-central1/fiatPurchase-paymentCommit',
        answer({ query }) {
          const payment = find(query.get('paymentId') ?? '');
          const { quoteId, userAddress, userId, crypto, fiat } = payment;
          // Each of these has to come back in the query as exactly the same text: "100" does not
          // match "100.00", and a parameter that is left out is null and refused too.
          const expected = {
            quoteId,
            userAddress,
            userId,
            cryptoCurrencyAmount: crypto.value,
            cryptoCurrencySymbol: crypto.symbol,
            fiatAmount: fiat.value,
            fiatSymbol: fiat.symbol,
          };
          for (const [name, value] of Object.entries(expected))
            if (query.get(name) !== value) throw new Refusal(400, { message: `The ${name} is ${value}` });
          // Opening the commit address again finds the document and adds no second "submitted" to
          // the history.
          if (!hosted.read(`payments/${payment.paymentId}`)) note(payment, 'submitted');
          // With 303 the browser fetches the payment's page by GET.
          return { status: 303, headers: { location: `/payments/${payment.paymentId}` } };
        },
      },
      {
        method: 'GET',
        path: '/payments/:id',
        answer: async () => ({
          body: await readFile(join(import.meta.dirname, 'page.html'), 'utf8'),
          headers: { 'content-type': 'text/html; charset=utf-8' },
        }),
      },
      {
        method: 'GET',
        path: '/payments/:id/document',
        // `find` comes first, so an unknown id is answered with 404 rather than with an empty
        // body.
        answer: ({ params }) => ({ body: hosted.read(`payments/${find(params.id).paymentId}`) }),
      },
      {
        method: 'POST',
        path: '/payments/:id/:status',
        async answer({ params }) {
          if (!STATUSES.includes(params.status!))
            throw new Refusal(400, { message: `A payment is ${STATUSES.join(', ')}` });
          const payment = find(params.id);
          // Delivery is awaited before the note: if funding fails, the payment does not read as
          // approved.
          if (params.status === 'approved') await deliver(payment);
          note(payment, params.status!);
          return {};
        },
      },
    ],
  };
}

/** Both sides of a purchase, of which the buyer has named one. */
function quote(crypto: string, fiat: string, base: 'fiat' | 'crypto', amount: number) {
  const rate = price(crypto, fiat);
  // Written as "not above zero" so that NaN, from an amount that is no number, is refused along
  // with zero and negative ones. A symbol without a price ends here as well.
  if (!rate || !(amount > 0))
    throw new Refusal(400, { message: `Nobody sells ${amount} ${crypto} for ${fiat}` });
  // The fee raises the price of a unit. DAI at 1 USD costs 1.05, so 100 USD buy 95.23809524 DAI,
  // and 100 DAI cost 105.00 USD.
  const cost = rate * (1 + FEE);
  return {
    crypto: {
      symbol: crypto,
      value: String(base === 'crypto' ? amount : Number((amount / cost).toFixed(8))),
    },
    fiat: { symbol: fiat, value: base === 'fiat' ? String(amount) : (amount * cost).toFixed(2) },
  };
}
