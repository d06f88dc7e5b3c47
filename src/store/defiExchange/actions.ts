export const NAMESPACE = 'DEFI_EXCHANGE';

/** The services that the list's cards know apart. Whatever is not Fulcrum's counts as Compound's. */
export const DEFI_INTEGRATION = { COMPOUND: 'COMPOUND', FULCRUM: 'FULCRUM' } as const;
export type DefiIntegrationTag = keyof typeof DEFI_INTEGRATION;

export const DEFI_EXCHANGE_UPDATES = `${NAMESPACE}/UPDATES`;
/** Takes the hosted document as it came, or nothing when there is none. */
export const updatedDefiExchange = ({ integrations }: { readonly integrations?: unknown }) =>
  ({ type: DEFI_EXCHANGE_UPDATES, payload: { integrations } }) as const;

export const START_LOANS_UPDATER = 'START_LOANS_UPDATER';
/** Keeps the rates of all lending services current, from now until `stopLoansUpdater`. */
export const startLoansUpdater = () => ({ type: START_LOANS_UPDATER }) as const;

export const STOP_LOANS_UPDATER = 'STOP_LOANS_UPDATER';
export const stopLoansUpdater = () => ({ type: STOP_LOANS_UPDATER }) as const;
