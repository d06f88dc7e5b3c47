import { memo } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { ActionButton } from '~/components/molecules/ActionButton';
import { CARD_MARGIN } from '~/components/molecules/HoldingRow';
import { styled } from '~/components/styled';
import type { Blockchain } from '~/lib/asset';
import { removeDust } from '~/store/personalBalances/dust';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { translate } from '~/translations';
import { fadingWithCard, LeavingAssetCard, useLeaving } from './leaving';

const Row = styled(Flex)`
  margin-bottom: ${CARD_MARGIN}px;
`;

const ShowButton = styled(ActionButton)<{ readonly runAnimation: boolean }>`
  width: 100px;
  ${fadingWithCard}
`;

type HiddenAssetCardProps = {
  readonly balance: BalanceRow;
  readonly currency: string;
  readonly onAssetClick: (blockchain: Blockchain, address: string) => void;
  readonly onAssetShowStart: () => void;
  readonly onAssetShowEnd: (blockchain: Blockchain, address: string) => void;
};

/** A balance that the wallet page does not list, beside the button that brings it back. */
export const HiddenAssetCard = memo(
  ({ balance, currency, onAssetClick, onAssetShowStart, onAssetShowEnd }: HiddenAssetCardProps) => {
    const { blockchain, address, value, convertedValue } = balance;
    const { isLeaving, leave, leavingCard } = useLeaving(() => onAssetShowEnd(blockchain, address));
    return (
      <Row direction="row">
        <LeavingAssetCard
          {...leavingCard}
          symbol={balance.symbol}
          name={balance.name}
          icon={balance.icon}
          value={removeDust(value, convertedValue, currency)}
          convertedValue={convertedValue}
          currency={currency}
          unknown={balance.unknown}
          onClick={() => onAssetClick(blockchain, address)}
        />
        <ShowButton
          icon="visibility"
          variant="lighter"
          alignSelf="stretch"
          flex="none"
          runAnimation={isLeaving}
          data-hook="card-show-btn"
          onClick={() => {
            leave();
            onAssetShowStart();
          }}
        >
          {translate('hidden_assets.show_action')}
        </ShowButton>
      </Row>
    );
  },
);
