import { AppEnvironment } from '../config/app-environment';
import { parseUrl } from '../helpers/parse-url';

/** Scheme, host and port; `origin` is "null" for the custom schemes of native web views. */
const placeOf = (url: string): string | undefined => {
  const address = parseUrl(url, document.baseURI);
  return address && `${address.protocol}//${address.host}`;
};

/**
 * Whether a request goes to the keeper. Responses hold absolute URLs of files and partners, and no third party may
 * receive the employee's token or the API key.
 */
export const isKeeperUrl = (url: string): boolean => {
  const place = placeOf(url);
  const { apis, fileHosts } = AppEnvironment.config;
  const { authorize, token } = apis.auth.routes;
  const own = [apis.rootUrl, authorize.rootUrl, token.rootUrl, document.baseURI].map(placeOf);
  return place !== undefined && [...own, ...fileHosts.map((host) => `https://${host}`)].includes(place);
};
