import { productName, version } from '../../package.json';
import { dev, devShared, prodnet } from './hosted';
import { sandbox } from './sandbox';
import type { Environment, EnvironmentSettings } from './shape';
import { shared } from './shared';

export { productName as name, version };

export type BuildMode = 'development' | 'test' | 'production';
export const mode = process.env.NODE_ENV as BuildMode;

// The build puts the chosen name in place of the variable, so that only the chosen environment stays in the bundle.
const chosen: EnvironmentSettings =
  process.env.ZORVA_ENVIRONMENT === 'prodnet'
    ? prodnet
    : process.env.ZORVA_ENVIRONMENT === 'dev'
      ? dev
      : process.env.ZORVA_ENVIRONMENT === 'dev-shared'
        ? devShared
        : sandbox;

export const environment: Environment = { ...shared, ...chosen };

// Asset ids are compared letter by letter: one capital here, and the token would be two assets.
if (environment.qirTokenAddress !== environment.qirTokenAddress.toLowerCase())
  throw new Error('The setting `qirTokenAddress` must be in lower case.');
