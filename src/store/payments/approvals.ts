import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM, getAssetId } from '~/lib/asset';
import { BigNumber, fromHexString, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { encodeApprove } from '~/wallet/erc20';
import { answerOrCode } from '~/wallet/ethereumAdapter';
import { purposeOf } from '../outbox/etherNote';
import { isUnderWay, isWithNetwork, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';

const idOf = (token: string): string => getAssetId(ETHEREUM, token.toLowerCase());

const takesToken = ({ to, costs }: Note, contract: string, token: string): boolean =>
  to === contract.toLowerCase() && Object.hasOwn(costs, idOf(token));

/** The quantity, which is the last word of an approval's call. */
const WORD = 64;

/** Of two approvals for the same token and contract, the later one counts. */
const isAlike = (purpose: string, other = ''): boolean => purpose.slice(0, -WORD) === other.slice(0, -WORD);

/**
 * Of the approvals before a payment those that the network has taken already, for a payment that then did not follow. They are
 * the first ones of the series and the latest that were sent: any other in between would count in their place.
 */
export function findUnusedApprovals(
  notes: readonly Note[],
  approvals: readonly TxParams[],
  payment: TxParams,
): readonly Note[] {
  const wanted = approvals.map((approval) => purposeOf(approval));
  const [{ to: token = '' } = {}] = approvals;
  const taken = notes.filter((note) => isWithNetwork(note) && !note.isRejected).sort(byNonce);
  const lastUse = taken.filter((note) => takesToken(note, payment.to ?? '', token)).at(-1)?.nonce ?? -1;
  const unused = taken.filter(({ purpose, nonce = 0 }) => nonce > lastUse && isAlike(purpose, wanted[0]));
  for (let count = Math.min(wanted.length, unused.length); count > 0; count -= 1) {
    const latest = unused.slice(-count);
    if (latest.every(({ purpose }, index) => purpose === wanted[index])) return latest;
  }
  return [];
}

/** Whether something on its way behind an approval uses it up, or takes its place. */
export function isOvertaken(notes: readonly Note[], approval: TxParams, payment: TxParams): boolean {
  const { nonce = 0, to: token = '' } = approval;
  return notes.some(
    (note) =>
      isUnderWay(note) &&
      note.nonce! > nonce &&
      (isAlike(note.purpose, purposeOf(approval)) || takesToken(note, payment.to ?? '', token)),
  );
}

const byNonce = (one: Note, other: Note): number => (one.nonce ?? 0) - (other.nonce ?? 0);

/** What an approval lets a contract take, in base units. */
export const readApproved = ({ data = '' }: TxParams): BigNumber => fromHexString(data.slice(-WORD));

/**
 * What a contract may still take of a token, in base units: without what own transactions on their way take, be it the tokens
 * or the right to them. Fails with an error code when nobody can tell.
 *
 * @param question Asks the token, in the name of the wallet.
 */
export function* findAllowance(question: TxParams, contract: string): SagaGenerator<BigNumber> {
  const allowance = toBigNumber(yield* call(() => answerOrCode(ethNetwork.callTransaction(question))));
  const { to: token = '' } = question;
  const approval = purposeOf({ to: token, data: encodeApprove(contract, '0') });
  return (yield* select(getNotesOf(ETHEREUM)))
    .filter(isUnderWay)
    .sort(byNonce)
    .reduce((left, note) => {
      if (isAlike(note.purpose, approval))
        return BigNumber.min(left, fromHexString(note.purpose.slice(-WORD)));
      return takesToken(note, contract, token)
        ? BigNumber.max(left.minus(note.costs[idOf(token)]!), 0)
        : left;
    }, allowance);
}
