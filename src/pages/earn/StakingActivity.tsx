import type { Earning } from '~/api/staking';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Subtitle } from '~/components/atoms/Subtitle';
import { IconButton } from '~/components/molecules/IconButton';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { formatAgo } from '~/lib/durations';
import { ACTIVITY_TYPES } from '~/store/staking/actions';
import { translate } from '~/translations';

const Row = styled(Flex)`
  gap: 16px;
  padding: 0 16px;
  background-color: ${colors.white};
`;

const Badge = styled(Flex)`
  width: 40px;
  height: 40px;
  border-radius: 50%;
  color: ${colors.ink};
  font-size: 12px;
  font-weight: bold;
`;

const Content = styled(Flex)`
  gap: 8px;
  padding: 8px 0;
  min-width: 0;
  min-height: 64px;
  border-bottom: 1px solid ${colors.ink200};
`;

const Title = styled(Subtitle)`
  margin: 0;
  overflow-wrap: anywhere;
`;

type Activity =
  | (Earning & { readonly type: typeof ACTIVITY_TYPES.earning })
  | { readonly type: typeof ACTIVITY_TYPES.staking; readonly stakedAmount: string };

type StakingActivityProps = {
  readonly activity: Activity;
  /** The present, in Unix seconds. */
  readonly now: number;
  /** In percent. */
  readonly monthlyInterest?: number;
  readonly onWithdraw?: () => void;
};

/** What a month of staking has earned, or what is staked. */
export const StakingActivity = ({ activity, now, monthlyInterest = 0, onWithdraw }: StakingActivityProps) => {
  if (activity.type === ACTIVITY_TYPES.staking)
    return (
      <Row direction="row" alignItems="center">
        <Badge
          flex="none"
          justifyContent="center"
          alignItems="center"
          style={{ backgroundColor: colors.primary }}
        >
          <Icon icon="add_circle" />
        </Badge>
        <Content flex="1 1 auto" justifyContent="center">
          <Title color="ink">{translate('staking.recap.staked', { amount: activity.stakedAmount })}</Title>
        </Content>
      </Row>
    );
  const { accruedInterest, timestamp, withdrawn, withdrawable } = activity;
  return (
    <Row direction="row" alignItems="center">
      <Badge
        flex="none"
        justifyContent="center"
        alignItems="center"
        style={{ backgroundColor: colors.warning600 }}
      >
        {`+${monthlyInterest}%`}
      </Badge>
      <Content direction="row" flex="1 1 auto" justifyContent="space-between" alignItems="center">
        <Flex style={{ minWidth: 0 }}>
          <Title color="ink">{translate('staking.recap.earned', { amount: accruedInterest })}</Title>
          {Boolean(timestamp) && <Caption color="ink500">{formatAgo(timestamp, now)}</Caption>}
        </Flex>
        {!withdrawn && withdrawable && (
          <Button
            variant="transparent"
            noPadding
            flex="none"
            onClick={onWithdraw}
            data-hook="withdraw-button"
          >
            {translate('staking.recap.withdraw')}
          </Button>
        )}
        {withdrawn && !withdrawable && (
          <IconButton icon="check" iconColor="primary" variant="transparent" noPadding disabled />
        )}
      </Content>
    </Row>
  );
};
