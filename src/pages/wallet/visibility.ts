/*
 * Builds the actions that hide or show an asset on a blockchain, and the snackbars that tell of
 * it. The snackbars are actions of their own and not part of the toggles.
 */
import type { Blockchain } from '~/lib/asset';
import { addSnackbar } from '~/store/notifications/actions';
import { toggleBalance } from '~/store/personalBalances/actions';
import { translate } from '~/translations';

export const hideAsset = (blockchain: Blockchain, address: string) =>
  toggleBalance(0, blockchain, address, false);
export const showAsset = (blockchain: Blockchain, address: string) =>
  toggleBalance(0, blockchain, address, true);

/** Tells where hidden assets are to be found. */
export const assetHiddenSnackbar = () =>
  addSnackbar(translate('hidden_assets.hide_action_notification'), {
    icon: 'visibility_off',
    pageStack: [{ name: 'PREFERENCES' }, { name: 'HIDDEN_ASSETS' }],
  });

/**
 * Names just one page, while the notice about hiding names two.
 */
export const assetShownSnackbar = () =>
  addSnackbar(translate('hidden_assets.show_action_notification'), {
    icon: 'visibility',
    pageStack: [{ name: 'YOUR_ASSETS' }],
  });
