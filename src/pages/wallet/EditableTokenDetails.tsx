/*
 * A form for the name, symbol and decimals of a token, with its address and total supply shown as
 * fixed facts. What is typed stays in local state as text, and mistakes are worked out from it at
 * each render once the user has begun. Only the check icon turns the text into an asset and sends
 * it to the store; closing the page drops it.
 */
import { useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { Link } from '~/components/atoms/Link';
import { Picture } from '~/components/atoms/Picture';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { TextField } from '~/components/molecules/TextField';
import { styled } from '~/components/styled';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { toPretty } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import { getTokenLink } from '~/lib/coins';
import { getAsset, type MaybeAsset } from '~/store/assets/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { save } from '~/store/ui/editableTokenDetails/actions';
import { translate } from '~/translations';
import { AssetFact, AssetRow } from './AssetFact';
import { describe, findMistakes, type TokenDescription } from './tokenDescription';

const Fields = styled(Flex)`
  gap: 16px;
`;

type EditableTokenDetailsProps = {
  /**
   * May lack any of the details read below, hence the fallbacks; isAsset tells whether it can be
   * saved at all.
   */
  readonly token: MaybeAsset;
  readonly address: string;
  readonly onClose: () => void;
  readonly onSave: (token: Asset) => void;
};

/** Where the user says what a token is that nobody vouches for. */
export const EditableTokenDetails = connect(
  (state: RootState, { blockchain, address }: PageProps<'EDITABLE_TOKENS_DETAILS'>) => ({
    token: getAsset(blockchain, address)(state),
    address,
  }),
  (dispatch) => ({
    onClose: () => void dispatch(popPage()),
    onSave: (token: Asset) => void dispatch(save(token)),
  }),
)(({ token, address, onClose, onSave }: EditableTokenDetailsProps) => {
  // Filled from the token once, when the page opens, so later changes in the store do not
  // overwrite what is being typed. Decimals are kept as text: 18 becomes "18", 0 becomes "0"
  // because ?? replaces only null and undefined, and a missing number becomes "".
  const [description, setDescription] = useState<TokenDescription>(() => ({
    name: token.name ?? '',
    symbol: token.symbol ?? '',
    decimals: String(token.decimals ?? ''),
  }));
  // Until the user has done something, nothing is held against an empty field.
  const [isChecked, setIsChecked] = useState(false);
  // Derived at each render and not stored, so the messages cannot fall behind the fields.
  const mistakes = isChecked ? findMistakes(description) : undefined;
  const check = () => setIsChecked(true);
  // Takes only the fields that change and keeps the rest: { name: 'A' } leaves symbol and decimals
  // alone. Any change also starts the checking, for all fields at once.
  const change = (changes: Partial<TokenDescription>) => {
    setDescription({ ...description, ...changes });
    check();
  };
  // A number field reports "" both when it is empty and when its text is no number; badInput tells
  // these apart. After "1e" the decimals become undefined, after clearing the field "", and after
  // "6" they are "6".
  const changeDecimals = ({ value, validity }: HTMLInputElement) =>
    change({ decimals: validity.badInput ? undefined : value });
  // Checks first, so that a press on an untouched form brings up its mistakes. Something is saved
  // only if the token is an asset and describe returns a result; otherwise the page just stays as
  // it is.
  const confirm = () => {
    check();
    const described = token.isAsset && describe(token, description);
    if (described) onSave(described);
  };

  return (
    <ClassicPageTemplate
      data-hook="editable-token-detail-page"
      appBar={
        <AppBar
          variant="secondary"
          leftIcons={[{ icon: 'close', onClick: onClose }]}
          rightIcons={[{ icon: 'check', onClick: confirm }]}
          title={`${token.name ?? ''} ${translate('token_details.details', { asset: '' })}`}
        />
      }
    >
      <Fields>
        {token.img && (
          <AssetRow>
            <Picture src={token.img} width={32} height={32} />
          </AssetRow>
        )}
        <AssetFact label={translate('token_details.address')}>
          <Link href={getTokenLink(address)}>{address}</Link>
        </AssetFact>
        <TextField
          label={translate('token_details.name')}
          value={description.name}
          error={mistakes?.name}
          onChange={({ target }) => change({ name: target.value })}
          onBlur={check}
        />
        <TextField
          label={translate('token_details.symbol')}
          value={description.symbol}
          error={mistakes?.symbol}
          onChange={({ target }) => change({ symbol: target.value })}
          onBlur={check}
          data-hook="symbol-input"
        />
        <TextField
          type="number"
          label={translate('token_details.decimals')}
          value={description.decimals}
          error={mistakes?.hasWrongDecimals ? translate('validators.must_be_valid_number') : undefined}
          showError={false}
          // From nothing to what is no number the value stays "", which is no change to React.
          onInput={({ target }) => changeDecimals(target as HTMLInputElement)}
        />
        <AssetFact label={translate('token_details.total_supply')}>
          {toPretty(token.totalSupply ?? 0, token.decimals)}
        </AssetFact>
      </Fields>
    </ClassicPageTemplate>
  );
});
