import type { ApiAuthType } from './api-auth-type';
import type { apiRoutes } from './api-routes';

export interface IconEntry {
  name: string;
  /** File name below the icons folder. */
  url: string;
}

export interface ApiRoute {
  /** Path below the group's address, with `${name}` where a value goes. */
  url: string;
  /** Takes the place of the whole address of the group, also when empty. */
  rootUrl?: string;
  type?: ApiAuthType;
  cache?: boolean;
  cacheStrict?: boolean;
  duration?: string;
  dateMin?: string;
  maxMonthToKeep?: number;
  code?: string;
}

export interface ApiGroup {
  url?: string;
  rootUrl?: string;
  type?: ApiAuthType;
  routes: Readonly<Record<string, ApiRoute>>;
}

export type ApiRoutes = { rootUrl: string } & Record<string, ApiGroup | string>;
export type ApiGroupName = Exclude<keyof typeof apiRoutes, 'rootUrl'>;

/** The table's literal type, down to each path's placeholders; every other field may differ by deployment. */
type Table<T> = {
  readonly [K in keyof T]: K extends 'url'
    ? T[K]
    : K extends keyof ApiRoute
      ? Exclude<ApiRoute[K], undefined>
      : Table<T[K]>;
};

/** Every setting of the app. String flags are on only when they equal "true". */
export interface AppConfig {
  baseHref: string;
  envName: string;
  apiKey: string;
  errorsLogging: string;
  appleId: string;
  /** The app's own host, under which the identity service's change pages end. */
  hostname: string;
  /** Hosts besides the web API's that may receive the employee's token: where files are kept. */
  fileHosts: readonly string[];
  trace: { debug: boolean; warn: boolean; error: boolean; tag: boolean };
  featureFlipping: { dashboardWithGainOrLoss: string; investmentPaymentInitiation: string };
  icons: { baseUrl?: string; url: string; namespace: string; svgs?: readonly IconEntry[] };
  auth: {
    themeVisualCode: string;
    clientId: string;
    redirectUri: string;
    logoutUri: string;
    closeUri: string;
    passwordChangeUri: string;
    secretQuestionChangeUri: string;
    personalEmailChangeUri: string;
    personalMobilePhoneChangeUri: string;
    passwordChangeRedirectUri: string;
    secretQuestionChangeRedirectUri: string;
    personalEmailChangeRedirectUri: string;
    personalMobilePhoneChangeRedirectUri: string;
    strongAuthenticationUri: string;
    biometricSecret: string;
    showDebugInformation: string;
    scopes?: readonly string[];
  };
  translate: {
    supportedLangs: readonly string[];
    defaultSourceLang: string;
    defaultLang: string;
    url: string;
  };
  headers: { authorization: string; lang: string; requestType: string; captchaRequired: string };
  apis: Table<typeof apiRoutes>;
  tealium: { account: string; profile: string; environment: string; visitorId: string };
  aggregator: { biTemporaryToken: string };
  paynexa: { urls: { api: string; js: string; css: string }; publicKey: string };
  ostrina: { clientId: string; imagesPath: string };
  partner: {
    brevalt: {
      emails: {
        annuityLiquidation: string;
        beneficiaryClause: string;
        directedSchemeCompulsoryPayment: string;
        redemption: string;
        transfer: string;
      };
      documentsUrl: { managementModeModification: string };
    };
  };
  staticFiles: {
    advicePersonalDataPrivacy: string;
    adviceOskivorLetter: string;
    penseviaReportExample: string;
  };
  dataProtectionEmail: string;
  captcha: { siteKey: string };
  /** Addresses of the players that the app shows in frames; the id of a video follows. */
  videos: { vidata: string; youtube: string; youtubeWithoutCookies: string };
  links: Record<LinkName, string>;
}

export type LinkName =
  | 'website'
  | 'sorry'
  | 'finishPage'
  | 'chatbot'
  | 'pensevia'
  | 'tilvaro'
  | 'taxSavingSimulator'
  | 'pensionAmountSimulator'
  | 'employerContribution'
  | 'contactUs'
  | 'profile'
  | 'investment'
  | 'savingNet'
  | 'aggregator'
  | 'gatewayTime'
  | 'availabilityResponse'
  | 'profitSharing'
  | 'brenvick'
  | 'dashboard'
  | 'earlyUnlockingCase'
  | 'arbitrationAndTransfer'
  | 'roboadvisor'
  | 'brqTransfer'
  | 'brqPayments'
  | 'brqRedirect'
  | 'bia'
  | 'brqTransferIframe'
  | 'brqTransferFluxIframe'
  | 'brqBeneficiariesClause'
  | 'userInfosLink'
  | 'sorvikRedirect'
  | 'earlyReleaseDocuments'
  | 'beneficiariesClauseDocument'
  | 'powens'
  | 'quenlow'
  | 'impotsGouv'
  | 'infoRetraite'
  | 'downloadTaxInfo'
  | 'aboutExceptionalMeasure';

export interface Environment {
  production: boolean;
  config: AppConfig;
}

export type Block<T> = T extends readonly unknown[]
  ? T
  : T extends object
    ? { [K in keyof T]?: Block<T[K]> }
    : T;
/** One layer of settings: what it does not name keeps the value of the layers before it. */
export type EnvironmentBlock = Block<Environment>;
