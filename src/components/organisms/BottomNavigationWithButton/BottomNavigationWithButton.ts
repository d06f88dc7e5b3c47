/*
 * Connects the bottom navigation to the store: the current page's name and a feature flag go in as
 * props, and clicks come back as navigator actions. With no current page, `active` is undefined.
 */
import { pushPage, resetPage } from '~/store/navigator/actions';
import { getCurrentPage } from '~/store/navigator/selectors';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import { connect } from '../../connect';
import { BottomNavigation } from './BottomNavigation';
import type { TabPage } from './tabs';

/** A tab leaves nothing of the page stack but its own page. */
export const BottomNavigationWithButton = connect(
  (state: RootState) => ({
    active: getCurrentPage(state)?.name,
    isZorvaCrowdActive: getFeatureFlag('isZorvaCrowdActive')(state),
  }),
  (dispatch) => ({
    onTabClick: (name: TabPage) => dispatch(resetPage({ name })),
    // Pushed, not reset, unlike the tabs above.
    goToQirOverviewPage: () => dispatch(pushPage({ name: 'QIR_OVERVIEW_PAGE' })),
  }),
)(BottomNavigation);
