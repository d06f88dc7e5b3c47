type Store = {
  readonly kyc?: {
    readonly status?: { readonly tier: number; readonly userActionable: boolean };
    readonly url?: string;
  };
};

/** From 0 to 3: how far the user's identity is verified. */
export const getTier = (state: Store): number => state.kyc?.status?.tier ?? 0;
/** The user can begin or continue the verification now. */
export const isKycActionable = (state: Store): boolean => state.kyc?.status?.userActionable ?? false;
/** Where the identity service explains itself; empty while that is unknown. */
export const getLandingPage = (state: Store): string => state.kyc?.url ?? '';
