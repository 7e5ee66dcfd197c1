/**
 * Hosts, keys and ids of one deployment. The build receives them from outside and puts them in the place of
 * `DEPLOYMENT`; the sources hold none of them.
 */
export interface DeploymentSettings {
  /** Built for the local keeper: everything is found at the page's own address. */
  local: boolean;
  /** Root of the keeper's web API. */
  apiRoot: string;
  /** Root of the identity service's API: authorization and tokens. */
  identityRoot: string;
  /** Where the identity service shows its pages: logout, changes, strong authentication. */
  identitySite: string;
  /** The savers' web site. */
  website: string;
  /** The app's own host name. */
  hostname: string;
  fileHosts: readonly string[];
  chatbot: string;
  pensevia: string;
  /** Root of the public national address search. */
  addressSearchRoot: string;
  apiKey: string;
  clientId: string;
  biometricSecret: string;
  paymentPublicKey: string;
  ostrinaClientId: string;
  captchaSiteKey: string;
  analyticsVisitorId: string;
  /** The host that collects the keeper's analytics. */
  analyticsTrackingHost: string;
  /** Where the vendor of the tag manager keeps its library. */
  tagLibraryRoot: string;
}

declare const DEPLOYMENT: Partial<DeploymentSettings> | undefined;

const NOWHERE: DeploymentSettings = {
  local: false,
  apiRoot: 'https://api.keeper.invalid',
  identityRoot: 'https://identity-api.keeper.invalid',
  identitySite: 'https://identity.keeper.invalid',
  website: 'https://www.keeper.invalid',
  hostname: 'app.keeper.invalid',
  fileHosts: [],
  chatbot: 'https://chatbot.keeper.invalid/',
  pensevia: 'https://pensevia.keeper.invalid',
  addressSearchRoot: 'https://addresses.invalid',
  apiKey: '00000000-0000-4000-8000-000000000000',
  clientId: '00000000-0000-4000-8000-000000000001',
  biometricSecret: 'unset',
  paymentPublicKey: '00000000:testpublickey_unset',
  ostrinaClientId: '00000000-0000-4000-8000-000000000002',
  captchaSiteKey: '00000000-0000-4000-8000-000000000003',
  analyticsVisitorId: '',
  analyticsTrackingHost: 'tracking.invalid',
  tagLibraryRoot: 'https://tags.invalid',
};

export const deployment: DeploymentSettings = {
  ...NOWHERE,
  ...(typeof DEPLOYMENT === 'undefined' ? {} : DEPLOYMENT),
};
