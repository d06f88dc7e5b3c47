import type { Environment } from './shape';

export const TAG_MANAGER_HOST = 'https://tags.example';
/** Where the tag manager fetches the usage recorder. */
const RECORDER_HOST = 'https://recorder.example';

/**
 * The content-security policy of the built page. The page holds the mnemonic, so only scripts that were built with
 * it may run.
 */
export function contentPolicy(environment: Environment): string {
  const outsideScripts = [
    ...(environment.tagManagerContainerId ? [TAG_MANAGER_HOST] : []),
    ...(environment.sessionRecording.enabled ? [RECORDER_HOST] : []),
  ];
  const sources = unique([...environment.allowedUrls, ...ownServices(environment), ...outsideScripts]).join(
    ' ',
  );
  return [
    `default-src 'self' ${sources} file: data: 'unsafe-inline'`,
    `frame-src 'self' data: ${sources}`,
    "style-src 'self' * 'unsafe-inline'",
    'media-src *',
    ["script-src 'self'", ...outsideScripts].join(' '),
    "object-src 'none'",
    "base-uri 'none'",
    // Not covered by the default. Every form of ours is handled by a script.
    "form-action 'none'",
  ].join('; ');
}

function ownServices(environment: Environment): string[] {
  return [
    ...environment.apiGateway,
    environment.hostedBackendUrl,
    environment.notificationsApiUrl,
    environment.loansApiUrl,
    environment.cardsApiUrl,
    environment.transactionInfoApiUrl,
    environment.tokenSwapApiUrl,
    environment.tokvaneKycUrl,
    environment.zorvaCrowd.host,
    environment.statsPageUrl,
    environment.currencyRatesApiUrl,
    environment.staking.basePath,
    ...environment.peggedBitcoin.nodes,
    environment.pushApi.base,
    environment.tokenInfoUrl,
  ].map((address) => new URL(address).origin);
}

const unique = (values: readonly string[]): string[] => [...new Set(values)];
