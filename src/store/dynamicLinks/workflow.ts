/*
 * Takes links from the phone one at a time and hands each to the handler of its intent. The
 * phone's callback feeds a channel without a buffer, and the loop takes from it again only when
 * the current link is done. Invitations go another way, because their query can start several
 * handlers at once.
 */
import { buffers, eventChannel } from 'redux-saga';
import { all, call, type SagaGenerator, take } from 'typed-redux-saga';
import { lookUp } from '~/lib/ownKey';
import type { DynamicLink } from '~/native/bridge';
import { onDynamicLink } from '~/native/dynamicLinks';
import { APP_READY } from '../core/actions';
import type { Services } from '../shared/services';
import { supervised, takeLeading } from '../shared/supervisor';
import { type DeepLink, parseDeepLink } from './deepLink';
import { handleDeepLink } from './document';
import { handleAddressVerification, handleBlockchains, handleOpenKyc } from './handlers';
import { handleReferral } from './referral';

/** Follows the links that open the application, once it can show where they lead. */
export default function* dynamicLinks(services: Services): SagaGenerator<void> {
  yield* takeLeading(APP_READY, () => handleDynamicLinks(services));
}

/** One link after the other. Those that are opened meanwhile are not kept: the user has left them behind. */
export function* handleDynamicLinks(services: Services): SagaGenerator<never> {
  // Opened once, before the loop, so that a single listener serves all links.
  const links = yield* call(openChannel);
  const handle = supervised(handleLink);
  while (true) yield* handle(yield* take(links), services);
}

/**
 * Without a buffer, a link is lost unless the loop is waiting in its take at that moment. The
 * empty function is there because eventChannel demands one to unsubscribe with.
 */
const openChannel = () =>
  eventChannel<DynamicLink>((emit) => {
    onDynamicLink(emit);
    return () => {};
  }, buffers.none());

function* handleLink({ deepLink }: DynamicLink, services: Services): SagaGenerator<void> {
  const link = parseDeepLink(deepLink);
  if (isReferralIntent(link.intent)) yield* handleReferralIntent(link, services);
  else yield* getIntentHandler(link.intent)(link.args, services);
}

/** Gets the segments behind the intent. */
type Handler = (args: readonly string[], services: Services) => SagaGenerator<void>;

const HANDLERS_MAP: Readonly<Record<string, Handler>> = {
  deeplink: handleDeepLink,
  verification: handleAddressVerification,
  zorvaid: handleOpenKyc,
  verify: handleOpenKyc,
  blockchains: handleBlockchains,
};

/**
 * An unknown intent is no error: the link is dropped and the loop goes on to the next. The
 * spelling counts, so `DeepLink` finds nothing where `deeplink` does.
 */
export const getIntentHandler = (intent: string): Handler => lookUp(HANDLERS_MAP, intent) ?? doNothing;
function* doNothing() {}

const REFERRALS = ['referral', 'referraluser'];
const isReferralIntent = (intent: string): boolean => REFERRALS.includes(intent.toLowerCase());

/**
 * An invitation may name whoever sent it in its query, and bring other intents along:
 *
 *   referral/summer?referral=a1b2&deeplink=welcome
 */
function* handleReferralIntent(
  { intent, params, collectionName }: DeepLink,
  services: Services,
): SagaGenerator<void> {
  const isReferralUser = intent.toLowerCase() === 'referraluser';
  const start = supervised((key: string, value: string | null) =>
    REFERRALS.includes(key)
      ? handleReferral({ referralCode: collectionName, referralHash: value, isReferralUser })
      : getIntentHandler(key)([value ?? ''], services),
  );
  // When the query names the sender, that entry reports the invitation, and adding the intent as
  // well would report it twice. For `referral/summer?deeplink=card` nothing names one, so
  // `referral` is added with null: code `summer` is reported without a hash, and document `card`
  // opens.
  const namesSender = params.some(({ key }) => isReferralIntent(key));
  const intents = namesSender ? params : [...params, { key: intent, value: null }];
  // Side by side, because a report may wait long for a vault and must not hold back the page that
  // came along. The next link is taken once all have ended.
  yield* all(intents.map(({ key, value }) => call(start, key, value)));
}
