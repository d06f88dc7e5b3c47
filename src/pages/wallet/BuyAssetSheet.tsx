/*
 * Lists the assets on offer in a sheet, in up to two groups, with icons for the ways each can be
 * paid. It holds no state: the assets come in as a prop, a click gives the id of the chosen one
 * back, and opening and closing are left to the parent.
 */
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { asIcon } from '~/components/atoms/Icon/Icon';
import { CircularIcon } from '~/components/molecules/CircularIcon';
import { List } from '~/components/molecules/List';
import { Sheet, type SheetProps } from '~/components/molecules/Sheet';
import { styled } from '~/components/styled';
import type { BuyableAsset } from '~/store/remoteConfig/buyableAssets';
import { translate } from '~/translations';

const GroupTitle = styled(Caption)`
  margin: 8px 16px;
`;

const Methods = styled(Flex)`
  gap: 8px;
`;

type BuyAssetSheetProps = Pick<SheetProps, 'show' | 'onClose'> & {
  readonly assets: readonly BuyableAsset[];
  readonly onAssetClick: (id: string) => void;
};

/** What can be bought: tokens that stand for money of a state first. */
export function BuyAssetSheet({ assets, onAssetClick, ...others }: BuyAssetSheetProps) {
  // Each asset falls into exactly one group and keeps its place from the given list. Empty groups
  // are dropped here, so the index in data-hook counts the groups shown: without fiat tokens, the
  // others are "asset-0".
  const groups = [
    {
      title: translate('buy_asset.buy_asset_sheet.fiat_backed'),
      members: assets.filter(({ isFiat }) => isFiat),
    },
    {
      title: translate('buy_asset.buy_asset_sheet.other_assets'),
      members: assets.filter(({ isFiat }) => !isFiat),
    },
  ].filter(({ members }) => members.length > 0);
  // A title helps only to tell two groups apart, so a single group has none. With no group at all,
  // a message takes the place of the lists.
  return (
    <Sheet title={translate('buy_asset.buy_asset_sheet.title')} data-hook="buy-asset-sheet" {...others}>
      {groups.length === 0 && <GroupTitle>{translate('buy_asset.unavailable')}</GroupTitle>}
      {groups.map(({ title, members }, index) => (
        <div key={title}>
          {groups.length > 1 && <GroupTitle>{title}</GroupTitle>}
          <List
            data-hook={`asset-${index}`}
            items={members.map(({ id, name, img, card, wire }) => ({
              title: name,
              // Without a picture, the names still stand in one line.
              leadingIcon: asIcon(img || 'data:'),
              trailingNode: (
                <Methods direction="row">
                  {card && <CircularIcon icon="credit_card" color="secondary600" size="sizeIconSmall" />}
                  {wire && <CircularIcon icon="account_balance" color="secondary600" size="sizeIconSmall" />}
                </Methods>
              ),
              // Only reports the choice; the sheet does not close itself.
              onClick: () => onAssetClick(id),
            }))}
          />
        </div>
      ))}
    </Sheet>
  );
}
