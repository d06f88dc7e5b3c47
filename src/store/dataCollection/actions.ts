export const NAMESPACE = 'STORE/DATA_COLLECTION';

/** What the user may say to the recording of how the application is used. */
export const OPT_USER_ACTIONS = { optIn: 'opt-in', optOut: 'opt-out' } as const;
export type OptUserAction = (typeof OPT_USER_ACTIONS)[keyof typeof OPT_USER_ACTIONS];

export const OPT = `${NAMESPACE}/OPT`;
export const OPT_IN = `${OPT}/IN`;
export const OPT_OUT = `${OPT}/OUT`;

export const optIn = () => ({ type: OPT_IN, payload: { action: OPT_USER_ACTIONS.optIn } }) as const;
export const optOut = () => ({ type: OPT_OUT, payload: { action: OPT_USER_ACTIONS.optOut } }) as const;
