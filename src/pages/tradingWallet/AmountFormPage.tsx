/*
 * Draws the amount form and keeps no amount of its own: amount, errors and readiness come in as
 * props, and what the user does goes out through callbacks. The owner is told the balance once on
 * opening, then hears of typing and validation, and gets the amount when the user proceeds.
 * Supplying a transactionSummary brings up the sheet where the password confirms the move, and
 * withdrawing it takes the sheet away again.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { Amount } from '~/components/atoms/Amount';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { AppBar } from '~/components/molecules/AppBar';
import { AmountInput } from '~/components/organisms/AmountInput';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import type { Amount as AmountRecord } from '~/lib/amount';
import type { BigNumber } from '~/lib/bigNumber';
import type { TransactionSummary } from '~/store/ui/tradingWalletForms/form';
import { translate } from '~/translations';
import { ConfirmEthTransaction } from './ConfirmEthTransaction';

const Available = styled(Flex)`
  gap: 4px 16px;
  padding: 12px 16px;
  border-bottom: 1px solid ${colors.ink200};
  overflow-wrap: anywhere;
`;

const Form = styled(Flex)`
  gap: 16px;
  padding: 16px;
`;

/**
 * Leaves 8px between the field and the edge when it is scrolled into view.
 */
const Entry = styled.div`
  scroll-margin: 8px;
`;

export type AmountFormPageProps = {
  readonly title: string;
  /** What there is to move. */
  readonly balance: AmountRecord;
  readonly recipient: string;
  /**
   * Undefined keeps the proceed button off. A zero does not, because a BigNumber is an object and
   * so truthy even then: only readyToSend can hold it back.
   */
  readonly amount?: BigNumber;
  readonly errors?: readonly string[];
  readonly readyToSend: boolean;
  readonly transactionSummary?: TransactionSummary;
  /** What the user should know before. */
  readonly alert?: ReactNode;
  readonly onInit: (balance: AmountRecord) => void;
  readonly onBack: () => void;
  /**
   * Must lead to a new amount prop, since the input is given that prop and no copy is kept here.
   */
  readonly onAmountChange: (amount: BigNumber | undefined, isValid: boolean) => void;
  readonly onValidate: () => void;
  readonly onProceed: (amount: BigNumber) => void;
  readonly onConfirm: (password: string) => void;
  /**
   * Called when the sheet is closed. Nothing here hides the sheet: it stays rendered until the
   * owner clears transactionSummary.
   */
  readonly onCancel: () => void;
  /**
   * Reaches the template with the rest of the props, not by name. A prop added to this type but
   * not destructured below would land there as well.
   */
  readonly 'data-hook': string;
  readonly buttonHook: string;
};

/** How much to move between the user's own wallet and the trading wallet, and the sheet that confirms it. */
export function AmountFormPage({
  title,
  balance,
  recipient,
  amount,
  errors,
  readyToSend,
  transactionSummary,
  alert,
  onInit,
  onBack,
  onAmountChange,
  onValidate,
  onProceed,
  onConfirm,
  onCancel,
  buttonHook,
  ...others
}: AmountFormPageProps) {
  const { asset } = balance;
  // The most that can be moved is that of the moment in which the page opens.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, before the user sees the form.
  useLayoutEffect(() => onInit(balance), []);

  // The sheet gets the amount through toFixed(), which writes plain digits: 0.0000001 stays as it
  // is, where toString() would by default give 1e-7. For a token with prepared call data the sheet
  // reads the amount from that data instead.
  return (
    <FlexTemplate
      appBar={<AppBar title={title} leftIcons={[{ icon: 'chevron_left', onClick: onBack }]} />}
      callToAction={
        <Button
          block
          disabled={!amount || !readyToSend}
          onClick={() => amount && onProceed(amount)}
          data-hook={buttonHook}
        >
          {translate('shared.proceed')}
        </Button>
      }
      hasSheetOpen={Boolean(transactionSummary)}
      {...others}
    >
      <Available direction="row" wrap="wrap" justifyContent="space-between" alignItems="center">
        <Caption color="ink600">{translate('exchange.shared.available')}</Caption>
        <Amount amount={balance} />
      </Available>
      <Form flex="1 0 auto">
        {alert}
        <div>
          <Caption color="ink500">{translate('confirm_transaction.recipient')}</Caption>
          <Body mt="0" mb="0">
            {recipient}
          </Body>
        </div>
        {/* With what is wrong with it, wherever the alert above it moves it. */}
        <Entry ref={useFormInView<HTMLDivElement>()}>
          <AmountInput
            amount={amount}
            errors={errors}
            decimals={asset.decimals}
            assetSymbol={asset.symbol}
            onValueChange={onAmountChange}
            onValidate={onValidate}
          />
        </Entry>
      </Form>
      {transactionSummary && (
        <ConfirmEthTransaction
          amount={amount?.toFixed() ?? ''}
          asset={asset}
          recipientName={recipient}
          transactionSummary={transactionSummary}
          onConfirm={onConfirm}
          onCancel={onCancel}
        />
      )}
    </FlexTemplate>
  );
}
