import { all, call, put, type SagaGenerator } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { handleSnapshots } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS, WALLET_REPLACED } from '../wallets/actions';
import { requireAddress } from '../wallets/requireAddress';
import { updateUserSpecificTier } from './actions';
import { SERVICES, type Service } from './tiers';

/** Follows the tiers that were set for the open wallet's user. */
export default function* userSpecificTiers({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest([INIT_WALLET_SUCCESS, WALLET_REPLACED], function* ({ type }) {
    // What is still on its way for the former wallet ends with its run.
    if (type === WALLET_REPLACED) return;
    const user = (yield* requireAddress(ETHEREUM)).toLowerCase();
    yield* all(Object.values(SERVICES).map((service) => call(followTiers, hostedBackend, service, user)));
  });
}

/** A document that goes away leaves what it said last in force: a tier is taken back by the name "unset". */
const followTiers = (
  hostedBackend: Services['hostedBackend'],
  service: Service,
  user: string,
): SagaGenerator<never> =>
  handleSnapshots(hostedBackend.document(`userSpecificTiers/${service}/users/${user}`), function* (document) {
    const data = document.data();
    if (data) yield* put(updateUserSpecificTier({ key: service, data }));
  });
