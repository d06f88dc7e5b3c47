import { environment } from '~/environment';
import type { BigNumber } from '~/lib/bigNumber';
import { ETH_ZERO_ADDRESS } from '~/lib/ethereumAddress';
import { MEDIUM } from '~/lib/feePriority';
import { add0x } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';
import { contractCall, requireArguments } from './contractCall';
import { encodeAllowance, encodeApprove } from './erc20';

// Every call that is made to the user's trading wallet, to the exchange that creates it, and to the connector that knows its
// newest logic. Amounts are in base units. Those that only read have no priority.

const NO_PERSONAL_WALLET = 'No personal wallet provided, Aborting';
const NO_TRADING_WALLET = 'No trading wallet provided, Aborting';
const NO_FUNDS = 'No funds provided, Aborting';
const NO_ASSET = 'No asset provided, Aborting';
const NO_USER = 'No User to Add, Aborting';

type Amount = BigNumber | string;

/** Moves Ether into the trading wallet. */
export function createAddEthFunds(
  personalWallet: string,
  tradingWallet: string,
  amount: BigNumber,
  nonce = 0,
): TxParams {
  requireArguments(
    [personalWallet, NO_PERSONAL_WALLET],
    [tradingWallet, NO_TRADING_WALLET],
    [amount, NO_FUNDS],
  );
  const deposit = contractCall({
    from: personalWallet,
    to: tradingWallet,
    signature: 'depositEther()',
    value: amount,
  });
  return { ...deposit, priority: MEDIUM, nonce };
}

/** Lets the trading wallet take so much of a token. */
export function createApproveToken(
  personalWallet: string,
  tradingWallet: string,
  amount: Amount,
  token: string,
): TxParams {
  requireArguments(
    [personalWallet, NO_PERSONAL_WALLET],
    [tradingWallet, NO_TRADING_WALLET],
    [amount, NO_FUNDS],
    [token, NO_ASSET],
  );
  const data = encodeApprove(tradingWallet, amount);
  return { from: personalWallet, to: token, value: '0', priority: MEDIUM, data };
}

/** Moves a token into the trading wallet, which must be allowed to take it. */
export function createAddTokenFunds(
  personalWallet: string,
  tradingWallet: string,
  amount: Amount,
  token: string,
): TxParams {
  requireArguments(
    [personalWallet, NO_PERSONAL_WALLET],
    [tradingWallet, NO_TRADING_WALLET],
    [amount, NO_FUNDS],
    [token, NO_ASSET],
  );
  const deposit = contractCall({
    from: personalWallet,
    to: tradingWallet,
    signature: 'depositERC20Token(address,uint256)',
    args: [token, amount],
  });
  return { ...deposit, priority: MEDIUM };
}

/** Asks how much of a token the trading wallet may take. */
export function createCheckTokenAllowance(
  personalWallet: string,
  tradingWallet: string,
  token: string,
): TxParams {
  requireArguments(
    [personalWallet, NO_PERSONAL_WALLET],
    [tradingWallet, NO_TRADING_WALLET],
    [token, NO_ASSET],
  );
  const data = encodeAllowance(personalWallet, tradingWallet);
  return { from: personalWallet, to: token, value: '0', priority: MEDIUM, data };
}

/** Moves something back; without a token it is Ether. */
export function createWithdrawFunds(
  personalWallet: string,
  tradingWallet: string,
  amount: BigNumber,
  nonce = 0,
  token?: string,
): TxParams {
  requireArguments(
    [personalWallet, NO_PERSONAL_WALLET],
    [tradingWallet, NO_TRADING_WALLET],
    [amount, NO_FUNDS],
  );
  const withdrawal = contractCall({
    from: personalWallet,
    to: tradingWallet,
    signature: 'withdraw(address,uint256)',
    args: [token || ETH_ZERO_ADDRESS, amount],
  });
  return { ...withdrawal, priority: MEDIUM, nonce };
}

/** Reads which exchange the trading wallet belongs to. */
export const getExchangeAddressCall = (personalWallet: string, tradingWallet: string): TxParams =>
  read(personalWallet, tradingWallet, 'exchange_()');

/** Reads which logic the trading wallet runs. */
export const getLogicAddressCall = (personalWallet: string, tradingWallet: string): TxParams =>
  read(personalWallet, tradingWallet, 'logic_()');

/** Reads the newest logic, and its number. */
export const latestLogic = (personalWallet: string): TxParams =>
  read(personalWallet, environment.walletConnectorAddress, 'latestLogic_()');
export const latestVersion = (personalWallet: string): TxParams =>
  read(personalWallet, environment.walletConnectorAddress, 'latestVersion_()');

function read(personalWallet: string, contract: string, signature: string): TxParams {
  requireArguments([personalWallet, NO_USER]);
  return contractCall({ from: personalWallet, to: contract, signature });
}

/** Moves the trading wallet to another exchange. */
export function createUpdateExchangeTransaction(
  personalWallet: string,
  tradingWallet: string,
  newExchange: string,
): TxParams & { readonly to: string } {
  requireArguments(
    [personalWallet, 'No personal wallet address provided'],
    [tradingWallet, 'No trading wallet address provided'],
    [newExchange, 'No exchange address provided'],
  );
  const signature = 'updateExchange(address)';
  return update(personalWallet, tradingWallet, signature, newExchange);
}

/** Has the trading wallet run another logic, known by its number. */
export function createUpdateLogicTransaction(
  personalWallet: string,
  tradingWallet: string,
  version: number | undefined,
): TxParams & { readonly to: string } {
  requireArguments(
    [personalWallet, 'No personal wallet address provided'],
    [tradingWallet, 'No trading wallet address provided'],
    [version, 'No version provided'],
    [Number.isInteger(version), 'Version must be integer'],
  );
  return update(personalWallet, tradingWallet, 'updateLogic(uint256)', version as number);
}

const update = (from: string, to: string, signature: string, target: string | number) =>
  ({
    ...contractCall({ from: add0x(from) as string, to, signature, args: [target] }),
    priority: MEDIUM,
  }) as const;

/** The calls of an exchange, which creates the trading wallets. */
export const txBuilderFactory = (exchange: string) => ({
  createNewWallet(personalWallet: string, nonce = 0): TxParams {
    requireArguments([personalWallet, NO_USER]);
    const signature = 'addNewUser(address)';
    const creation = contractCall({ from: personalWallet, to: exchange, signature, args: [personalWallet] });
    return { ...creation, priority: MEDIUM, nonce };
  },
  /** Asks for the trading wallet of an address; the zero address means none. */
  checkUserAccountToWallet(personalWallet: string): TxParams {
    requireArguments([personalWallet, NO_PERSONAL_WALLET]);
    const from = add0x(personalWallet) as string;
    return contractCall({ from, to: exchange, signature: 'retrieveWallet(address)', args: [personalWallet] });
  },
});
