/*
 * Invites the user to stake, in two versions chosen by `collectionOpen`. While the collection is
 * open, the title names the period and the interest, a button starts staking, and captions tell
 * the duration and the tokens left. Once it is closed, these give way to another title without a
 * button, and the participation dates are the one caption that stays.
 */
import { Flex } from '~/components/atoms/Flex';
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { EmptyState } from '~/components/molecules/EmptyState';
import { IconCaption } from '~/components/molecules/IconCaption';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import picture from './staking.svg';
import type { Staking } from './useStaking';

/**
 * The picture spans the full width at the top, and its height is the smaller of 200px and a
 * quarter of the viewport: 160px on a screen 640px high, 200px from 800px on.
 */
const Column = styled(Flex)`
  gap: 8px;
  padding: 16px;
  background: ${colors.white} url("${picture}") center top / 100% min(200px, 25vh) no-repeat;
`;

/**
 * Being transparent, it lets the column's picture show behind it.
 */
const Invitation = styled(EmptyState)`
  height: auto;
  background-color: transparent;
`;

/** What staking offers to somebody who has staked nothing yet. */
export const StakeEmptyState = ({
  collectionOpen,
  stakingPeriodInMonths,
  monthlyInterest,
  stakingMonthDuration,
  participationStartsAtFormatted,
  participationEndsAtFormatted,
  tokensLeft,
  onStakeClick,
}: Staking) => (
  <Column flex="1 0 auto" justifyContent="center" alignItems="center">
    <Invitation
      flex="none"
      icon="trending_up"
      title={
        collectionOpen
          ? translate('staking.collection_open', { stakingPeriodInMonths, earningsPerc: monthlyInterest })
          : translate('staking.collection_closed')
      }
      button={collectionOpen ? { text: translate('staking.stake_qir'), onClick: onStakeClick } : undefined}
    />
    {collectionOpen && (
      <IconCaption>{translate('staking.collection_details', { stakingMonthDuration })}</IconCaption>
    )}
    <IconCaption icon="circle-slice-5">
      <TranslatedMarkup
        text="staking.available_from_to"
        values={{ from: participationStartsAtFormatted, to: participationEndsAtFormatted }}
      />
    </IconCaption>
    {collectionOpen && (
      <IconCaption icon="feedback">
        <TranslatedMarkup text="staking.recap.tokens_left" values={{ tokens: tokensLeft }} />
      </IconCaption>
    )}
  </Column>
);
