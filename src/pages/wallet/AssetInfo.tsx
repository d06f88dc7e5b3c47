/*
 * Shows what is known of an asset as a plain list of rows, all taken from the page's own props;
 * the store is needed only to close the page. Symbol, name and decimals always appear, the picture
 * only if there is one. The contract address is kept for tokens, and so is the total supply, which
 * is also left out when it is 0.
 */
import { Flex } from '~/components/atoms/Flex';
import { Picture } from '~/components/atoms/Picture';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { styled } from '~/components/styled';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';
import { AssetFact, AssetRow } from './AssetFact';

const Identity = styled(Flex)`
  gap: 8px;
`;

/**
 * Keeps its width while a long name beside it gives way, but takes at most half of the line: in a
 * row 300 pixels wide, a very long symbol stops at 150.
 */
const Ticker = styled.span`
  flex: none;
  max-width: 50%;
  font-weight: 700;
`;

/** The plain facts about an asset, for when the maker's page about it cannot be had. */
export const AssetInfo = connect(null, (dispatch) => ({ onGoBack: () => dispatch(popPage()) }))(
  ({
    asset: { img, symbol, name, isToken, totalSupply, decimals, address },
    onGoBack,
  }: PageProps<'ASSET_INFO'> & { readonly onGoBack: () => void }) => (
    <ClassicPageTemplate
      className="asset-info"
      appBar={
        <AppBar
          title={translate('token_details.details', { asset: name })}
          titleNoWrap
          leftIcons={[{ icon: 'close', onClick: onGoBack }]}
        />
      }
    >
      <AssetRow>
        <Identity className="item item--inline" direction="row" alignItems="center">
          {img && <Picture className="item__image" src={img} width={32} height={32} />}
          <Ticker className="symbol">{symbol}</Ticker>
          <span className="name">{name}</span>
        </Identity>
      </AssetRow>
      {isToken && totalSupply !== 0 && (
        <AssetFact label={translate('token_details.total_supply')}>{totalSupply.toFixed(0)}</AssetFact>
      )}
      <AssetFact label={translate('token_details.decimals')}>{decimals}</AssetFact>
      {isToken && (
        <AssetFact label={translate('token_details.address')} kind="item--link">
          {address}
        </AssetFact>
      )}
    </ClassicPageTemplate>
  ),
);
