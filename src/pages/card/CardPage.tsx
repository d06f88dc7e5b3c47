/*
 * Shows one tab for each card level, with its picture and features, and takes the user from
 * choosing a level to paying for it. The button opens a summary; spending from there checks the
 * balance and calls `prepareUpgrade`, which hands fresh terms to `review`. That stores them and
 * starts the stake, whose preview sheet asks for the password. Once the transaction is sent, its
 * hash goes to `startTransactionStatusUpdater` and both sheets close.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { asIcon } from '~/components/atoms/Icon/Icon';
import { Overline } from '~/components/atoms/Overline';
import { Picture } from '~/components/atoms/Picture';
import { AppBar } from '~/components/molecules/AppBar';
import { IconCaption } from '~/components/molecules/IconCaption';
import { LabelledText } from '~/components/molecules/LabelledText';
import { List } from '~/components/molecules/List';
import { Tabs } from '~/components/molecules/Tabs';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import type { BigNumber } from '~/lib/bigNumber';
import { lookUp } from '~/lib/ownKey';
import type { MissingUpgrade, SentUpgrade } from '~/store/cards/actions';
import { CARD_LEVELS, type CardLevel, type FeatureSection, type ProgrammeInfo } from '~/store/cards/records';
import { translate, translateText } from '~/translations';
import { useStakeQirPage } from '../earn/useStakeQirPage';
import { CardLevelLabel } from './CardLevelLabel';
import { type Upgrade, UpgradeSummary } from './UpgradeSummary';

const Band = styled(Flex)`
  height: clamp(104px, 30vh, 200px);
  padding: 8px 16px 24px;
  background-color: ${colors.secondary};
`;

/**
 * A flex item does not shrink below its content by default. `min-height: 0` lifts that, so a tall
 * picture gives way to the height of the band.
 */
const CardPicture = styled(Picture)`
  min-height: 0;
  max-width: 100%;
  flex: 1 1 0;
`;

const SectionTitle = styled(Overline)`
  margin: 16px 16px 0;
`;

type CardPageProps = {
  readonly info: ProgrammeInfo;
  /** Of the features. */
  readonly language: string;
  /** The one that is pre-ordered already. */
  readonly currentLevel: CardLevel | null;
  /** In whole QIR. */
  readonly availableQirBalance: BigNumber;
  /**
   * What the summary shows and the first balance check uses. The amount that is finally staked or
   * burnt comes from `prepareUpgrade` instead.
   */
  readonly upgradeOptions: readonly Upgrade[];
  readonly onClose: () => void;
  readonly goToSwapPage: () => void;
  /** Tells that there is too little QIR, and shows it. */
  readonly goToShowPersonalWallet: () => void;
  /**
   * Calls `review` with terms looked up at that moment, or not at all when an earlier upgrade is
   * still under way.
   */
  readonly prepareUpgrade: (
    level: CardLevel,
    review: (next: MissingUpgrade) => Promise<void>,
  ) => Promise<void>;
  readonly startTransactionStatusUpdater: (sent: SentUpgrade) => void;
};

