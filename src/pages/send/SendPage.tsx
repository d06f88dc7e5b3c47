/*
 * Renders the form for a payment and the sheet with its advanced settings. Field values, errors
 * and limits come in as props and each edit goes out through a handler; the page itself keeps only
 * the settings from before the sheet was opened. Two hooks add timing: useCalculation asks for the
 * available amount half a second after a new recipient or a confirmed change of settings, and
 * useRecipientReminder reacts when the amount gets the focus without a usable recipient.
 * Proceeding needs an address, an amount and readyToSend together.
 */
import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { AppBar } from '~/components/molecules/AppBar';
import { AddressInputContainer } from '~/components/organisms/AddressInput/AddressInputContainer';
import { AmountInput } from '~/components/organisms/AmountInput';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import type { Amount } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';
import { MAX_GAS, MIN_GAS } from '~/wallet/sendForm';
import { SendDetails, type Settings } from './SendDetails';

const Form = styled(Flex)`
  gap: 16px;
  padding: 16px;
  /* Where the keyboard leaves little room, what is wrong with the amount comes into view with it. */
  & input {
    scroll-margin-bottom: 40px;
  }
`;

type Errors = readonly string[] | undefined;
/**
 * What the page passes on to SendDetails untouched. SendPage gathers these as the rest of its
 * props, so a handler added here reaches the sheet without being named again. onValidate serves
 * the page's own fields as well.
 */
type Changes = Pick<
  ComponentProps<typeof SendDetails>,
  | 'onPriorityChange'
  | 'onGasPriceChange'
  | 'onGasLimitChange'
  | 'onDataChange'
  | 'onPasteClick'
  | 'onValidate'
>;

type SendPageProps = Changes & {
  readonly asset: Asset;
  /** The most that can be sent, as far as it is known. */
  readonly available: Amount;
  readonly address?: string;
  readonly addressErrors: Errors;
  readonly amount?: BigNumber;
  readonly amountErrors: Errors;
  readonly settings: Settings;
  readonly gasPriceErrors: Errors;
  readonly dataErrors: Errors;
  readonly readyToSend: boolean;
  readonly onClose: () => void;
  readonly onAddressChange: (address: string) => void;
  /**
   * The address field reports through this too, not only the amount field.
   */
  readonly onAmountChange: (amount: BigNumber | undefined, isValid?: boolean) => void;
  readonly onEntireAmountClick: () => void;
  readonly onProceed: () => void;
  /** Has the available amount worked out for the recipient and the settings. */
  readonly onCalculate: () => void;
  readonly onLoaderChange: (isVisible: boolean) => void;
  /** Takes back what has been changed since these were the settings. */
  readonly onSettingsCancel: (settings: Settings) => void;
};

/** Who is to receive how much. */
export function SendPage({
  asset,
  available,
  address,
  addressErrors,
  amount,
  amountErrors,
  settings,
  gasPriceErrors,
  dataErrors,
  readyToSend,
  onClose,
  onAddressChange,
  onAmountChange,
  onEntireAmountClick,
  onProceed,
  onCalculate,
  onLoaderChange,
  onSettingsCancel,
  ...changes
}: SendPageProps) {
  // Two things in one: a defined value opens the sheet, and the value is what cancelling goes back
  // to. It is taken at the click on the tune icon, before any change can be made in the sheet.
  const [formerSettings, setFormerSettings] = useState<Settings>();
  const calculate = useCalculation(address, onCalculate, onLoaderChange);
  // False for a missing or empty address, and for any errors array, even an empty one. It dims the
  // amount to 0.3 but does not disable it; the reminder below deals with a focus there.
  const isEditAmountPossible = Boolean(address) && !addressErrors;
  const { recipient, onFocusChange } = useRecipientReminder(isEditAmountPossible, changes.onValidate);

  const closeSettings = () => setFormerSettings(undefined);
  return (
    <FlexTemplate
      className="new-transaction"
      appBar={
        <AppBar
          variant="secondary"
          title={translate('send.title')}
          subtitle={translate('send.from_personal_wallet')}
          leftIcons={[{ icon: 'tune', onClick: () => setFormerSettings(settings) }]}
          rightIcons={[{ icon: 'close', onClick: onClose }]}
        />
      }
      callToAction={
        <Button
          block
          disabled={!address || !amount || !readyToSend}
          onClick={onProceed}
          data-hook="proceed-button"
        >
          {translate('shared.proceed')}
        </Button>
      }
    >
      <Form ref={useFormInView<HTMLDivElement>()}>
        <div ref={recipient}>
          <AddressInputContainer
            placeholder={translate('send.select_recipient')}
            address={address}
            errors={addressErrors}
            blockchain={asset.blockchain}
            contactsEnabled
            onValueChange={onAddressChange}
            onAmountChange={onAmountChange}
            onValidate={changes.onValidate}
          />
        </div>
        <div style={{ opacity: isEditAmountPossible ? 1 : 0.3 }}>
          <AmountInput
            amount={amount}
            errors={amountErrors}
            assetSymbol={asset.symbol}
            decimals={asset.decimals}
            onValueChange={onAmountChange}
            onValidate={changes.onValidate}
            onFocusChange={onFocusChange}
          />
        </div>
        {address && (
          <Button block variant="transparent" onClick={onEntireAmountClick}>
            {available.pretty} {translate('send.available', { symbol: asset.symbol?.trim() })}
          </Button>
        )}
      </Form>
      <SendDetails
        {...settings}
        {...changes}
        show={formerSettings !== undefined}
        blockchain={asset.blockchain}
        minGas={MIN_GAS}
        maxGas={MAX_GAS}
        showDataField={!asset.isToken}
        gasPriceErrors={gasPriceErrors}
        dataErrors={dataErrors}
        onCancel={() => {
          // The changes have counted since they were made, so closing alone would leave them in
          // force. The snapshot goes back to the parent first.
          if (formerSettings) onSettingsCancel(formerSettings);
          closeSettings();
        }}
        onConfirm={() => {
          // The settings are in force already; only the available amount has to follow them.
          // Closing then drops the snapshot, so they can no longer be taken back.
          calculate();
          closeSettings();
        }}
      />
    </FlexTemplate>
  );
}

