import { DeprecatedAmount } from '~/components/atoms/Amount';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockSheet } from '~/components/organisms/UnlockSheet/UnlockSheet';
import type { Asset } from '~/lib/asset';
import { type AssetWithBalance, fromAsset, fromEthBalance } from '~/lib/assetWithBalance';
import { type BigNumber, fromHexString } from '~/lib/bigNumber';
import { translate } from '~/translations';

/** What a prepared deposit or withdrawal will do. The amounts are in wei. */
export type TransactionSummary = {
  readonly from: string;
  /** The contract that is called. */
  readonly to: string;
  readonly estimatedFee: BigNumber;
  /** The fee and the Ether that leaves with the call. */
  readonly totalAmount: BigNumber;
  /** The call data, or what a token's call means. The quantity is in base units. */
  readonly data?: string | { readonly recipient: string; readonly qty: BigNumber };
};

type ConfirmEthTransactionProps = {
  /** In whole units, as the user typed it. */
  readonly amount: string;
  readonly asset: Asset;
  readonly transactionSummary: TransactionSummary;
  readonly recipientName?: string;
  /** Takes the password once it is checked. */
  readonly onConfirm: (password: string) => void;
  readonly onCancel: () => void;
};

/** The sheet in which the user confirms a deposit or a withdrawal with the password. */
export const ConfirmEthTransaction = ({
  amount,
  asset,
  transactionSummary,
  recipientName,
  onConfirm,
  onCancel,
}: ConfirmEthTransactionProps) => (
  <UnlockSheet
    show
    title={translate('confirm_transaction.title')}
    buttonText={translate('confirm_transaction.cta')}
    data-hook="transaction-pop-up"
    onClose={onCancel}
    submitHandler={({ password }) => onConfirm(password)}
  >
    <LabelledText
      title={translate('confirm_transaction.recipient')}
      value={recipientName || transactionSummary.to}
      data-hook="your-trading-wallet-address"
    />
    <LabelledText
      title={translate('confirm_transaction.estimated_fee_consumption')}
      value={<DeprecatedAmount asset={fromEthBalance(transactionSummary.estimatedFee)} />}
      data-hook="estimated-fee"
    />
    <LabelledText
      title={translate('confirm_transaction.amount')}
      value={<DeprecatedAmount asset={findMovedAmount(amount, asset, transactionSummary.data)} />}
      data-hook="traded-amount"
    />
  </UnlockSheet>
);

/** Of a token the prepared call tells the amount, not the form. */
function findMovedAmount(amount: string, asset: Asset, data: TransactionSummary['data']): AssetWithBalance {
  if (!asset.isToken || !data) return fromAsset(amount, asset);
  // The last word of a withdrawal is the quantity.
  return { ...asset, balance: typeof data === 'string' ? fromHexString(data.slice(-64)) : data.qty };
}