/** Where the user pre-orders a payment card, and stakes or burns QIR for its level. */
export function CardPage({
  info,
  language,
  currentLevel,
  availableQirBalance,
  upgradeOptions,
  onClose,
  goToSwapPage,
  goToShowPersonalWallet,
  prepareUpgrade,
  startTransactionStatusUpdater,
}: CardPageProps) {
  // Read on the first render only: a user with 'vip' starts on that tab, one without a card on
  // 'basic'. A later change of `currentLevel` does not move the tab.
  const [selectedCardType, setSelectedCardType] = useState(currentLevel ?? 'basic');
  const [showSummary, setShowSummary] = useState(false);
  // The terms that passed the second balance check. Undefined until then, which keeps the unlock
  // sheet out of the tree.
  const [reviewed, setReviewed] = useState<MissingUpgrade>();
  // The hook below has to run on every render, also before anything is reviewed, so it gets null
  // for the kind until then.
  const { activationType = null, requiredAmount } = reviewed ?? {};
  const { onStake, previewVisible, setPreviewVisible, blockchainFees, onSubmitStake } = useStakeQirPage({
    activationType,
    closeOnSubmitStakeSuccess: false,
    // The assertion holds because a password can only be submitted from the unlock sheet, and that
    // is rendered only with an `activationType`.
    onSubmitStakeSuccess: ({ txResponseData: { hash } }) =>
      startTransactionStatusUpdater({ hash, activationType: activationType! }),
  });

  // Undefined when the selected level is not among the options. The summary then offers the swap
  // but no way to spend.
  const option = upgradeOptions.find(({ nextLevel }) => nextLevel === selectedCardType);
  // With a card, a level that has no option counts as reserved too. If the user has 'vip' and only
  // 'black' is offered, the tabs 'basic' and 'vip' both disable the button and show the reserved
  // text of 'vip', while 'black' stays open. Without a card this is null, so the button is
  // enabled.
  const isReserved = currentLevel && (!option || option.nextLevel === currentLevel);
  const callToAction = translate(`card.cards.${selectedCardType}.cta`);
  // Beside `icon`, the entry holds the features by language. A level without an entry leaves the
  // band empty and lists no features.
  const { icon, ...features } = info[selectedCardType] ?? {};

  // A balance that equals the amount is enough. This is asked twice: with the option on display
  // before `prepareUpgrade`, and with the fresh terms in `review`, as the amount may have changed
  // in between.
  const isAffordable = (next: MissingUpgrade) => availableQirBalance.gte(next.requiredAmount);
  async function review(next: MissingUpgrade): Promise<void> {
    if (!isAffordable(next)) return goToShowPersonalWallet();
    // Has to be set for the unlock sheet to exist and to show the kind and the amount that are
    // about to be confirmed.
    setReviewed(next);
    // Awaited so that a failure reaches `prepareUpgrade`, which tells the user.
    await onStake(next.requiredAmount, next.tx.to, next.tx.data);
  }
  // Runs only after a successful submit. The summary is still open behind the preview, so both
  // have to go; after a failure both stay for another try.
  const closeAll = () => {
    setShowSummary(false);
    setPreviewVisible(false);
  };

  // `Features` is keyed by level, so another tab mounts it anew. `onSpend` passes on the level and
  // not the option, which leaves the amount to be looked up again.
  return (
    <FlexTemplate
      data-hook="card-page"
      appBar={
        <AppBar
          title={translate('card.title')}
          titleNoWrap
          rightIcons={[{ icon: 'close', onClick: onClose }]}
        />
      }
      callToAction={
        <Button
          block
          disabled={Boolean(isReserved)}
          onClick={() => setShowSummary(true)}
          data-hook="card-button"
        >
          {isReserved ? translate(`card.cards.${currentLevel}.reserved`) : callToAction}
        </Button>
      }
    >
      <div>
        <Band alignItems="center">{icon && <CardPicture src={icon} />}</Band>
        <Tabs
          active={CARD_LEVELS.indexOf(selectedCardType)}
          onTabClick={(_, index) => setSelectedCardType(CARD_LEVELS[index]!)}
          tabs={CARD_LEVELS.map((level) => ({
            text: level,
            icon: level === currentLevel ? 'check' : '',
            children: <CardLevelLabel level={level} isCurrent={level === currentLevel} />,
          }))}
        />
        <Features key={selectedCardType} sections={lookUp(features, language)} />
      </div>
      <UpgradeSummary
        show={showSummary}
        title={callToAction}
        upgrade={option}
        onClose={() => setShowSummary(false)}
        onSwap={goToSwapPage}
        onSpend={(next) =>
          isAffordable(next) ? prepareUpgrade(selectedCardType, review) : goToShowPersonalWallet()
        }
      />
      {activationType && (
        <UnlockSheetContainer
          title={translate(`${activationType}_qir.preview.title`)}
          buttonText={translate(`${activationType}_qir.preview.confirm`)}
          show={previewVisible}
          onClose={() => setPreviewVisible(false)}
          // When it fails, the user has been told, and may try again.
          onUnlock={(password) => onSubmitStake(password).then(closeAll, () => {})}
          data-hook="token-swap-page-unlock-sheet"
        >
          <LabelledText
            title={`${translate(`${activationType}_qir.preview.amount`)} QIR`}
            value={requiredAmount}
          />
          <LabelledText title={`${translate('shared.blockchain_fees')} ETH`} value={blockchainFees} />
          <IconCaption>{translate('token_swap_page.fees_warning')}</IconCaption>
        </UnlockSheetContainer>
      )}
    </FlexTemplate>
  );
}

/** What a card offers. */
const Features = ({ sections = [] }: { readonly sections?: readonly FeatureSection[] }) =>
  sections.map(({ title, items }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and the sections keep their order.
    <div key={index}>
      {sections.length > 1 && title && <SectionTitle>{translateText(title)}</SectionTitle>}
      <List
        disabled
        data-hook={`asset-${index}`}
        items={items.map((item) => ({
          title: item.text,
          leadingIcon: asIcon(item.icon || 'data:'),
          leadingColor: 'primary',
        }))}
      />
    </div>
  ));
