/*
 * A page with one address field for adding an Ethereum token. Unlike a form with local state, it
 * keeps the address and its errors in the store: each change is dispatched, and the field shows
 * what comes back through the selectors. Saving and validating therefore pass no address along. It
 * also means that the state outlives the page and has to be cleared on the way out.
 */
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { AddressInputContainer } from '~/components/organisms/AddressInput/AddressInputContainer';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { ETHEREUM } from '~/lib/asset';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { change, cleanup, save, validate } from '~/store/ui/forceEnrollToken/actions';
import { addressFieldErrors, addressFieldValue } from '~/store/ui/forceEnrollToken/selectors';
import { translate } from '~/translations';

type ForceEnrollTokenProps = {
  readonly address?: string;
  readonly errors?: readonly string[];
  readonly onBack: () => void;
  readonly onSave: () => void;
  readonly onChange: (address: string) => void;
  readonly onValidate: () => void;
};

/** Where the user adds a token by the address of its contract. */
export const ForceEnrollToken = connect(
  (state: RootState) => ({ address: addressFieldValue(state), errors: addressFieldErrors(state) }),
  (dispatch) => ({
    // Clears the form before leaving; without that, the old address and its errors would still be
    // there when the page is next opened.
    onBack() {
      dispatch(cleanup());
      dispatch(popPage());
    },
    onSave: () => void dispatch(save()),
    onChange: (address: string) => void dispatch(change(address)),
    onValidate: () => void dispatch(validate()),
  }),
)(({ address, errors, onBack, onSave, onChange, onValidate }: ForceEnrollTokenProps) => {
  // Serves both as the placeholder of the field and as the title of its sheet.
  const label = translate('force_enroll_token.input_address_placeholder');
  return (
    <ClassicPageTemplate
      appBar={
        <AppBar
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
          rightIcons={[{ icon: 'check', onClick: onSave }]}
          title={translate('force_enroll_token.title')}
        />
      }
    >
      <AddressInputContainer
        blockchain={ETHEREUM}
        placeholder={label}
        sheetTitle={label}
        address={address}
        errors={errors}
        onValueChange={onChange}
        onValidate={onValidate}
      />
    </ClassicPageTemplate>
  );
});
