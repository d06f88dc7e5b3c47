/*
 * Draws the swap page from the one state object that useTokenSwapPageState gives for the page's
 * inputs. While there is no such object, an empty state stands under the app bar. Otherwise the
 * keypad edits whichever amount has the focus, the Swapper shows both sides, and the button leads
 * to an unlock sheet, whose unlocking calls the submit handler. The outer component only sets the
 * key, so that other assets or another side start a fresh state.
 */
import { Button } from '~/components/atoms/Button';
import { useFormNotice } from '~/components/hooks/useFormNotice';
import { AppBar } from '~/components/molecules/AppBar';
import { EmptyState } from '~/components/molecules/EmptyState';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { Swapper } from '~/components/organisms/Swapper';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { KeypadTemplate } from '~/components/templates/KeypadTemplate';
import { translate } from '~/translations';
import { type TokenSwapPageInputs, useTokenSwapPageState } from './useTokenSwapPageState';

type TokenSwapPageProps = TokenSwapPageInputs & {
  /**
   * Chooses the title and nothing else. It is split off before the rest of the props go to the
   * state hook.
   */
  readonly isFromDefi: boolean;
};

/** Where the user gives one Ethereum asset for another. */
export const TokenSwapPage = (props: TokenSwapPageProps) => (
  // A link may open the page for other assets while it shows some.
  <TokenSwap
    key={[props.defaultBaseAssetId, props.defaultQuoteAssetId, props.isBuyingAsset].join()}
    {...props}
  />
);

function TokenSwap({ isFromDefi, ...inputs }: TokenSwapPageProps) {
  const swap = useTokenSwapPageState(inputs);
  // The keypad edits this text, so it has to be that of the focused side: tied to the other one, a
  // key press would start from the wrong amount. It is undefined as long as there is no swap.
  const typed = swap?.isSendValueFocused ? swap.formattedSendValue : swap?.formattedReceiveValue;
  // The string changes with the typed text and with the obstacle: "1.5" without an obstacle gives
  // "1.5,". The hook has to run before the early return below, since React needs the same hooks in
  // the same order on each render.
  const notify = useFormNotice([typed, swap?.obstacle].join());
  // Made ahead of the early return, because both layouts carry it and the user must be able to
  // close the page even without a pair.
  const appBar = (
    <AppBar
      rightIcons={[{ icon: 'close', onClick: inputs.onGoBackClick }]}
      title={translate(isFromDefi ? 'defi_exchange.title' : 'token_swap_page.title')}
    />
  );
  // Until its pair is there.
  if (!swap)
    return (
      <FlexTemplate data-hook="token-swap-page" appBar={appBar}>
        <EmptyState title={translate('token_swap_page.not_offered')} />
      </FlexTemplate>
    );

  // From here on the swap is there, but its preview may not be: the sheet below is rendered even
  // while hidden, so its rows read the preview with "?.".
  const { formattedSendValue, formattedReceiveValue, isSendValueFocused, preview } = swap;
  return (
    <KeypadTemplate
      data-hook="token-swap-page"
      appBar={appBar}
      keypad={{
        value: typed,
        onChange: swap.handleActiveValueChange,
        'data-hook': 'token-swap-page-keyboard',
      }}
      callToAction={
        <Button
          block
          disabled={swap.isSubmitDisabled}
          onClick={swap.handlePreviewClick}
          onDisabledClick={() => notify(swap.obstacle)}
          data-hook="token-swap-page-submit-btn"
        >
          {translate('token_swap_page.review')}
        </Button>
      }
    >
      <Swapper
        sendBalance={swap.sendBalance}
        receiveBalance={swap.receiveBalance}
        sendValue={formattedSendValue}
        receiveValue={formattedReceiveValue}
        isSendValueFocused={isSendValueFocused}
        handleSendAssetClick={swap.handleSendAssetClick}
        handleReceiveAssetClick={swap.handleReceiveAssetClick}
        handleSendBalanceClick={swap.handleSendBalanceClick}
        handleReceiveBalanceClick={swap.handleReceiveBalanceClick}
        handleSendValueFocus={swap.handleSendValueFocus}
        handleReceiveValueFocus={swap.handleReceiveValueFocus}
        handleSwitchSide={swap.handleSwitchSide}
        assetsSelectorOptions={swap.assetsSelectorOptions}
        handleAssetsSelectorClose={swap.handleAssetsSelectorClose}
        showSwitch
        price={swap.price}
        poweredText={swap.poweredText}
        poweredIcon={swap.poweredIcon}
      />
      <UnlockSheetContainer
        title={translate('token_swap_page.review')}
        buttonText={translate('token_swap_page.confirm')}
        show={swap.isPreviewVisible}
        onClose={swap.handlePreviewClose}
        onUnlock={swap.handleSubmit}
        data-hook="token-swap-page-unlock-sheet"
      >
        <LabelledText title={translate('shared.send')} value={preview?.previewSendText} />
        <LabelledText title={translate('token_swap_page.exchange_rate')} value={preview?.previewRateText} />
        <LabelledText title={translate('shared.receive')} value={preview?.previewReceiveText} />
        <LabelledText title={translate('shared.blockchain_fees')} value={preview?.previewFeesText} />
        <IconCaption>{preview?.previewNoticeText}</IconCaption>
      </UnlockSheetContainer>
    </KeypadTemplate>
  );
}
