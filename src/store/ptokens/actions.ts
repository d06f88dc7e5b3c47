/**
 * Builds the two actions that tell how the request for a Bitcoin deposit address ended: success
 * carries the address, failure carries no reason.
 */
export const NAMESPACE = 'PTOKENS';

export const PTokensActions = {
  GetPBtcDepositAddressCompleted: `${NAMESPACE}/GET_PBTC_DEPOSIT_ADDRESS/COMPLETED`,
  GetPBtcDepositAddressFailed: `${NAMESPACE}/GET_PBTC_DEPOSIT_ADDRESS/FAILED`,
} as const;

export const getPBtcDepositAddressCompleted = (depositAddress: string) =>
  ({ type: PTokensActions.GetPBtcDepositAddressCompleted, payload: { depositAddress } }) as const;
export const getPBtcDepositAddressFailed = () =>
  ({ type: PTokensActions.GetPBtcDepositAddressFailed }) as const;
