import { DeprecatedAmount } from '~/components/atoms/Amount';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockSheet } from '~/components/organisms/UnlockSheet/UnlockSheet';
import type { Asset } from '~/lib/asset';
import { type AssetWithBalance, fromAsset, fromEthBalance } from '~/lib/assetWithBalance';
import { fromHexString } from '~/lib/bigNumber';
import type { TransactionSummary } from '~/store/ui/tradingWalletForms/form';
import { translate } from '~/translations';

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

/** Of a token the prepared call tells the amount, not the form: its last word is the quantity. */
const findMovedAmount = (amount: string, asset: Asset, data?: string): AssetWithBalance =>
  asset.isToken && data ? { ...asset, balance: fromHexString(data.slice(-64)) } : fromAsset(amount, asset);
