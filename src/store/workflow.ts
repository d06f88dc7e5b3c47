/*
 * Gathers the default saga of each feature into one list and runs them under a single root. The
 * list, not the imports, decides what starts and when: a workflow that is imported but not listed
 * stays idle. Order matters because a saga gets no actions from before it began to listen, so one
 * that acts at its start reaches only those already waiting. The wallet's own workflow comes last,
 * when the others have been started.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import ads from './ads/workflow';
import analytics from './analytics/workflow';
import assets from './assets/workflow';
import assetsConfiguration from './assetsConfiguration/workflow';
import cards from './cards/workflow';
import dataCollection from './dataCollection/workflow';
import defiExchange from './defiExchange/workflow';
import device from './device/workflow';
import dynamicLinks from './dynamicLinks/workflow';
import exchange from './exchange/workflow';
import fiatPurchase from './fiatPurchase/workflow';
import form from './form/workflow';
import historyTokens from './historyTokens/workflow';
import kyc from './kyc/workflow';
import loans from './loans/workflow';
import newTokenSwap from './newTokenSwap/workflow';
import notifications from './notifications/workflow';
import offerings from './offerings/workflow';
import payments from './payments/workflow';
import personalBalances from './personalBalances/workflow';
import preferences from './preferences/workflow';
import ptokens from './ptokens/workflow';
import readings from './readings/workflow';
import remoteConfig from './remoteConfig/workflow';
import type { Services, Workflow } from './shared/services';
import { start } from './shared/supervisor';
import staking from './staking/workflow';
import thirdParty from './thirdParty/workflow';
import tokenSwap from './tokenSwap/workflow';
import tradingBalances from './tradingBalances/workflow';
import tradingWallets from './tradingWallets/workflow';
import ui from './ui/workflow';
import user from './user/workflow';
import userSpecificTiers from './userSpecificTiers/workflow';
import vault from './vault/workflow';
import wallets from './wallets/workflow';

/** Every background workflow, in the order in which they start. */
const workflows: readonly Workflow[] = [
  form,
  historyTokens,
  payments,
  ui,
  kyc,
  ads,
  analytics,
  assets,
  assetsConfiguration,
  cards,
  dataCollection,
  defiExchange,
  device,
  dynamicLinks,
  exchange,
  fiatPurchase,
  readings,
  loans,
  newTokenSwap,
  notifications,
  offerings,
  personalBalances,
  preferences,
  ptokens,
  remoteConfig,
  staking,
  thirdParty,
  tokenSwap,
  tradingBalances,
  tradingWallets,
  user,
  userSpecificTiers,
  vault,
  wallets,
];

/** Starts them all, and lasts as long as they run. */
export default function* root(services: Services): SagaGenerator<void> {
  // Delegates instead of forking, so the root ends when `start` does, and an error that `start`
  // lets through reaches whoever runs the root. All workflows get the same `services` object by
  // way of `start`.
  yield* start(workflows, services);
}
