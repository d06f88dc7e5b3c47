/*
 * Defines the tabs of the bottom navigation as constants and picks the four to show, two on each
 * side of the middle button. A feature flag decides the third: `getTabs(true)` gives CROWD where
 * `getTabs(false)` gives CONTACTS, so the two never appear together.
 */
import type { TranslationKey } from '~/translations';
import type { IconName } from '../../atoms/Icon/Icon';

/**
 * `onTabClick` resets the page stack to one of these names, so each must be the name of a page.
 */
export type TabPage = 'YOUR_ASSETS' | 'EXCHANGE_MAIN' | 'CROWD' | 'CONTACTS' | 'PREFERENCES';

export type Tab = {
  readonly id: TabPage;
  readonly icon: IconName;
  readonly caption: TranslationKey;
  readonly dataHook: string;
};

const ASSETS: Tab = {
  id: 'YOUR_ASSETS',
  icon: 'wallet',
  caption: 'bottom_toolbar.your_assets',
  dataHook: 'bottom-navigation-your-assets',
};
const EXCHANGE: Tab = {
  id: 'EXCHANGE_MAIN',
  icon: 'exchange',
  caption: 'bottom_toolbar.exchange',
  dataHook: 'bottom-navigation-exchange',
};
const CROWD: Tab = {
  id: 'CROWD',
  icon: 'zorvacrowd',
  caption: 'bottom_toolbar.zorvacrowd',
  dataHook: 'bottom-navigation-zorva-crowd',
};
const CONTACTS: Tab = {
  id: 'CONTACTS',
  icon: 'address_book',
  caption: 'bottom_toolbar.address_book',
  dataHook: 'bottom-navigation-contacts',
};
const PREFERENCES: Tab = {
  id: 'PREFERENCES',
  icon: 'dehaze',
  caption: 'bottom_toolbar.settings',
  dataHook: 'bottom-navigation-preferences',
};

/** The tabs left and right of the button in the middle. */
export const getTabs = (
  isZorvaCrowdActive: boolean,
): readonly [left: readonly Tab[], right: readonly Tab[]] => [
  [ASSETS, EXCHANGE],
  [isZorvaCrowdActive ? CROWD : CONTACTS, PREFERENCES],
];
