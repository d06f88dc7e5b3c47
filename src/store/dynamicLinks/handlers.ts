import { put, type SagaGenerator, select } from 'typed-redux-saga';
import type { Asset } from '~/lib/asset';
import { getAsset } from '../assets/selectors';
import { detailsFor } from '../history/selectors';
import { getListedTransfers } from '../history/transactionDetails';
import { idsForTransaction } from '../historyTokens/selectors';
import { openKyc, updateVerificationData } from '../kyc/actions';
import { resetPageStack } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import { waitForAppInit, waitForYourAssetsPage } from './arrival';

export function* handleOpenKyc(): SagaGenerator<void> {
  yield* waitForAppInit();
  yield* put(openKyc());
}

/** Asks for the password, to sign what shows that the address is the user's. */
export function* handleAddressVerification([data = '']: readonly string[]): SagaGenerator<void> {
  try {
    yield* waitForYourAssetsPage();
    yield* put(updateVerificationData(data));
    yield* put(resetPageStack([{ name: 'YOUR_ASSETS', props: { showUnlockSheet: true } }]));
  } catch (error) {
    console.error('Unable to handle address verification deeplink', error);
  }
}

/** Shows an asset, and over it one of its transactions, as far as the wallet knows them. */
export function* handleBlockchains([
  blockchain = '',
  ,
  address = '',
  ,
  transactionId = '',
]: readonly string[]): SagaGenerator<void> {
  try {
    yield* waitForYourAssetsPage();
    const asset = yield* select(getAsset(blockchain, address.toLowerCase()));
    const pages: Page[] = [{ name: 'YOUR_ASSETS' }];
    if (asset.isAsset) {
      pages.push({ name: 'ASSET_DETAILS', props: { address: asset.address, blockchain: asset.blockchain } });
      const id = yield* findTransaction(asset, transactionId.toLowerCase());
      if (id) pages.push({ name: 'TRANSACTION_DETAILS', props: { id, isToken: asset.isToken, asset } });
    }
    yield* put(resetPageStack(pages));
  } catch (error) {
    console.error('Unable to handle transaction deeplink', error);
  }
}

/** The id under which the history shows it: of a token's, that of the first transfer in the transaction. */
function* findTransaction({ isToken }: Asset, hash: string): SagaGenerator<string | undefined> {
  const record = yield* select(detailsFor(hash));
  if (record && !(yield* select(getListedTransfers(hash)))) return undefined;
  return isToken ? (yield* select(idsForTransaction(hash)))?.[0] : record && hash;
}
