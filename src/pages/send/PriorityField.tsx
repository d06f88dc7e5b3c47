import { AmountInput } from '~/components/organisms/AmountInput';
import { BigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';

type PriorityFieldProps = {
  /** In gwei. */
  readonly gasPrice?: BigNumber | null;
  readonly gasPriceErrors?: readonly string[];
  readonly onGasPriceChange?: (gasPrice: BigNumber | undefined, isValid: boolean) => void;
  readonly onValidate?: () => void;
  readonly onFocus?: () => void;
};

/** The price of gas as a number, in place of a priority. No page offers to change to it yet. */
export const PriorityField = ({
  gasPrice = new BigNumber(0),
  gasPriceErrors,
  onGasPriceChange = ignore,
  onValidate = ignore,
  onFocus,
}: PriorityFieldProps) => (
  <AmountInput
    amount={gasPrice}
    errors={gasPriceErrors}
    placeholder={translate('send_details.priority')}
    decimals={9}
    assetSymbol="GWEI"
    onValueChange={onGasPriceChange}
    onValidate={onValidate}
    onFocus={onFocus}
  />
);

const ignore = (): void => {};
