import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { AppBar } from '~/components/molecules/AppBar';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { Swapper } from '~/components/organisms/Swapper';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { KeypadTemplate } from '~/components/templates/KeypadTemplate';
import { DEFAULT_VALUE } from '~/lib/shownAmounts';
import { translate } from '~/translations';
import { type Sale, toValues } from './sale';

type OfferingTransactionPageProps = {
  readonly sale: Sale;
  readonly goBack: () => void;
  /** Takes the amount to give, in whole units. When all is ready, the review opens. */
  readonly prepareTransaction: (sendValue: string) => void;
  readonly isPreviewOpen: boolean;
  readonly closePreview: () => void;
  readonly sendTransaction: (password: string) => void;
};

const NOTHING = { sendValue: DEFAULT_VALUE, receiveValue: DEFAULT_VALUE };

/** Where the user buys the token of a sale, at its price. */
export function OfferingTransactionPage({
  sale,
  goBack,
  prepareTransaction,
  isPreviewOpen,
  closePreview,
  sendTransaction,
}: OfferingTransactionPageProps) {
  const { sendBalance, receiveBalance, rate } = sale;
  const [values, setValues] = useState(NOTHING);
  const { sendValue, receiveValue } = values;
  /** The review shows what is sent, whatever is typed meanwhile. */
  const [reviewed, setReviewed] = useState(values);
  const review = () => {
    setReviewed(values);
    prepareTransaction(sendValue);
  };
  const updateValues = (typed: string) => setValues(toValues(typed, sale));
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
        <Button block onClick={review} data-hook="review-button">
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
        <LabelledText title={translate('offerings.exchange_rate')} value={rate} />
        <LabelledText
          title={translate('shared.receive')}
          value={`${reviewed.receiveValue} ${receiveBalance.asset.symbol}`}
        />
        <IconCaption>{translate('offerings.fees_warning')}</IconCaption>
      </UnlockSheetContainer>
    </KeypadTemplate>
  );
}
