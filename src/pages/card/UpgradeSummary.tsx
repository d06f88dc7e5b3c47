import { Body } from '~/components/atoms/Body';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { getFromColors } from '~/components/mixins';
import { List } from '~/components/molecules/List';
import { Sheet } from '~/components/molecules/Sheet';
import { styled } from '~/components/styled';
import type { ColorKey } from '~/components/theme/colors';
import { corners } from '~/components/theme/corners';
import type { MissingUpgrade } from '~/store/cards/actions';
import { translate } from '~/translations';

const LOOKS = {
  stake: { icon: 'lock', color: 'primary', fillColor: 'primary100' },
  burn: { icon: 'burn', color: 'blue', fillColor: 'blue100' },
} as const;

const Recap = styled(Flex)<{ readonly fillColor: ColorKey }>`
  gap: 8px;
  margin: 0 8px 8px;
  padding: 16px;
  border-radius: ${corners.card};
  background-color: ${getFromColors('fillColor')};
  overflow-wrap: anywhere;
`;

const Amount = styled(Flex)`
  gap: 8px;
  min-width: 0;
`;

export type Upgrade = MissingUpgrade & {
  /** When the stake is free again. */
  readonly humanStakeDuration: string | null;
};
type UpgradeSummaryProps = {
  readonly show: boolean;
  readonly title: string;
  /** Nothing can be spent for a level that is not offered. */
  readonly upgrade: Upgrade | undefined;
  readonly onClose: () => void;
  readonly onSwap: () => void;
  readonly onSpend: (upgrade: Upgrade) => void;
};

/** What a level still takes, and where the QIR for it come from. */
export function UpgradeSummary({ show, title, upgrade, onClose, onSwap, onSpend }: UpgradeSummaryProps) {
  const { color } = LOOKS[upgrade?.activationType ?? 'burn'];
  return (
    <Sheet show={show} title={title} onClose={onClose} data-hook="card-summary">
      {upgrade && <UpgradeRecap {...upgrade} />}
      <List
        items={[
          {
            title: translate('card.swap_qir.cta'),
            leadingIcon: 'cached',
            leadingColor: color,
            onClick: onSwap,
            'data-hook': 'swap_qir',
          },
          ...(upgrade
            ? [
                {
                  title: translate(`card.activation.${upgrade.activationType}_action`),
                  leadingIcon: 'wallet' as const,
                  leadingColor: color,
                  onClick: () => onSpend(upgrade),
                  'data-hook': 'text',
                },
              ]
            : []),
        ]}
      />
    </Sheet>
  );
}

/** How much QIR a level takes, and for how long. */
export function UpgradeRecap({
  activationType,
  requiredAmount,
  humanStakeDuration,
}: Pick<Upgrade, 'activationType' | 'requiredAmount' | 'humanStakeDuration'>) {
  const { icon, color, fillColor } = LOOKS[activationType];
  return (
    <Recap fillColor={fillColor}>
      <Body level={2} mt="0" mb="0">
        {translate(`card.activation.${activationType}`, { formattedDate: humanStakeDuration ?? undefined })}
      </Body>
      <Amount direction="row" alignItems="center">
        <Icon icon={icon} color={color} />
        <Body color="ink" fontWeight="weightBold" mt="0" mb="0">
          {`${requiredAmount} QIR`}
        </Body>
      </Amount>
    </Recap>
  );
}
