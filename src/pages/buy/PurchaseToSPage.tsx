import { type ComponentProps, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { Terms } from '~/components/organisms/Terms';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { popPage, replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { getAssetBuySetting } from '~/store/remoteConfig/selectors';
import { translate } from '~/translations';

/** In pixels: the bar above the terms and the button below them. */
const BARS_HEIGHT = 128;

type PurchaseToSPageProps = {
  /** Where the terms are. */
  readonly url?: string;
  readonly goBack: () => void;
  readonly goNext: () => void;
};

/** The terms of a purchase. Nobody accepts them unseen. */
export function PurchaseToSPage({ url = '', goBack, goNext }: PurchaseToSPageProps) {
  const [loaded, setLoaded] = useState(false);
  return (
    <FlexTemplate
      data-hook="purchase-tos-page"
      appBar={
        <AppBar
          title={translate('buy_asset.tos_page.title')}
          leftIcons={[{ icon: 'chevron_left', onClick: goBack }]}
        />
      }
      callToAction={
        <Button block disabled={!loaded} onClick={goNext} data-hook="accept-tos-button">
          {translate('buy_asset.tos_page.cta')}
        </Button>
      }
    >
      <Terms url={url} verticalMargin={BARS_HEIGHT} onLoad={() => setLoaded(true)} />
    </FlexTemplate>
  );
}

export const PurchaseToSPageContainer = connect(
  (state: RootState, { id }: PageProps<'PURCHASE_TOS'>) => ({ url: getAssetBuySetting(id)(state).tos }),
  (dispatch, { nextPage }) => ({
    goBack: () => void dispatch(popPage()),
    goNext: () => void dispatch(replacePage(nextPage)),
  }),
)((props: ComponentProps<typeof PurchaseToSPage>) => (
  // A link may open the page for other terms while it shows some.
  <PurchaseToSPage key={props.url} {...props} />
));
