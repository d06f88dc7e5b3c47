import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'STORE/EXCHANGE';

export const {
  key: GET_PAIRS,
  REQUEST: GET_PAIRS_REQUEST,
  SUCCESS: GET_PAIRS_SUCCESS,
  FAILURE: GET_PAIRS_FAILURE,
  request: getPairsRequest,
  success: getPairsSuccess,
  failure: getPairsFailure,
} = requestTriple('newer', NAMESPACE, 'GET_PAIRS', {
  success: (pairs: readonly unknown[]) => ({ pairs }),
});
