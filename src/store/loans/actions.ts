export const NAMESPACE = 'LOANS';

/** The hosted documents of the lending services by their ids, as they were delivered. */
export type LoanServices = Readonly<Record<string, { readonly assets?: unknown }>>;

export const LOANS_UPDATE = `${NAMESPACE}/UPDATE`;
export const updateLoans = (loanServices: LoanServices) =>
  ({ type: LOANS_UPDATE, payload: loanServices }) as const;