/** In milliseconds: for so long the loader tells that the available amount is about to change. */
const CALCULATION_DELAY = 500;

/** Has the available amount worked out for each new recipient, when the form comes back, and on demand. */
function useCalculation(
  address: string | undefined,
  onCalculate: () => void,
  onLoaderChange: (isVisible: boolean) => void,
): () => void {
  // A count and not a flag: 0, 1, 2 are each a new value, so the effect runs again even for a
  // second demand with the same address.
  const [demands, setDemands] = useState(0);
  // Effect events call the callbacks of the latest render without being dependencies. As
  // dependencies, callbacks that are new at each render would restart the delay each time.
  const calculate = useEffectEvent(onCalculate);
  const changeLoader = useEffectEvent(onLoaderChange);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each demand starts it anew.
  useEffect(() => {
    // With nobody to pay there is nothing to work out, and the loader stays as it is.
    if (!address) return;
    changeLoader(true);
    let timer: ReturnType<typeof setTimeout> | undefined = setTimeout(() => {
      // Marks the delay as over, so that the cleanup leaves the loader alone.
      timer = undefined;
      calculate();
      // The loader covers the delay, not the calculation: nothing is awaited here.
      changeLoader(false);
    }, CALCULATION_DELAY);
    // Runs before the next start and when the page goes. If the address changes after 200 ms, the
    // pending calculation is dropped, the loader is hidden and shown again, and a full 500 ms
    // begins. Without hiding it here, leaving the page midway would keep the loader on.
    return () => {
      if (!timer) return;
      clearTimeout(timer);
      changeLoader(false);
    };
  }, [address, demands]);
  // The updater form counts each call, even several before one render.
  return () => setDemands((count) => count + 1);
}

/**
 * In milliseconds. A focus that leaves the amount sooner causes no reminder.
 */
const REMINDER_DELAY = 200;
/**
 * Four frames spread evenly over the 300 ms, so one every 100 ms. The last is 5px off; after it
 * the element is back at its own place, since the animation does not persist.
 */
const SHAKE = ['-10px', '10px', '-10px', '5px'].map((x) => ({ transform: `translate3d(${x}, 0, 0)` }));

/** Who wants to enter an amount for nobody is led back to the recipient. */
function useRecipientReminder(isEditAmountPossible: boolean, onValidate: () => void) {
  const recipient = useRef<HTMLDivElement>(null);
  const [isAmountFocused, onFocusChange] = useState(false);
  // Looks at the recipient when the delay ends, not when the focus came. An address that becomes
  // valid in between stops the reminder.
  const remind = useEffectEvent(() => {
    if (isEditAmountPossible) return;
    recipient.current?.animate(SHAKE, { duration: 300 });
    onValidate();
  });
  // Depends on the focus alone: one reminder for each time the amount gets it, however often the
  // address changes meanwhile.
  useEffect(() => {
    if (!isAmountFocused) return;
    const timer = setTimeout(() => remind(), REMINDER_DELAY);
    return () => clearTimeout(timer);
  }, [isAmountFocused]);
  return { recipient, onFocusChange };
}
