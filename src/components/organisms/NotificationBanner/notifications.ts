import { translate } from '~/translations';
import type { BannerProps } from '../../molecules/Banner';

type Notification = Pick<BannerProps, 'title' | 'content' | 'icon' | 'iconSize' | 'iconProps'>;

/** What the user is told about the blockchains. A connection problem is the reason why others are not up to date. */
export function formatNotifications(
  blockchainsWithErrors: readonly string[],
  isSynching: boolean,
): readonly Notification[] {
  if (blockchainsWithErrors.length > 0)
    return [
      {
        title: translate('banners.connection_issues'),
        content: translate('connection_problems.message', {
          blockchains: formatBlockchainsWithErrors(blockchainsWithErrors),
        }),
        icon: 'priority_high',
      },
    ];
  if (!isSynching) return [];
  return [
    {
      title: translate('banners.sync_blockchain.title'),
      content: translate('banners.sync_blockchain.content'),
      icon: 'cached',
      iconSize: 'big',
      iconProps: { rotating: true },
    },
  ];
}

/** "bitcoin, ethereum and litecoin blockchains", in every language. */
export const formatBlockchainsWithErrors = (names: readonly string[]): string =>
  names.length === 1
    ? `${names[0]} blockchain`
    : `${names.slice(0, -1).join(', ')} and ${names.at(-1)} blockchains`;
