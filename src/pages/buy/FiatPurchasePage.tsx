/*
 * Lays out the purchase form, while useFiatPurchaseState holds its state and decisions. A key
 * press goes to handleInputChange, and the amount comes back through activeAmount to both the
 * keypad and the switcher. Submitting takes two steps: the button only shows the unlock sheet, and
 * handleSubmit runs from that sheet's onUnlock.
 */
import { Button } from '~/components/atoms/Button';
import { useFormNotice } from '~/components/hooks/useFormNotice';
import { AmountSwitcher } from '~/components/molecules/AmountSwitcher';
import { AppBar } from '~/components/molecules/AppBar';
import { ChipOptions } from '~/components/molecules/ChipOptions';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { KeypadTemplate } from '~/components/templates/KeypadTemplate';
import { translate } from '~/translations';
import { type FiatPurchaseInputs, useFiatPurchaseState } from './useFiatPurchaseState';

/** Where the user buys an asset by card. */
export function FiatPurchasePage(inputs: FiatPurchaseInputs) {
  const purchase = useFiatPurchaseState(inputs);
  // The keypad edits whichever amount is active, so after a toggle its value and the symbol beside
  // it change together.
  const { pretty, asset } = purchase.activeAmount;
  // Built from the amount as shown, symbol included. It is called only from a click on the
  // disabled button, with the obstacle that the state reports.
  const notify = useFormNotice(`${pretty} ${asset.symbol}`);
  // The sheet is mounted all the time and shown by a flag, so hideUnlock has to reset that flag
  // when it closes.
  return (
    <KeypadTemplate
      data-hook="fiat-purchase-page"
      appBar={
        <AppBar
          title={translate('fiat_purchase_page.title', { symbol: inputs.cryptoAsset.symbol })}
          leftIcons={[{ icon: 'chevron_left', onClick: inputs.onGoBackClick }]}
        />
      }
      keypad={{
        value: pretty,
        onChange: purchase.handleInputChange,
        'data-hook': 'fiat-purchase-page-keyboard',
      }}
      callToAction={
        <Button
          block
          disabled={purchase.isSubmitDisabled}
          onClick={purchase.showUnlock}
          onDisabledClick={() => notify(purchase.obstacle)}
          data-hook="fiat-purchase-page-submit-btn"
        >
          {purchase.submitLabel}
        </Button>
      }
    >
      <AmountSwitcher
        active={purchase.activeAmount}
        resting={purchase.restingAmount}
        onToggleClick={purchase.toggleCurrencies}
        data-hook="fiat-purchase-page-amounts"
      >
        <ChipOptions items={purchase.fiatOptions} data-hook="fiat-purchase-page-chips" />
      </AmountSwitcher>
      <UnlockSheetContainer
        title={translate('fiat_purchase_page.confirm_order')}
        actionText={translate('fiat_purchase_page.confirm_order_text')}
        buttonText={translate('fiat_purchase_page.confirm_order')}
        show={purchase.isUnlockShown}
        onClose={purchase.hideUnlock}
        onUnlock={purchase.handleSubmit}
        data-hook="fiat-purchase-unlock-sheet"
      />
    </KeypadTemplate>
  );
}
