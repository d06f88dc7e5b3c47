import { environment } from '~/environment';
import { lookUp } from '~/lib/ownKey';
import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { UPDATE_CONFIG, type updateConfig } from './actions';
import { listsContracts, type RemoteConfig } from './settings';
import { keepSigned } from './signed';

export const STATE_KEY = 'remoteConfig';

/** Each value as it was last accepted, in this run or in an earlier one. */
export type RemoteConfigState = RemoteConfig;
export const INITIAL_STATE: RemoteConfigState = {};

export default buildReducerForActions(INITIAL_STATE, {
  [UPDATE_CONFIG]: (state, { payload }: ReturnType<typeof updateConfig>) =>
    environment.remoteConfigOpts.keys.reduce((next, { key }) => {
      const entry = lookUp(payload, key);
      return entry ? setIfChanged(next, [key], entry) : next;
    }, state),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, keepSigned),
  // The wallet stays, and with it what may take its money.
  [reset.type]: ({ assets }) => (listsContracts(assets) ? { assets } : INITIAL_STATE),
});
