import { Button } from '~/components/atoms/Button';
import { AppBar } from '~/components/molecules/AppBar';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { Swapper } from '~/components/organisms/Swapper';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { KeypadTemplate } from '~/components/templates/KeypadTemplate';
import { toBigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';
import type { Sale, Values } from './sale';

/** What was prepared, as the sheet shows it. The password sends this amount and no other. */
export type SaleReview = Values & {
  readonly rate: string;
  /** It has taken the place of a better one, which the user was about to confirm. */
  readonly isWorse?: boolean;
};

type OfferingTransactionPageProps = {
  readonly sale: Sale;
  readonly goBack: () => void;
  readonly values: Values;
  /** Takes the amount to give as it was typed. */
  readonly updateValues: (typed: string) => void;
  /** When all is ready, the review opens. */
  readonly prepareTransaction: () => void;
  readonly isPreviewOpen: boolean;
  /** What is sent, whatever is typed meanwhile. */
  readonly reviewed: SaleReview;
  readonly closePreview: () => void;
  readonly sendTransaction: (password: string) => void;
};

/** Where the user buys the token of a sale, at its price. */
export function OfferingTransactionPage({
  sale,
  goBack,
  values,
  updateValues,
  prepareTransaction,
  isPreviewOpen,
  reviewed,
  closePreview,
  sendTransaction,
}: OfferingTransactionPageProps) {
  const { sendBalance, receiveBalance } = sale;
  const { sendValue, receiveValue } = values;
  return (
    <KeypadTemplate
      appBar={
        <AppBar
          title={translate('offerings.title', { token: receiveBalance.asset.name })}
          titleNoWrap
          rightIcons={[{ icon: 'close', onClick: goBack }]}
        />
      }
      keypad={{ value: sendValue, onChange: updateValues }}
      callToAction={
        <Button
          block
          disabled={toBigNumber(sendValue).isZero()}
          onClick={prepareTransaction}
          data-hook="review-button"
        >
          {translate('offerings.review')}
        </Button>
      }
    >
      <Swapper
        sendBalance={sendBalance}
        sendValue={sendValue}
        handleSendAssetClick={null}
        handleSendBalanceClick={() => updateValues(sendBalance.pretty)}
        receiveBalance={receiveBalance}
        receiveValue={receiveValue}
        handleReceiveAssetClick={null}
        hideReceiveBalance
      />
      <UnlockSheetContainer
        title={translate('offerings.review')}
        buttonText={translate('offerings.confirm')}
        show={isPreviewOpen}
        onClose={closePreview}
        onUnlock={sendTransaction}
      >
        <LabelledText
          title={translate('shared.send')}
          value={`${reviewed.sendValue} ${sendBalance.asset.symbol}`}
        />
        <LabelledText title={translate('offerings.exchange_rate')} value={reviewed.rate} />
        <LabelledText
          title={translate('shared.receive')}
          value={`${reviewed.receiveValue} ${receiveBalance.asset.symbol}`}
        />
        <IconCaption>
          {translate(`offerings.${reviewed.isWorse ? 'sale_changed' : 'fees_warning'}`)}
        </IconCaption>
      </UnlockSheetContainer>
    </KeypadTemplate>
  );
}
