/*
 * Shows the QIR total in the header and below it either the wallets or the staking, depending on
 * the chosen tab. The holdings and the staking data come in as props; only the tab and the open
 * state of the trading wallet's sheet are kept here. Wallets leads to the personal wallet, the
 * card, and either the sheet or the activation of the trading wallet. The sheet then reports
 * deposits and withdrawals to the callbacks of the page. StakingTab picks its view from how much
 * is known and whether there was any staking.
 */
import { useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Chip } from '~/components/atoms/Chip';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { asIcon, Icon } from '~/components/atoms/Icon/Icon';
import { asTitle } from '~/components/focus';
import { AssetDetailsTitle } from '~/components/molecules/AssetDetailsTitle';
import { BareIconButton } from '~/components/molecules/IconButton';
import { Tabs } from '~/components/molecules/Tabs';
import { TradingWalletCardLoader } from '~/components/organisms/TradingWallet/loaders';
import { TradingWalletAssetSheet } from '~/components/organisms/TradingWallet/TradingWalletAssetSheet';
import { TradingWalletListCard } from '~/components/organisms/TradingWallet/TradingWalletListCard';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { translate } from '~/translations';
import type { QirHoldings } from './qirHoldings';
import { StakeEmptyState } from './StakeEmptyState';
import { StakeRecap } from './StakeRecap';
import type { Staking } from './useStaking';

/**
 * Its relative position is what the absolutely placed close button is measured from.
 */
const Header = styled(Flex)`
  position: relative;
  padding-top: 16px;
  background-color: ${colors.white};
`;

const CloseButton = styled(BareIconButton)`
  position: absolute;
  top: 8px;
  right: 0;
`;

/**
 * A long total has no spaces to break at, so it may break between any two characters instead of
 * running out of the header.
 */
const Total = styled(Heading)`
  margin: 0 16px 8px;
  overflow-wrap: anywhere;
`;

/**
 * Sets text-transform back to none, so that a label keeps its case whatever the tab around it
 * prescribes.
 */
const TabLine = styled(Flex)`
  gap: 4px;
  line-height: 20px;
  text-transform: none;
`;

const Badge = styled(Chip)`
  padding: 0 8px;
  font-size: 12px;
  line-height: 16px;
`;

const Column = styled(Flex)`
  gap: 8px;
  padding: 16px 8px;
  background-color: ${colors.ink100};
`;

const Section = styled(Flex)`
  gap: 8px;
  margin-bottom: 8px;
`;

type QirOverviewProps = {
  readonly holdings: QirHoldings;
  /**
   * Spread whole into the staking views, which pick what they need from it.
   */
  readonly staking: Staking;
  /**
   * Without the tab, the header ends in an empty space of 24 where the tabs would be.
   */
  readonly hasStakingTab: boolean;
  /** The tab that is shown first: 0 the wallets, 1 what is staked. */
  readonly activeTab?: number;
  /** Assets and pairs have been read once. */
  readonly assetsReady: boolean;
  readonly goBack: () => void;
  readonly handlePersonalWalletClick: () => void;
  /**
   * Called in place of opening the sheet as long as the trading wallet is not confirmed.
   */
  readonly onActivateTradingWallet: () => void;
  /**
   * The address comes from the sheet, as does the one for withdrawals.
   */
  readonly onTopUpClick: (address: string) => void;
  readonly onWithdrawClick: (address: string) => void;
  readonly onManageCardClick: () => void;
  readonly showSnackbar: (text: string) => void;
};

/** All QIR of the user: in both wallets, behind a card, and staked. */
export function QirOverview({
  holdings,
  staking,
  hasStakingTab,
  activeTab = 0,
  assetsReady,
  goBack,
  onTopUpClick,
  onWithdrawClick,
  showSnackbar,
  ...actions
}: QirOverviewProps) {
  // The prop counts only on mounting; a later activeTab would not move the tab. The page around
  // this component therefore gives it a new key when activeTab changes.
  const [tab, setTab] = useState(activeTab);
  // Kept here and not in Wallets, because the sheet is rendered beside the tab contents and stays
  // mounted whichever tab is shown.
  const [isSheetOpen, setSheetOpen] = useState(false);
  // The trading holding feeds both the wallet card and the sheet, so the two show the same
  // figures.
  const { totalQir, trading } = holdings;
  return (
    <FlexTemplate
      data-hook="qir-overview-page"
      appBar={
        <Header alignItems="center">
          <CloseButton icon="close" iconColor="ink" noPadding onClick={goBack} />
          <Body mt={0} mb={0} fontWeight="weightBold" {...asTitle}>
            {translate('qir_overview.total_qir')}
          </Body>
          <Total level={4}>{totalQir}</Total>
          {hasStakingTab ? (
            <Tabs
              style={{ alignSelf: 'stretch' }}
              buttonHeight={56}
              active={tab}
              onTabClick={(_, index) => setTab(index)}
              data-hook="tabs"
              tabs={[
                { children: <TabText label={translate('qir_overview.available')} qir={totalQir} /> },
                {
                  children: (
                    <TabText label={translate('qir_overview.staked')} qir={staking.stakedAmount} isNew />
                  ),
                },
              ]}
            />
          ) : (
            <Flex mb={24} />
          )}
        </Header>
      }
    >
      {tab === 1 ? (
        <StakingTab {...staking} />
      ) : (
        <Wallets {...holdings} {...actions} openSheet={() => setSheetOpen(true)} />
      )}
      <TradingWalletAssetSheet
        show={isSheetOpen}
        asset={trading}
        assetsReady={assetsReady}
        onTopUpClick={onTopUpClick}
        onWithdrawClick={onWithdrawClick}
        showSnackbar={showSnackbar}
        onClose={() => setSheetOpen(false)}
      />
    </FlexTemplate>
  );
}

