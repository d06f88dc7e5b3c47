/*
 * Offers bundles of QIR as cards and leads the chosen one through a confirmation sheet. Pressing a
 * card's button hands the bundle's two base-unit amounts to `onBundleClick`; the summary that
 * comes back is kept in state and opens the sheet. Unlocking the sheet passes the password to that
 * summary's `onConfirm`, and a result of true closes it, while false leaves it open for another
 * try. The transaction work itself lies behind these two callbacks.
 */
import { type ComponentProps, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Elevation } from '~/components/atoms/Elevation';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Banner } from '~/components/molecules/Banner';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { corners } from '~/components/theme/corners';
import type { Amount } from '~/lib/amount';
import { translate } from '~/translations';
import type { BundleCard } from './bundles';

/**
 * Below this width the cards fill a single column; from 375px on they stand two to a row.
 */
const ON_LARGER_SCREENS = '@media (min-width: 375px)';

const Column = styled(Flex)`
  gap: 8px;
  padding: 8px;
  background-color: ${colors.ink100};
`;

/**
 * In a reversed column the last bundle comes first and `flex-end` is the top edge, so the cards
 * still pack at the top. The wider layout restores list order and has to reset the justification
 * along with the direction.
 */
const Cards = styled(Flex)`
  flex-direction: column-reverse;
  justify-content: flex-end;
  gap: 8px;
  ${ON_LARGER_SCREENS} {
    flex-flow: row wrap;
    justify-content: flex-start;
    align-content: flex-start;
  }
`;

/**
 * Two cards and the 8px gap fill a row exactly: twice (50% - 4px) plus 8px is 100%.
 */
const Card = styled(Elevation)`
  flex: none;
  width: 100%;
  padding: 16px;
  border-radius: ${corners.card};
  ${ON_LARGER_SCREENS} {
    width: calc(50% - 4px);
  }
`;

/** What buying a bundle takes and gives. */
export type Summary = {
  readonly tokenAmount: Amount;
  readonly ethAmount: Amount;
  readonly feeAmount: Amount;
  /** Buys it, and tells whether it is bought. */
  readonly onConfirm: (password: string) => Promise<boolean>;
};

/**
 * Children are left out because the component fills the column itself. Whatever else is passed,
 * such as a `data-hook`, is spread onto that column.
 */
type QuickQirPurchaseProps = Omit<ComponentProps<typeof Column>, 'children'> & {
  readonly bundles: readonly BundleCard[];
  /** Finds out what a bundle costs; there is nothing to show when that fails. */
  readonly onBundleClick: (ethAmount: string, qirAmount: string) => Promise<Summary | undefined>;
};

/** The bundles of QIR to choose from, and the sheet that confirms the choice. */
export function QuickQirPurchase({ bundles, onBundleClick, ...others }: QuickQirPurchaseProps) {
  // It stays in the sheet while that slides away.
  const [summary, setSummary] = useState<Summary>();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const close = () => setIsSheetOpen(false);
  // The sheet opens only after the cost is known. An undefined result changes neither state, so
  // the sheet stays as it was and an earlier summary is kept.
  const choose = async ({ ethAmount, qirAmount }: BundleCard) => {
    const found = await onBundleClick(ethAmount, qirAmount);
    if (!found) return;
    setSummary(found);
    setIsSheetOpen(true);
  };
  return (
    <Column flex="1 0 auto" {...others}>
      <Banner depth={1} icon="bolt" content={translate('exchange.quick_qir_purchase.page_banner')} />
      <Cards flex="1 0 auto">
        {bundles.map((bundle, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two bundles apart.
          <Card key={index} depth={1} backgroundColor="white">
            <Icon icon={bundle.icon} color="primary" fontSize="sizeUltraLarge" />
            <Body>{`${bundle.quantity} QIR`}</Body>
            <Button
              block
              variant={bundle.suggested || bundle.disabled ? 'primary' : 'outline'}
              disabled={bundle.disabled}
              onClick={() => choose(bundle)}
              data-hook={`item-${index}`}
            >
              {`${bundle.price} ETH`}
            </Button>
          </Card>
        ))}
      </Cards>
      <UnlockSheetContainer
        title={translate('exchange.quick_qir_purchase.summary.title')}
        actionText={translate('exchange.quick_qir_purchase.summary.message')}
        buttonText={translate('shared.proceed')}
        show={isSheetOpen}
        onClose={close}
        onUnlock={(password) => summary?.onConfirm(password).then((isBought) => isBought && close())}
      >
        {summary && <QuickQirPurchaseSummary {...summary} />}
      </UnlockSheetContainer>
    </Column>
  );
}

const QuickQirPurchaseSummary = ({ tokenAmount, ethAmount, feeAmount }: Summary) => (
  <>
    <LabelledText title={translate('exchange.shared.buy')} value={write(tokenAmount)} />
    <LabelledText title={translate('exchange.shared.give')} value={write(ethAmount)} />
    <LabelledText title={translate('shared.fee')} value={write(feeAmount)} />
  </>
);

/**
 * A `pretty` of 1.3 with the symbol ETH becomes "1.3 ETH".
 */
const write = ({ pretty, asset }: Amount): string => `${pretty} ${asset.symbol}`;
