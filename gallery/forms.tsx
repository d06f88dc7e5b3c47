/*
 * Puts form fields on show in a range of states: empty, prefilled, overlong, failing, disabled and
 * on a dark ground. Fields of this kind take their text from a value prop and report edits through
 * a callback, so small wrapper components hold the text in state and hand each edit straight back.
 * No wrapper shares its state with another, so two instances of the same field are edited apart.
 * Where a wrapper would add nothing, a field is rendered with fixed props and with callbacks that
 * do nothing.
 */
import { type ComponentProps, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { AddressField } from '~/components/molecules/AddressField';
import { AmountField } from '~/components/molecules/AmountField';
import { LongTextField } from '~/components/molecules/LongTextField';
import { NumericField } from '~/components/molecules/NumericField';
import { TextField } from '~/components/molecules/TextField';
import { AddressInput } from '~/components/organisms/AddressInput/AddressInput';
import { AmountInput } from '~/components/organisms/AmountInput';
import { PasswordField } from '~/components/organisms/PasswordField';
import { BigNumber } from '~/lib/bigNumber';
import { PriorityField } from '~/pages/send/PriorityField';
import { RangeField } from '~/pages/send/RangeField';
import { Exhibit } from './exhibits';

/**
 * It is one unbroken run of 42 characters, 0x and 40 hexadecimal digits, so it also shows how a
 * narrow field copes with text that has no space to wrap at.
 */
const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

/** The caller of a field holds its text. */
function Text({ value: initial = '', ...others }: ComponentProps<typeof TextField>) {
  // The value prop is only the first text. useState ignores its argument after the first render,
  // so a later change of the prop would not reach the field.
  const [value, setValue] = useState(initial);
  // The props of the exhibit are spread first, so the value and onChange set here win over any of
  // the same name among them. In the other order a passed onChange would cut the field off from
  // its state.
  return <TextField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function LongText() {
  // Joins the address to itself without the second 0x: 42 and 40 characters make a single word of
  // 82.
  const [value, setValue] = useState(`${ADDRESS}${ADDRESS.slice(2)}`);
  return <LongTextField label="Address" value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Amount({ value: initial = '', ...others }: ComponentProps<typeof AmountField>) {
  // The amount stays a string from prop to state to field. The sample 1234567890.123456789 has 19
  // digits, and a JavaScript number holds about 17 at most, so a conversion on the way would
  // change its end.
  const [value, setValue] = useState(initial);
  return <AmountField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Password({ value: initial = '', ...others }: ComponentProps<typeof PasswordField>) {
  // The two password exhibits do not know of each other. The message about passwords that differ
  // is a fixed prop and stays whatever is typed.
  const [value, setValue] = useState(initial);
  return <PasswordField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Numeric() {
  // The leading zeros and the fraction survive here because the state is text; as a number it
  // would start as 7.5.
  const [value, setValue] = useState('0007.5');
  return <NumericField label="Gas price" value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Address() {
  // Counts clicks and uses only whether the count is even: 0 shows the empty field, 1 the address,
  // 2 the empty field again.
  const [taps, setTaps] = useState(0);
  return (
    <AddressField
      label="Recipient"
      value={taps % 2 === 0 ? '' : ADDRESS}
      onClick={() => setTaps(taps + 1)}
      data-hook="address-field"
    />
  );
}

/** Its owner holds the number, and may set another one. */
function OwnedAmount() {
  // Undefined means that there is no amount, which is not the same as zero. It is the state at the
  // start and after a press on Nothing; the optional calls then yield undefined, so there is
  // neither an error nor a caption. The comparison is strict: 21,000,000 passes and anything above
  // it brings the error. The number set by All of it has nine decimals, one more than the eight
  // given to the input, and the caption shows what the owner really holds.
  const [amount, setAmount] = useState<BigNumber>();
  return (
    <>
      <AmountInput
        amount={amount}
        decimals={8}
        assetSymbol="BTC"
        errors={amount?.gt(21e6) ? ['Insufficient funds'] : undefined}
        onValueChange={setAmount}
        onValidate={ignore}
      />
      <Button variant="transparent" onClick={() => setAmount(new BigNumber('0.123456789'))}>
        All of it
      </Button>
      <Button variant="transparent" onClick={() => setAmount(undefined)}>
        Nothing
      </Button>
      <Caption data-hook="owned-amount">{amount?.toFixed()}</Caption>
    </>
  );
}

function GasLimit() {
  const [gasLimit, setGasLimit] = useState(0);
  // Zero is falsy and passes unchanged, while other limits are raised to at least 21,000: 5,000
  // becomes 21,000 and 50,000 stays. Without the test for zero the state could not return to its
  // first value.
  const change = (limit: number) => setGasLimit(limit && Math.max(limit, 21_000));
  return <RangeField maxGas={1_000_000} gasLimit={gasLimit} onGasLimitChange={change} />;
}

/**
 * Defined after the components that use it, which works because they read it when they render, and
 * by then the module has been evaluated. Code that ran while the module loads could not use it
 * above this line.
 */
const ignore = (): void => {};

/**
 * Hints and errors are fixed props here, so they stay while the text is edited; only the error of
 * OwnedAmount follows its number. Each data-hook is given to a single instance, so a lookup by it
 * finds one element within these exhibits.
 */
export const Forms = () => (
  <>
    <Exhibit name="TextField">
      <Text label="Contact name" data-hook="text-field" />
      <Text label="A label that is far too long for the line that the field has for it" />
      <Text label="Contact name" value="Ada Lovelace, Countess of the analytical engines" />
      <Text label="E-mail" assistive="So that we can answer" leadingIcon="search" />
      <Text
        label="E-mail"
        value="ada@"
        error="Invalid email address"
        leadingIcon="search"
        trailingIcon="close"
      />
      <Text label="Only coloured" error="Invalid" showError={false} />
      <Text label="Disabled" value="Cannot be changed" disabled />
    </Exhibit>
    <Exhibit name="LongTextField">
      <LongText />
    </Exhibit>
    <Exhibit name="TextField on dark" isDark>
      <Text variant="onDarkBackground" label="Password" assistive="At least 4 characters" />
      <Text variant="onDarkBackground" label="Password" value="abc" error="Wrong password" />
    </Exhibit>
    <Exhibit name="PasswordField">
      <Password label="Create a password" value="correct horse" data-hook="password-field" />
      <Password
        label="Re-type password"
        value="battery"
        error="Your password and confirmation password do not match."
      />
    </Exhibit>
    <Exhibit name="NumericField">
      <Numeric />
    </Exhibit>
    <Exhibit name="AmountField">
      <Amount label="Amount" unit="ETH" data-hook="amount-field" />
      <Amount label="Price" unit="WETH" value="1234567890.123456789" assistive="At most 1234567890.2" />
      <Amount label="Amount" unit="WETH" value="0.1" error="You have 0.05 WETH" assistive="At most 1" />
      <Amount label="Total" unit="DAI" value="12" disabled />
    </Exhibit>
    <Exhibit name="AmountInput">
      <OwnedAmount />
    </Exhibit>
    <Exhibit name="AddressInput">
      <AddressInput
        placeholder="Select recipient"
        address={ADDRESS}
        onScan={ignore}
        onPaste={ignore}
        onClear={ignore}
      />
    </Exhibit>
    <Exhibit name="PriorityField">
      <PriorityField gasPriceErrors={['Invalid Gas Price']} />
    </Exhibit>
    <Exhibit name="RangeField">
      <GasLimit />
    </Exhibit>
    <Exhibit name="AddressField">
      <Address />
      <AddressField label="Recipient" value={ADDRESS} hasErrors error="This is no address of Bitcoin" />
      <AddressField value="Without a label" />
    </Exhibit>
  </>
);
