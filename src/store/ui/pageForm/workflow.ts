import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { type Asset, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { fromWei } from '~/lib/ethereumUnits';
import type { FeePriority } from '~/lib/feePriority';
import { resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import {
  calculateMaxTransferable,
  type calculateMaxTransferableError,
  calculateMaxTransferableSuccess,
  insufficientFundError,
  type TransferableAmount,
} from '../../payments/etherActions';
import { getBalance } from '../../personalBalances/selectors';
import { outcomeOf } from '../../shared/outcome';
import { makeInsufficientFundsDialog } from '../paymentDialogs';
import type { createActions } from './actions';

// What the workflows of the older pages have in common. Each runs inside the workflow that calls it.

type MaxTransferableParams = {
  readonly senderBalance: BigNumber;
  readonly sender: string;
  readonly receiver: string;
  readonly priority: FeePriority;
  readonly gas?: number;
  readonly data?: string;
};
type Actions = ReturnType<typeof createActions>;
type Calculated = ReturnType<typeof calculateMaxTransferableSuccess | typeof calculateMaxTransferableError>;

/** Fills in all the Ether that can be sent, and the gas that it takes. Gives nothing when nobody can say. */
export function* compileEntireAmount(
  { senderBalance, sender, receiver, priority, gas, data }: MaxTransferableParams,
  changeAction: Actions['change'],
  validateAction: Actions['validate'],
): SagaGenerator<TransferableAmount | undefined> {
  const request = calculateMaxTransferable(senderBalance, sender, receiver, priority, gas, data);
  const outcome = yield* outcomeOf<Calculated>(request);
  if (outcome.type !== calculateMaxTransferableSuccess.type) {
    console.error('Unable to calculate entire transferable amount');
    return undefined;
  }
  const { amount, estimatedGas } = outcome.payload.transferableAmount;
  const transferable = { amount: BigNumber.max(amount, 0), estimatedGas };
  yield* put(changeAction('amount', fromWei(transferable.amount)));
  yield* put(changeAction('gasLimit', estimatedGas.gas));
  yield* put(validateAction());
  return transferable;
}

type AssetPlace = Pick<Asset, 'blockchain' | 'address'>;

/** Leaves the wallet, the asset if the user holds any of it, and the page that tells that it has been sent. */
export function* goToTransactionComplete({ blockchain, address }: AssetPlace): SagaGenerator<void> {
  const balance = yield* select(getBalance(blockchain, address));
  yield* put(
    resetPageStack([
      { name: 'YOUR_ASSETS' },
      ...(balance ? [{ name: 'ASSET_DETAILS', props: { address, blockchain } } as const] : []),
      { name: 'TRANSACTION_COMPLETE' },
    ]),
  );
}

export function* goToTransactionFail({ blockchain, address }: AssetPlace): SagaGenerator<void> {
  yield* put(
    resetPageStack([
      { name: 'YOUR_ASSETS' },
      { name: 'ASSET_DETAILS', props: { address, blockchain } },
      { name: 'TRANSACTION_FAIL' },
    ]),
  );
}

/**
 * Whether the Ether balance covers a transaction's value and its fee. If not, who sends a token is told so over the wallet
 * page; for Ether the form learns of it, and the caller tells the user. All but the gas is in wei.
 */
export function* enoughFund(
  balance: BigNumber,
  txValue: BigNumber,
  txGasPrice: BigNumber,
  estimatedGas: number,
  asset: Asset,
): SagaGenerator<boolean> {
  if (balance.gte(txValue.plus(txGasPrice.times(estimatedGas)))) return true;
  if (asset.isToken) {
    yield* put(resetPageStack([{ name: 'YOUR_ASSETS', key: 'YourAssets' }]));
    yield* put(showDialog(makeInsufficientFundsDialog(etherAsset, asset.symbol)));
  } else yield* put(insufficientFundError());
  return false;
}
