/*
 * Takes an amount of QIR, shows what it would earn and has the stake confirmed with a password.
 * `useStaking` supplies the terms of the collection, and `useStakeQirPage` holds the typed amount,
 * the earnings and the preview. The keypad and a tap on the balance both change the amount through
 * the same handler. `findObstacle` then decides whether the button works. Pressing it calls
 * `onStake`; the sheet follows `previewVisible`, and its password goes to `onSubmitStake`.
 */
import type { ComponentProps } from 'react';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { useFormNotice } from '~/components/hooks/useFormNotice';
import { Amount } from '~/components/molecules/Amount';
import { AmountEditor } from '~/components/molecules/AmountEditor';
import { AppBar } from '~/components/molecules/AppBar';
import { Card } from '~/components/molecules/Card';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { KeypadTemplate } from '~/components/templates/KeypadTemplate';
import { colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import { findLargestStake, findObstacle } from './stakeRules';
import { useStakeQirPage } from './useStakeQirPage';
import { useStaking } from './useStaking';

const Terms = styled(Card)`
  margin: 8px 8px 0;
`;

const TermsText = styled(Flex)`
  gap: 4px;
  padding: 8px;
`;

const Earnings = styled(Flex)`
  gap: 8px;
  padding: 0 16px 4px;
`;

/** Stays in view above the keypad when there is no room for everything. */
const Stake = styled(AmountEditor)`
  position: sticky;
  bottom: 0;
  background-color: ${colors.white};
`;

/** Where the user locks QIR for a while, to earn some more. */
export function StakeQirPage() {
  // The fields not named here stay together in `collection`, which `findObstacle` needs for its
  // decision. Naming another field here takes it out of that object.
  const { isKnown, monthlyInterest, stakingEndsAtFormatted, stakingEndsInDays, ...collection } = useStaking();
  const {
    onBack,
    qirAmount,
    amountToStake,
    updateStakeAmount,
    earnings: [monthly, yearly],
    onStake,
    previewVisible,
    setPreviewVisible,
    previewAmount,
    blockchainFees,
    onSubmitStake,
  } = useStakeQirPage();
  // Worked out anew on each render, so the button follows the typed amount, the balance and the
  // collection without any state of its own. Undefined means that the stake may go ahead.
  const obstacle = findObstacle(amountToStake, qirAmount, collection);
  const notify = useFormNotice(amountToStake);
  // `updateStakeAmount` takes the interest first and returns the handler for the amount. Binding
  // it on each render lets the handler work with the interest of that render.
  const type = updateStakeAmount(monthlyInterest);
  // The yearly figure is the longer one; both stay on one line with their symbols on the smallest phones.
  const level = String(yearly).length > 7 ? 6 : 5;
  // A disabled button still reacts: `onDisabledClick` shows the obstacle as a notice. The unlock
  // date waits for `isKnown`. The earnings may grow and so take up the spare height, which pushes
  // the amount editor down to the keypad. Tapping the balance enters the result of
  // `findLargestStake`, which may differ from the balance, and goes through `type` just as typed
  // digits do.
  return (
    <KeypadTemplate
      data-hook="stake-qir-page"
      appBar={
        <AppBar title={translate('staking.stake_qir')} rightIcons={[{ icon: 'close', onClick: onBack }]} />
      }
      keypad={{ value: amountToStake, onChange: type }}
      callToAction={
        <Button
          block
          disabled={obstacle !== undefined}
          onClick={() => onStake(amountToStake)}
          onDisabledClick={() => obstacle && notify(obstacle)}
          data-hook="stake-button"
        >
          {translate('stake_qir.stake_cta')}
        </Button>
      }
    >
      <Terms noRipple backgroundColor="white" flex="none">
        <TermsText>
          {isKnown && (
            <IconCaption icon="query_builder" color="ink700">
              {translate('stake_qir.info_unlock', {
                formattedDate: stakingEndsAtFormatted,
                days: stakingEndsInDays,
              })}
            </IconCaption>
          )}
          <IconCaption icon="wallet" color="ink700">
            {translate('stake_qir.info_withdraw')}
          </IconCaption>
        </TermsText>
      </Terms>
      <Earnings direction="row" flex="1 0 auto" alignItems="center">
        <Earning amount={monthly} label={translate('stake_qir.monthly')} level={level} />
        <Earning amount={yearly} label={translate('stake_qir.yearly')} level={level} />
      </Earnings>
      <Stake
        flex="none"
        label={translate('stake_qir.stake')}
        value={amountToStake}
        isFocused
        balance={qirAmount}
        onBalanceClick={() => type(findLargestStake(qirAmount))}
      />
      <UnlockSheetContainer
        title={translate('stake_qir.preview.title')}
        buttonText={translate('stake_qir.preview.confirm')}
        show={previewVisible}
        onClose={() => setPreviewVisible(false)}
        // The user has been told, and may try again.
        onUnlock={(password) => onSubmitStake(password).catch(() => {})}
        data-hook="token-swap-page-unlock-sheet"
      >
        <LabelledText title={`${translate('stake_qir.preview.amount')} QIR`} value={previewAmount} />
        <LabelledText title={`${translate('shared.blockchain_fees')} ETH`} value={blockchainFees} />
        <IconCaption>{translate('token_swap_page.fees_warning')}</IconCaption>
      </UnlockSheetContainer>
    </KeypadTemplate>
  );
}

type EarningProps = {
  readonly amount: string | number;
  readonly label: string;
  /**
   * Shared by both figures so that they match in size. It follows the length of the yearly one:
   * "1234.56" has seven characters and gives 5, "12345.67" has eight and gives 6.
   */
  readonly level: ComponentProps<typeof Amount>['level'];
};

/**
 * The zero flex basis splits the row into equal halves, however long either figure is. `Amount` is
 * given text, so a numeric figure is converted first.
 */
const Earning = ({ amount, label, level }: EarningProps) => (
  <Flex flex="1 1 0" alignItems="center">
    <Amount amount={String(amount)} level={level} sign="+" headingColor="ink" symbolColor="ink500" />
    <Caption>{label}</Caption>
  </Flex>
);
