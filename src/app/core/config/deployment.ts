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
  /** The app's number in Apple's store. */
  appleId: string;
  /** The host alone: the path is the app's own. */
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
  /** The card vendor's API, and where it keeps its script and its style sheet. */
  paymentApi: string;
  paymentFiles: string;
  /** The video host's player; the id of a video follows. */
  videoPlayer: string;
  /** Whom employees ask about their personal data. */
  dataProtectionEmail: string;
  /** Where the partner insurer takes changes of compulsory payments, fund switches and withdrawals. */
  insurerPaymentEmail: string;
  insurerTransferEmail: string;
  insurerRedemptionEmail: string;
  /** Public sites that pages lead to: partners, the tax administration, and the portal on retirement. */
  taxSavingSimulator: string;
  powens: string;
  quenlow: string;
  impotsGouv: string;
  infoRetraite: string;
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
  appleId: '600000001',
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
  paymentApi: 'https://api.paynexa.example',
  paymentFiles: 'https://static.paynexa.example/js/v4',
  videoPlayer: 'https://player.vidata.example/embed/index/',
  dataProtectionEmail: 'donnees-personnelles@keeper.invalid',
  insurerPaymentEmail: 'versements@brevalt.example',
  insurerTransferEmail: 'arbitrages@brevalt.example',
  insurerRedemptionEmail: 'retraits@brevalt.example',
  taxSavingSimulator: 'https://www.tilvaro.example/simulateur',
  powens: 'https://www.powens.example/',
  quenlow: 'https://www.quenlow.example/',
  impotsGouv: 'https://www.impots.example/documentation',
  infoRetraite: 'https://www.info-retraite.example/',
};

export const deployment: DeploymentSettings = {
  ...NOWHERE,
  ...(typeof DEPLOYMENT === 'undefined' ? {} : DEPLOYMENT),
};
