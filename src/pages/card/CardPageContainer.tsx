/*
 * Connects the card page to the store. Opening the page requests the pre-order data, and the
 * selectors turn what is stored into the levels, dates and whole QIR that the page works with.
 * Spending runs through `prepareUpgrade`, which either lets the page review the current terms or
 * shows that an earlier upgrade is pending. Both a new transaction and a pending one end in
 * `follow`.
 */
import { type ComponentProps, useEffect } from 'react';
import { connect } from '~/components/connect';
import { toUnit } from '~/lib/amount';
import { ETHEREUM, etherAsset, qirTokenAsset } from '~/lib/asset';
import { localize } from '~/lib/dateTime';
import { getTimeZone } from '~/native/globalization';
import {
  findUpgrade,
  getPreOrderCardInfo,
  type MissingUpgrade,
  type SentUpgrade,
  startTransactionStatusUpdater,
  stopTransactionStatusUpdater,
} from '~/store/cards/actions';
import { getInfo, getPreOrderCard } from '~/store/cards/selectors';
import { findMissing } from '~/store/cards/upgradeOptions';
import { popPage, pushPage } from '~/store/navigator/actions';
import { addSnackbar, showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import { getSpendable } from '~/store/outbox/selectors';
import { getLanguage } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { failureDialog, sentDialog } from '../earn/stakeDialogs';
import { CardPage } from './CardPage';

const { address, blockchain, decimals } = qirTokenAsset;
/** Known by its address: anybody can give a token the same symbol. */
const getQirBalance = getSpendable(ETHEREUM, address);

/**
 * Takes `onOpen` out of the props, since `CardPage` has no use for it, and calls it after the
 * first render. The page therefore appears at once with what the store already holds.
 */
function CardPageWithNews({ onOpen, ...others }: ComponentProps<typeof CardPage> & { onOpen: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(onOpen, []);
  return <CardPage {...others} />;
}

export const CardPageContainer = connect(
  (state: RootState) => {
    const card = getPreOrderCard(state);
    const language = getLanguage(state);
    // The stored level 'none' becomes null, the page's only sign for having no card. `toUnit`
    // brings the balance to whole QIR, as the page compares it directly with `requiredAmount`.
    // `stakingDuration` is read as a point in time in Unix seconds; when it is missing or 0, the
    // date is null.
    return {
      info: getInfo(state),
      language,
      currentLevel: !card.currentLevel || card.currentLevel === 'none' ? null : card.currentLevel,
      availableQirBalance: toUnit(getQirBalance(state), decimals),
      upgradeOptions: findMissing(card).map((option) => ({
        ...option,
        humanStakeDuration: writeDate(option.stakingDuration, language),
      })),
    };
  },
  (dispatch) => ({
    onOpen: () => {
      dispatch(getPreOrderCardInfo());
    },
    onClose: () => {
      dispatch(popPage());
    },
    goToSwapPage: () => {
      // QIR is the base asset of the swap and ether the quote asset.
      const props = { baseAssetId: qirTokenAsset.id, quoteAssetId: etherAsset.id };
      dispatch(pushPage({ name: 'TOKEN_SWAP', props }));
    },
    goToShowPersonalWallet: () => {
      dispatch(addSnackbar(translate('card.not_enough_tokens')));
      dispatch(pushPage({ name: 'ASSET_DETAILS', props: { address, blockchain } }));
    },
    /** Before QIR are spent for a level: goes on with what it takes now, unless the last upgrade is still under way. */
    async prepareUpgrade(
      level: MissingUpgrade['nextLevel'],
      review: (next: MissingUpgrade) => Promise<void>,
    ) {
      // Covers the lookup and the page's `review`, because both are awaited. A failure in either
      // is logged and shown here, so the page needs no handler of its own.
      try {
        await underLoader(dispatch, async () => {
          // The answer has either `next`, the terms to review, or `underWay`, a transaction that
          // was sent before.
          const found = await dispatch(findUpgrade(level));
          if ('next' in found) await review(found.next);
          else waitFor(dispatch, found.underWay);
        });
      } catch (error) {
        console.error(error);
        dispatch(showDialog(failureDialog('staking')));
      }
    },
    startTransactionStatusUpdater: (sent: SentUpgrade) => follow(dispatch, sent),
  }),
)(CardPageWithNews);

function waitFor(dispatch: Dispatch, sent: SentUpgrade): void {
  // `closeable` comes after the spread, so it wins over whatever `sentDialog` sets.
  dispatch(showDialog({ ...sentDialog(sent.activationType), closeable: true }));
  follow(dispatch, sent);
}

/** One transaction is followed at a time. An earlier one that never ends must not keep this one's dialog open. */
function follow(dispatch: Dispatch, sent: SentUpgrade): void {
  // Has to come first: the stop names no transaction, so it cannot spare one that has just been
  // started.
  dispatch(stopTransactionStatusUpdater());
  dispatch(startTransactionStatusUpdater(sent));
}

/** As "5 March 2024". */
const writeDate = (unixSeconds: number | undefined, language: string): string | null =>
  unixSeconds
    ? localize(new Date(unixSeconds * 1000), language === 'en' ? 'en-GB' : language, {
        day: 'numeric',
        month: 'long',
        year: 'numeric',
        timeZone: getTimeZone(),
      })
    : null;
