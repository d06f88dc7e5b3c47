import { productName, version } from '../../package.json';
import { dev, devShared, prodnet } from './hosted';
import { sandbox } from './sandbox';
import type { Environment, EnvironmentSettings } from './shape';
import { shared } from './shared';

export { productName as name, version };

export type BuildMode = 'development' | 'test' | 'production';
export const mode = process.env.NODE_ENV as BuildMode;

/** The build puts the chosen name in place of the variable, so that only that environment stays in the bundle. */
function choose(): EnvironmentSettings {
  if (process.env.ZORVA_ENVIRONMENT === 'prodnet') return prodnet();
  if (process.env.ZORVA_ENVIRONMENT === 'dev') return dev();
  if (process.env.ZORVA_ENVIRONMENT === 'dev-shared') return devShared();
  if ((process.env.ZORVA_ENVIRONMENT ?? 'sandbox') === 'sandbox') return sandbox();
  throw new Error(`There is no environment "${process.env.ZORVA_ENVIRONMENT}".`);
}

export const environment: Environment = { ...shared, ...choose() };

// Asset ids are compared letter by letter: one capital here, and the token would be two assets.
for (const name of ['qirTokenAddress', 'malformedTokenList'] as const)
  if (/[A-Z]/.test(String(environment[name])))
    throw new Error(`The setting \`${name}\` must be in lower case.`);

// The user's address is put behind this one, and would otherwise become part of the host's name.
if (!environment.tokvaneKycUrl.endsWith('/')) throw new Error('The setting `tokvaneKycUrl` must end in "/".');
