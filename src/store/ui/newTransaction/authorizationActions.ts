import { decorateActionsWithType } from '../../shared/actions';

const NAMESPACE = 'UI/RESERVATION_CONTRACT';

// The main buttons of the two pages say the same: which of them is meant, tells the page that is open.

/** What the user may answer while the sale asks for a verified identity. */
export const { proceedToKyc, skipKycAndAuthorizationToken } = decorateActionsWithType({
  proceedToKyc: () => ({ type: `${NAMESPACE}/FILL_IN_DATA_FIELD` }) as const,
  skipKycAndAuthorizationToken: () => ({ type: `${NAMESPACE}/AVOID_KYC_AND_DATA_FIELD` }) as const,
});

/** And while it asks for its own word on them, which is known. */
export const { fillInAuthAutomatically, skipAuthorizationToken } = decorateActionsWithType({
  fillInAuthAutomatically: () => ({ type: `${NAMESPACE}/FILL_IN_DATA_FIELD` }) as const,
  skipAuthorizationToken: () => ({ type: `${NAMESPACE}/AVOID_DATA_FIELD` }) as const,
});
