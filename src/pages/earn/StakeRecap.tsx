/*
 * Shows a staker the running lock periods, the past activities and, while the collection is open,
 * the way to stake more. One reading of the clock per render drives the countdowns, the ages of
 * the rows and the days left. Periods that have run out drop from the carousel. A withdrawal
 * starts at an earning's row and is confirmed in the sheet at the end, whose visibility, texts and
 * handlers come in with the `Staking` props.
 */
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { Subtitle } from '~/components/atoms/Subtitle';
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { useUnixTime } from '~/components/hooks/useUnixTime';
import { Carousel } from '~/components/molecules/Carousel/Carousel';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockCountdown } from '~/components/molecules/UnlockCountdown';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { DAY, getDurationPercentage, getDurationString } from '~/lib/durations';
import { translate } from '~/translations';
import { StakingActivity } from './StakingActivity';
import type { Staking } from './useStaking';

/**
 * Padded at the top and bottom only, so the carousel and the activity rows can reach the screen's
 * edges; the title and the part below add their own 16px at the sides.
 */
const Column = styled(Flex)`
  padding: 16px 0;
  background-color: ${colors.white};
`;

const Title = styled(Subtitle)`
  margin: 16px 16px 0;
`;

const More = styled(Flex)`
  gap: 8px;
  padding: 16px;
`;

/** What the user has staked, what it has earned, and when it is free again. */
export function StakeRecap({
  nextRedeem,
  unstake,
  activities,
  monthlyInterest,
  stakedAmount,
  collectionOpen,
  participationEndsAt,
  tokensLeft,
  onStakeClick,
  isWithdrawalOffered,
  onWithdraw,
  onSendWithdraw,
  isPreviewVisible,
  setPreviewVisible,
  previewReceiveText,
  previewFeesText,
}: Staking) {
  // In Unix seconds, as the activity rows expect it.
  const now = useUnixTime();
  // Either entry may be missing and is then falsy until `flatMap` removes it. There is at most one
  // of each variant, which is why the variant can serve as the key in the carousel.
  const releases = [
    nextRedeem && {
      variant: 'warning' as const,
      text: translate('staking.recap.redeem', { amount: nextRedeem.amount }),
      from: nextRedeem.startDate,
      to: nextRedeem.redeemDate,
    },
    unstake && {
      variant: 'primary' as const,
      text: translate('staking.recap.unstake', { amount: unstake.amount }),
      from: unstake.startDate,
      to: unstake.unstakeDate,
    },
  ].flatMap((release) => {
    // A missing release gets NaN, and NaN < 100 is false, so it is dropped by the same comparison
    // as a finished one.
    const percentage = release ? getDurationPercentage(release.from, release.to, now) : Number.NaN;
    // Returning one element or none filters and extends the list in a single pass: a release at 99
    // percent stays, one at 100 goes.
    return release && percentage < 100 ? [{ ...release, percentage }] : [];
  });
  // The staked amount is compared as a number, so "0" and "0.00" both hide its row, while text
  // that is no number gives NaN and still shows it. Days left are cut, not rounded: 2.9 days read
  // as 2, and the last hours as 0. Rows get `onWithdraw` only while a withdrawal is offered, and
  // without it they show no button.
  return (
    <Column flex="1 0 auto">
      {releases.length > 0 && (
        <Carousel siblingVisibleSize={12} gutter={8}>
          {releases.map(({ variant, text, to, percentage }) => (
            <UnlockCountdown
              key={variant}
              variant={variant}
              text={text}
              countdownText={getDurationString(to, now)}
              percentage={percentage}
            />
          ))}
        </Carousel>
      )}
      <Title fontWeight="weightBold">{translate('staking.recap.activity')}</Title>
      {activities.map((earning, index) => (
        <StakingActivity
          // biome-ignore lint/suspicious/noArrayIndexKey: two of them may be alike.
          key={index}
          activity={{ ...earning, type: 'earning' }}
          now={now}
          monthlyInterest={monthlyInterest}
          onWithdraw={isWithdrawalOffered ? onWithdraw : undefined}
        />
      ))}
      {Number(stakedAmount) !== 0 && (
        <StakingActivity activity={{ type: 'staking', stakedAmount }} now={now} />
      )}
      {collectionOpen && (
        <More>
          <Button block onClick={onStakeClick} data-hook="stake-more-button">
            {translate('staking.recap.stake_more_qir')}
          </Button>
          <IconCaption icon="circle-slice-5">
            <strong style={{ fontWeight: 'bold' }}>
              {translate('staking.recap.days_left', { days: Math.trunc((participationEndsAt - now) / DAY) })}
            </strong>
          </IconCaption>
          <IconCaption icon="feedback">
            <TranslatedMarkup text="staking.recap.tokens_left" values={{ tokens: tokensLeft }} />
          </IconCaption>
        </More>
      )}
      <UnlockSheetContainer
        title={translate('staking.withdraw.review')}
        buttonText={translate('staking.withdraw.confirm')}
        show={isPreviewVisible}
        onClose={() => setPreviewVisible(false)}
        onUnlock={onSendWithdraw}
        data-hook="token-swap-page-unlock-sheet"
      >
        <LabelledText title={translate('shared.receive')} value={`${previewReceiveText} QIR`} />
        <LabelledText title={translate('shared.blockchain_fees')} value={`${previewFeesText} ETH`} />
        <IconCaption>{translate('token_swap_page.fees_warning')}</IconCaption>
      </UnlockSheetContainer>
    </Column>
  );
}
