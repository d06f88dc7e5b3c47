import { environment } from '~/environment';
import { get } from '~/lib/path';
import { fillPath } from '~/lib/url';
import { type FailedResponse, type Http, http } from '../http';
import { type AnswerOf, api, type Endpoint, type EndpointName, type ParamsOf } from './definitions';
import { toEthapiError } from './errors';

/**
 * Makes the function that asks an endpoint and checks its answer. A failed request rejects as the HTTP client says,
 * unless `toError` makes something better of it.
 *
 * @example
 * const request = ethApiFactory(api, http);
 * const { nonce } = await request('getAccountNonce', { address });
 */
export const ethApiFactory =
  (
    definitions: typeof api,
    client: Http,
    toError: (failure: FailedResponse) => unknown = (failure) => failure,
  ) =>
  async <Name extends EndpointName>(
    method: Name,
    queryArgs: ParamsOf<Name>,
    body?: unknown,
  ): Promise<AnswerOf<Name>> => {
    if (!Object.hasOwn(definitions, method)) throw new Error(`invalid ethapi method ${method}`);
    const { verb, path, repeatable, responseBody }: Endpoint = definitions[method];
    const url = `/api${fillPath(path, queryArgs)}`;
    const timeout = repeatable ? environment.patience.gateway : undefined;
    const sent = verb === 'get' ? client.get(url) : client.post(url, body, { timeout });
    const answer = await sent.catch((failure: FailedResponse) => {
      throw toError(failure);
    });
    const error = get(answer, 'error');
    if (error) {
      console.error('Received error from server ethapi', error, answer);
      throw new Error(String(error));
    }
    return (responseBody ? responseBody(answer) : answer) as AnswerOf<Name>;
  };

/** Rejects with the errors that callers tell apart by their names. */
export const ethapiReq = ethApiFactory(api, http, toEthapiError);

/** The same for each gateway alone. */
export const ethapiReqOfEach = () => http.each().map((gateway) => ethApiFactory(api, gateway, toEthapiError));
