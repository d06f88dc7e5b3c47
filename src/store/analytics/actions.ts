/*
 * Builds the events that tell analytics what the user does. An interaction is first filled up to a
 * full event of the user category and then wrapped in a Redux action. Nothing is sent from here:
 * the saga in workflow.ts takes the action and hands its payload on.
 */
import type { AnalyticsEvent } from '~/api/analytics';

export const GA_CATEGORIES = { user: 'User', navigation: 'Navigation' } as const;

/** What the pages tell of what the user does. */
export const GA_ACTIONS = {
  tokenInfoClickFromSwipe: 'Token Info Click From Card Swipe',
  swapClickFromSwipe: 'Swap Click From Card Swipe',
  hideClickFromSwipe: 'Hide Click From Card Swipe',
  goToReceiveClick: 'Go To Receive Click',
  carouselBannerClick: 'Carousel Banner Click',
  personalWalletBuyClick: 'Buy Click From Personal Wallet',
  personalWalletBuyMethodClick: 'Buy Method Click From Personal Wallet',
} as const;

type UserInteraction = Pick<AnalyticsEvent, 'action' | 'label' | 'value'>;

/**
 * An interaction that names only its action goes out with '' as label and 0 as value.
 */
export const makeUserInteraction = ({ action, label = '', value = 0 }: UserInteraction): AnalyticsEvent => ({
  category: GA_CATEGORIES.user,
  action,
  label,
  value,
});

export const TRACK_EVENT = 'ANALYTICS/TRACK_EVENT';
export const trackEvent = (event: AnalyticsEvent) => ({ type: TRACK_EVENT, payload: event }) as const;
export const trackUserEvent = (interaction: UserInteraction) => trackEvent(makeUserInteraction(interaction));
