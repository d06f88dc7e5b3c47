/*
 * Asks the lending services that a request names for the positions of the wallet's Ethereum
 * address, and answers with one success action. The saga reads the address from the store and
 * leaves the parallel requests to a plain async function, whose failure is thrown out of the saga.
 */
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { getChaiLoans, getCompoundLoans, getFulcrumLoans } from '~/api/loans';
import { ETHEREUM } from '~/lib/asset';
import { getAddress } from '../wallets/selectors';
import { type getLoansRequest, getLoansSuccess, type Loan, type LoanPresence } from './actions';

/** The handler of the request for lending positions: those of all named services, or none. */
export function* fetchLoans({
  payload,
}: ReturnType<typeof getLoansRequest>): SagaGenerator<ReturnType<typeof getLoansSuccess>> {
  const address = yield* select(getAddress(ETHEREUM));
  if (!address) throw new Error('The wallet has no Ethereum address yet.');
  return getLoansSuccess(yield* call(fetchPositions, address, payload));
}

async function fetchPositions(address: string, presence: LoanPresence): Promise<Loan[]> {
  const { isCompoundPresent, isFulcrumPresent, isChaiPresent } = presence;
  // One rejection rejects the whole, so no partial list is returned. A service that is not asked
  // for counts as an empty list.
  const [compound, fulcrum, chai] = await Promise.all([
    isCompoundPresent ? getCompoundLoans(address) : [],
    isFulcrumPresent ? getFulcrumLoans(address) : [],
    isChaiPresent ? getChaiLoans(address) : [],
  ]);
  // Once the lists are joined, only the mark tells which service a position came from.
  return [
    ...compound.map((position) => ({ ...position, isCompound: true as const })),
    ...fulcrum.map((position) => ({ ...position, isFulcrum: true as const })),
    ...chai.map((position) => ({ ...position, isChai: true as const })),
  ];
}
