import { type ComponentProps, useState } from 'react';
import { AddressField } from '~/components/molecules/AddressField';
import { AmountField } from '~/components/molecules/AmountField';
import { NumericField } from '~/components/molecules/NumericField';
import { TextField } from '~/components/molecules/TextField';
import { BoundPasswordField, PasswordField } from '~/components/organisms/PasswordField';
import { Exhibit } from './exhibits';

const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

/** The caller of a field holds its text. */
function Text({ value: initial = '', ...others }: ComponentProps<typeof TextField>) {
  const [value, setValue] = useState(initial);
  return <TextField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Amount({ value: initial = '', ...others }: ComponentProps<typeof AmountField>) {
  const [value, setValue] = useState(initial);
  return <AmountField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Password({ value: initial = '', ...others }: ComponentProps<typeof PasswordField>) {
  const [value, setValue] = useState(initial);
  return <PasswordField {...others} value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Numeric() {
  const [value, setValue] = useState('0007.5');
  return <NumericField label="Gas price" value={value} onChange={({ target }) => setValue(target.value)} />;
}

function Address() {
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
      <BoundPasswordField
        label="Enter old password"
        input={{ value: 'horse' }}
        meta={{ error: 'Too short' }}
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
    <Exhibit name="AddressField">
      <Address />
      <AddressField label="Recipient" value={ADDRESS} hasErrors error="This is no address of Bitcoin" />
      <AddressField value="Without a label" />
    </Exhibit>
  </>
);
