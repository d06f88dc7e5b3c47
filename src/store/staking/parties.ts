import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { isAddress } from '~/lib/ethereumAddress';
import { getStakingContractAddress } from '../remoteConfig/selectors';
import { getAddress } from '../wallets/selectors';

type Parties = { readonly personalWalletAddress: string; readonly contractAddress: string };

/** Who stakes, and where: unless another contract is named, in the one of the signed settings. A missing one is "". */
export function* findParties(contract?: string): SagaGenerator<Parties> {
  const personalWalletAddress = (yield* select(getAddress(ETHEREUM))) ?? '';
  const contractAddress = contract || (yield* select(getStakingContractAddress));
  return { personalWalletAddress, contractAddress: isAddress(contractAddress) ? contractAddress : '' };
}
