/*
 * Serves a token sale: whether a contract needs authorization, a signed authorization for each
 * admitted customer, and two controls for tests to steer it. One control changes who is refused,
 * which the authorization route consults on its next call. The other sets the price on the chain
 * first and then in the hosted offering, so that both tell the same rate.
 */
import { encodePacked, keccak256, parseAbi, parseEther } from 'viem';
import type { Ethereum } from '../ethereum';
import { readAddress } from '../ethereum/request';
import type { Hosted } from '../hosted';
import { type Question, Refusal, type Route, type Service } from '../http';
import { VENDOR } from '../identity';
import type { EarnContracts } from './contracts';

const ABI = parseAbi(['function setPrice(uint256)']);
/** The document of the sale, whose token has so many base units. */
const OFFERING = 'offerings/alpine-solar';
const UNITS = 10n ** 6n;

/** The token-sale service: it admits everybody until it is told otherwise, and signs for whom it admits. */
export function createTokenSales(
  { node, mine }: Ethereum,
  { sale, owner }: EarnContracts,
  hosted: Hosted,
): Service {
  // Holds addresses as readAddress returns them, both on entry and on lookup. It lives as long as
  // this service, and starts empty.
  const refused = new Set<string>();

  const get = (path: string, read: (question: Question) => unknown): Route => ({
    method: 'GET',
    path,
    async answer(question) {
      // The header has to equal VENDOR exactly; a list of types that contains it is refused too.
      if (question.headers.accept !== VENDOR) throw new Refusal(406, { message: `Accept ${VENDOR}` });
      return { body: await read(question) };
    },
  });

  return {
    routes: [
      get('/api/ico/:contract/requiresAuthorization', ({ params }) => ({
        authorizationRequired: readAddress(params.contract) === sale,
      })),
      get('/api/ico/:contract/authorization/:customer', async ({ params }) => {
        const customer = readAddress(params.customer);
        if (readAddress(params.contract) !== sale)
          throw new Refusal(404, { message: 'There is no such sale' });
        if (refused.has(customer)) return { authorized: false };
        // Sale and customer are packed without padding, 40 bytes in this order, so a token holds
        // for one customer at one sale. Passing the hash as raw signs its 32 bytes and not its hex
        // text.
        const admitted = keccak256(encodePacked(['address', 'address'], [sale, customer]));
        const word = await node.signMessage({ account: owner, message: { raw: admitted } });
        return { authorized: true, authorizationToken: word };
      }),
      {
        method: 'PUT',
        path: '/control/admission/:customer',
        answer: ({ params, body }) => {
          const customer = readAddress(params.customer);
          // Only the JSON value false refuses; any other body, even none, admits again.
          if (body === false) refused.add(customer);
          else refused.delete(customer);
          return {};
        },
      },
      {
        method: 'PUT',
        path: '/control/sale-price',
        async answer({ body }) {
          const rate = String(body);
          // The rate is ether for a whole token, the contract's price wei for a base unit: '0.5'
          // gives 500000000000000000 / 1000000 = 500000000000. The division drops any remainder.
          const args = [parseEther(rate) / UNITS] as const;
          const call = { address: sale, abi: ABI, functionName: 'setPrice', args } as const;
          await node.writeContract({ ...call, account: owner, chain: null });
          await mine(1);
          const document = hosted.read(OFFERING) as { offeringQuotes: readonly object[] };
          const [quote, ...others] = document.offeringQuotes;
          // Reached only once the transaction was accepted and a block mined, so a failing call
          // leaves the document as it was. Only the first quote gets the new rate.
          hosted.write(OFFERING, { ...document, offeringQuotes: [{ ...quote, rate }, ...others] });
          return {};
        },
      },
    ],
  };
}
