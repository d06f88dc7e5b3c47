/*
 * Shows a transaction for confirmation and passes a password to onConfirmTransaction. There are
 * two ways to that password: the device supplies it through askDevice, or the user enters it in
 * the UnlockSheet. Which button appears depends on sheet.rememberPasswordEnabled, and the device's
 * way falls back to the sheet when it yields nothing. Both ways end in the same callback, so
 * whoever opens the page need not know which was taken.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { pressable } from '~/components/focus';
import { useSubmission } from '~/components/hooks/useSubmission';
import { AmountWithReference } from '~/components/molecules/AmountWithReference';
import { AppBar } from '~/components/molecules/AppBar';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockSheet } from '~/components/organisms/UnlockSheet/UnlockSheet';
import { useUnlocking } from '~/components/organisms/UnlockSheet/useUnlocking';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import type { Amount } from '~/lib/amount';
import { toBigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';

export type ReviewTransactionProps = {
  /**
   * Amount and fee can be in different assets, hence a rate for each below.
   */
  readonly transaction: { readonly to: string; readonly amount: Amount; readonly fee: Amount };
  /** Who receives the value, when it goes through a token's contract. */
  readonly recipient?: string;
  readonly recipientName?: string;
  /**
   * Printed after both converted values, so both rates must be in this currency.
   */
  readonly currencySymbol: string;
  /** Of a whole unit, for the amount and for the fee. */
  readonly currencyRate?: string;
  readonly feeCurrencyRate?: string;
  readonly onBack: () => void;
  /** Takes the password once it is checked. */
  readonly onConfirmTransaction: (password: string) => void;
};

/** The last look before a transaction is signed: who receives, how much, and for which fee. */
export function ReviewTransaction({
  transaction: { to, amount, fee },
  recipient = to,
  recipientName,
  currencySymbol,
  currencyRate,
  feeCurrencyRate,
  onBack,
  onConfirmTransaction,
}: ReviewTransactionProps) {
  // Set by the password button, and by a fingerprint confirmation that ends without a password.
  // The template and the sheet read the same flag, so they agree on whether the sheet is open.
  const [isModalOpen, setIsModalOpen] = useState(false);
  const { askDevice, sheet } = useUnlocking();
  const { submit: confirmWithFingerprint } = useSubmission({
    initialValues: {},
    // There are no fields here, so nothing can be invalid.
    validate: async () => {},
    onSubmit: async (_, signal) => {
      const password = await askDevice();
      // The device's answer can come after the submission was aborted. Then neither the
      // confirmation nor the sheet may follow.
      if (signal.aborted) return;
      // Without a password from the device the user is not stuck: the sheet opens and asks for it.
      if (password) onConfirmTransaction(password);
      else setIsModalOpen(true);
    },
  });
  // The whole units times the rate, with three decimals: 1.5 units at a rate of '200' give 300.000
  // and the symbol. A missing rate counts as '0' and shows 0.000, so the page can be used before a
  // rate is known.
  const worth = (value: Amount, rate = '0') =>
    `${value.unit.times(toBigNumber(rate)).toFixed(3)} ${currencySymbol}`;

  return (
    <FlexTemplate
      className="transaction-review"
      appBar={
        <AppBar
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
          title={translate('transaction_review.title')}
        />
      }
      callToAction={
        sheet.rememberPasswordEnabled ? (
          <Button block onClick={confirmWithFingerprint} data-hook="confirm-with-fingerprint-button">
            {translate('transaction_review.confirm_with_Fingerprint_cta')}
          </Button>
        ) : (
          <Button block onClick={() => setIsModalOpen(true)} data-hook="confirm-with-password-button">
            {translate('transaction_review.confirmCta')}
          </Button>
        )
      }
      hasSheetOpen={isModalOpen}
      data-hook="review-transaction-page"
    >
      <Flex ma={16}>
        <Recipient recipientName={recipientName} address={recipient} />
        <AmountWithReference
          title={translate('transaction_review.amount')}
          amount={amount}
          referenceTitle={translate('transaction_review.reference_currency')}
          reference={worth(amount, currencyRate)}
        />
        <AmountWithReference
          title={translate('transaction_review.fee')}
          amount={fee}
          referenceTitle={translate('transaction_review.reference_currency')}
          reference={worth(fee, feeCurrencyRate)}
        />
      </Flex>
      <UnlockSheet
        {...sheet}
        show={isModalOpen}
        title={translate('transaction_review.modal_title')}
        buttonText={translate('shared.confirm')}
        onClose={() => setIsModalOpen(false)}
        onUnlock={onConfirmTransaction}
      />
    </FlexTemplate>
  );
}

/**
 * A span is inline by default; as a block the address gets a line of its own under the name.
 */
const Below = styled.span`
  display: block;
`;

type RecipientProps = { readonly recipientName?: string; readonly address: string };

/** A tap on a contact's name shows the address too. */
function Recipient({ recipientName, address }: RecipientProps) {
  // Matters only with a name. Without one the address stands in its place from the start, and
  // there is nothing to press.
  const [showAddress, setShowAddress] = useState(false);
  return (
    <LabelledText
      title={translate('transaction_review.recipient')}
      value={
        recipientName ? (
          <>
            <span {...pressable(() => setShowAddress(!showAddress))} id="recipient-name">
              {recipientName}
            </span>
            {showAddress && <Below id="recipient-address">{address}</Below>}
          </>
        ) : (
          <span id="recipient-name">{address}</span>
        )
      }
    />
  );
}