/**
 * The amount is finished text: "12.5" is shown as "12.5 QIR" without further formatting.
 */
type TabTextProps = { readonly label: string; readonly qir: string; readonly isNew?: boolean };

const TabText = ({ label, qir, isNew }: TabTextProps) => (
  <div>
    <TabLine direction="row" justifyContent="center" alignItems="center">
      {label}
      {isNew && <Badge noRipple>{translate('shared.new')}</Badge>}
    </TabLine>
    <TabLine justifyContent="center">{`${qir} QIR`}</TabLine>
  </div>
);

/**
 * The holdings are spread into the props, so a new field of QirHoldings must not bear the name of
 * one of these callbacks.
 */
type WalletsProps = QirHoldings &
  Pick<QirOverviewProps, 'handlePersonalWalletClick' | 'onActivateTradingWallet' | 'onManageCardClick'> & {
    /** Where QIR are moved between the two wallets. */
    readonly openSheet: () => void;
  };

/**
 * The personal wallet always opens its details. The trading wallet is locked until it is
 * confirmed, and its press then changes from activation to the sheet. The card section appears
 * only if there is a card, with other texts while that is merely pre-ordered.
 */
const Wallets = ({
  asset,
  currency,
  personal,
  trading,
  isTradingWalletConfirmed,
  card,
  openSheet,
  handlePersonalWalletClick,
  onActivateTradingWallet,
  onManageCardClick,
}: WalletsProps) => {
  // Both wallets hold the same token, so its description is built once. It is spread after the
  // holding in each card and wins where both have a field of the same name.
  const qir = { address: asset.address, symbol: asset.symbol, name: asset.name, icon: asset.img, currency };
  return (
    <Column flex="1 0 auto">
      <Section>
        <AssetDetailsTitle icon="wallet">{translate('assets.personal_wallet')}</AssetDetailsTitle>
        <TradingWalletListCard
          {...personal}
          {...qir}
          withdrawEnabled={false}
          onAssetClick={handlePersonalWalletClick}
          data-hook="personal-wallet-card"
        />
      </Section>
      <Section>
        <AssetDetailsTitle icon="wallet">{translate('exchange_tabbar.trading')}</AssetDetailsTitle>
        <TradingWalletListCard
          {...trading}
          {...qir}
          isLocked={!isTradingWalletConfirmed}
          alertColor={isTradingWalletConfirmed ? undefined : 'ink700'}
          onAssetClick={isTradingWalletConfirmed ? openSheet : onActivateTradingWallet}
          data-hook="trading-wallet-card"
        />
      </Section>
      {card && (
        <Section>
          <AssetDetailsTitle>
            {translate(
              card.isPreOrdered ? 'manage-card.preordered-section-title' : 'manage-card.section-title',
            )}
          </AssetDetailsTitle>
          <TradingWalletListCard
            icon={<Icon icon={asIcon(card.icon || 'data:')} color="ink700" fontSize="sizeIconLarge" />}
            address=""
            symbol={translate(card.isPreOrdered ? 'manage-card.preordered-text' : 'manage-card.text')}
            name={translate(card.isPreOrdered ? 'manage-card.preordered-subtitle' : 'manage-card.subtitle')}
            value=""
            currency=""
            withdrawEnabled={false}
            alertColor="ink700"
            alertText={card.isPreOrdered && translate('manage-card.preordered-info')}
            onAssetClick={onManageCardClick}
            data-hook="card-section"
          />
        </Section>
      )}
    </Column>
  );
};

/**
 * Three outcomes in a fixed order: loaders while nothing is known, the recap once there is a stake
 * or a past activity, and otherwise the empty state.
 */
const StakingTab = (staking: Staking) => {
  // This has to come first. Before the data is known, an amount of zero and an empty list would
  // look like a user who has never staked.
  if (!staking.isKnown)
    return (
      <Column flex="1 0 auto">
        {[0, 1, 2].map((place) => (
          <TradingWalletCardLoader key={place} />
        ))}
      </Column>
    );
  // The amount is text, so it is compared as a number: "0.00" becomes 0 and counts as nothing
  // staked, which a comparison with "0" would miss. Someone who has taken everything back still
  // has activities and keeps the recap.
  const hasActivity = Number(staking.stakedAmount) !== 0 || staking.activities.length > 0;
  return hasActivity ? <StakeRecap {...staking} /> : <StakeEmptyState {...staking} />;
};
