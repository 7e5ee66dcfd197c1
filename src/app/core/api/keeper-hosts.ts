import { AppEnvironment } from '../config/app-environment';

/** Scheme, host and port; `origin` says "null" for the schemes of the phone's web views. */
const placeOf = (url: string): string | undefined => {
  try {
    const { protocol, host } = new URL(url, document.baseURI);
    return `${protocol}//${host}`;
  } catch {
    return undefined;
  }
};

/**
 * Whether a request goes to the keeper. Answers of the web API hold whole addresses, of files and of partners,
 * and no stranger may receive the employee's token or the app's key.
 */
export const isKeeperUrl = (url: string): boolean => {
  const place = placeOf(url);
  const { apis, fileHosts } = AppEnvironment.config;
  const { authorize, token } = apis.auth.routes;
  const own = [apis.rootUrl, authorize.rootUrl, token.rootUrl, document.baseURI].map(placeOf);
  return place !== undefined && [...own, ...fileHosts.map((host) => `https://${host}`)].includes(place);
};
