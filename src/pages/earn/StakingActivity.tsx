/*
 * Draws one row of the staking history, in one of two forms chosen by the activity's `type`. A
 * stake shows just its amount beside an icon; an earning shows the interest rate as its badge, the
 * amount, its age and the state of its withdrawal. Both forms hand their content to `BadgedRow`,
 * which sets the coloured circle and the layout. The row keeps no state and reads no clock: the
 * parent passes `now`.
 */
import type { ReactNode } from 'react';
import type { Earning } from '~/api/staking';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Subtitle } from '~/components/atoms/Subtitle';
import { IconButton } from '~/components/molecules/IconButton';
import { styled } from '~/components/styled';
import { type ColorKey, colors } from '~/components/theme/colors';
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

/**
 * The line is drawn under the content, not the whole row, so it starts beside the badge.
 */
const Content = styled(Flex)`
  gap: 8px;
  padding: 8px 0;
  min-width: 0;
  min-height: 64px;
  border-bottom: 1px solid ${colors.ink200};
`;

/**
 * A flex item does not shrink below its content's minimum width by default; zero lets the texts
 * give way to the button next to them.
 */
const Texts = styled.div`
  min-width: 0;
`;

/**
 * Lets a long amount break at any character when it has no space to wrap at.
 */
const Title = styled(Subtitle)`
  margin: 0;
  overflow-wrap: anywhere;
`;

/**
 * The `type` tells the two shapes apart, and an `Earning` lacks it: the caller adds it when
 * passing one.
 */
type Activity =
  | (Earning & { readonly type: typeof ACTIVITY_TYPES.earning })
  | { readonly type: typeof ACTIVITY_TYPES.staking; readonly stakedAmount: string };

type StakingActivityProps = {
  readonly activity: Activity;
  /** The present, in Unix seconds. */
  readonly now: number;
  /** In percent. */
  readonly monthlyInterest?: string;
  /** Without it, nothing can be withdrawn at present. */
  readonly onWithdraw?: () => void;
};

/** What a month of staking has earned, or what is staked. */
export function StakingActivity({ activity, now, monthlyInterest = '0', onWithdraw }: StakingActivityProps) {
  // Returning here narrows the type, so the earning's fields can be read below.
  if (activity.type === ACTIVITY_TYPES.staking)
    return (
      <BadgedRow color="primary" badge={<Icon icon="add_circle" />}>
        <Title color="ink">{translate('staking.recap.staked', { amount: activity.stakedAmount })}</Title>
      </BadgedRow>
    );
  const { accruedInterest, timestamp, withdrawn, withdrawable } = activity;
  // An earning that is withdrawable and not yet withdrawn gets the button, provided there is a
  // handler; one withdrawn and no longer withdrawable gets a tick; other combinations show
  // neither. The double negation matters for a timestamp of 0, which React would otherwise print
  // as "0". Without an interest the badge reads "+0%".
  return (
    <BadgedRow color="warning600" badge={`+${monthlyInterest}%`}>
      <Texts>
        <Title color="ink">{translate('staking.recap.earned', { amount: accruedInterest })}</Title>
        {!!timestamp && <Caption color="ink500">{formatAgo(timestamp, now)}</Caption>}
      </Texts>
      {!withdrawn && withdrawable && onWithdraw && (
        <Button variant="transparent" noPadding flex="none" onClick={onWithdraw} data-hook="withdraw-button">
          {translate('staking.recap.withdraw')}
        </Button>
      )}
      {withdrawn && !withdrawable && (
        <IconButton icon="check" iconColor="primary" variant="transparent" noPadding disabled />
      )}
    </BadgedRow>
  );
}

type BadgedRowProps = { readonly color: ColorKey; readonly badge: ReactNode; readonly children: ReactNode };

/**
 * The colour is set inline because it differs by row; `color` is a key of the theme, not a CSS
 * value.
 */
const BadgedRow = ({ color, badge, children }: BadgedRowProps) => (
  <Row direction="row" alignItems="center">
    <Badge flex="none" justifyContent="center" alignItems="center" style={{ backgroundColor: colors[color] }}>
      {badge}
    </Badge>
    <Content direction="row" flex="1 1 auto" justifyContent="space-between" alignItems="center">
      {children}
    </Content>
  </Row>
);
