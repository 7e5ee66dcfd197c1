import { ValueOf, valueSet } from '../models/value-set';

/** The credential that a request to the web API carries: none, the API key, or the employee's token. */
export const ApiAuthType = valueSet('PUBLIC_API', 'PUBLIC_KVO_API_KEY', 'PRIVATE_KVO_API');
export type ApiAuthType = ValueOf<typeof ApiAuthType>;
