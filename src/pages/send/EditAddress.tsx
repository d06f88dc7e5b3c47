/*
 * Lets an address be edited and returns it through the onProceed callback of the route. The text
 * lives in local state until the user proceeds; going back pops the page without calling
 * onProceed. Validity is derived at each render for the given blockchain, and decides both on the
 * error and on the button.
 */
import { type ChangeEvent, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { LongTextField } from '~/components/molecules/LongTextField';
import { rewriteInput } from '~/components/rewriteInput';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';
import { isValidAddress } from '~/wallet/address';

type EditAddressProps = Pick<PageProps<'EDIT_ADDRESS'>, 'blockchain' | 'initialAddress' | 'label'> & {
  readonly onProceedClick: (address: string) => void;
  readonly onDismiss: () => void;
};

/** Lets the user correct an address, and hands it back once it can be paid. An empty one empties the field. */
export const EditAddress = connect(null, (dispatch, { onProceed }: PageProps<'EDIT_ADDRESS'>) => ({
  // The address is handed over before the page goes; if onProceed throws, the page stays.
  onProceedClick(address: string) {
    onProceed(address);
    dispatch(popPage());
  },
  onDismiss: () => void dispatch(popPage()),
}))(({ blockchain, initialAddress, label, onProceedClick, onDismiss }: EditAddressProps) => {
  // Read at the first render only; later changes of the prop leave the typed text alone.
  const [address, setAddress] = useState(initialAddress);
  // Holds from the first render, so a faulty initial address shows its error before any edit.
  const isWrong = address !== '' && !isValidAddress(blockchain, address);
  // Blanks within the address are kept: "ab", line break, "c d " becomes "abc d", which is then
  // judged as it is.
  const change = ({ target }: ChangeEvent<HTMLTextAreaElement>) => {
    // Some programs break an address into lines.
    rewriteInput(target, (text) => text.replace(/[\r\n]/g, '').trim());
    setAddress(target.value);
  };
  return (
    <FlexTemplate
      appBar={
        <AppBar
          leftIcons={[{ icon: 'chevron_left', onClick: onDismiss }]}
          title={translate('edit_address.title')}
        />
      }
      callToAction={
        <Button block disabled={isWrong} onClick={() => onProceedClick(address)} data-hook="proceed-button">
          {translate('shared.proceed')}
        </Button>
      }
    >
      <LongTextField
        ma={16}
        label={label ?? translate('edit_address.recipient_address')}
        value={address}
        error={isWrong ? translate('edit_address.error') : ''}
        onChange={change}
        data-hook="recipient-address-input"
      />
    </FlexTemplate>
  );
});
