/*
 * Gives the lowest layer of the configuration, which buildEnvironment merges first, so a value
 * here lasts unless the mobile, production or local block names the same key. The page address
 * only fills two auth addresses, and later layers replace both. The links of the web front come
 * from a function because the production block builds the same set for another root. A link
 * written straight into the base block with a development host reaches production unless a later
 * layer names it too.
 */
import { apiRoutes } from './api-routes';
import type { AppConfig, Environment } from './app-config';
import { deployment } from './deployment';
import { iconList } from './icon-list';

/**
 * The menu id is appended directly, so the string has to end at the equals sign: with
 * `SC_EP_GP_BIA` the link ends in `dfMenuId=SC_EP_GP_BIA`. These links carry no host, and the
 * later layers leave them as they are.
 */
const MENU = '/def_int_ep/ep/menu.do?dfAT=menu&dfMenuId=';

/** Pages of the web front, the employees' space on the savers' web site. */
export const webFrontLinks = (front: string) => ({
  employerContribution: `${front}?page=employer-contribution`,
  contactUs: `${front}?page=help`,
  profile: `${front}?page=profile`,
  investment: `${front}?page=payments`,
  savingNet: `${front}?page=saving-net`,
  gatewayTime: `${front}?page=transferable-day-interrogation`,
  availabilityResponse: `${front}/answer`,
  profitSharing: `${front}?page=profit-sharings`,
  brenvick: `${front}/brenvick`,
  dashboard: `${front}?page=dashboard`,
  earlyUnlockingCase: `${front}?page=early-release`,
  arbitrationAndTransfer: `${front}?page=product-transfert`,
});

/**
 * Settings the base block has no value for; the mobile block supplies these three. The merged
 * result is cast to Environment, so the compiler does not notice when a key is listed here and no
 * later layer sets it.
 */
type SetLater = 'appleId' | 'hostname' | 'fileHosts';
/**
 * What the base block must provide. `auth` and `links` are taken out before they are added again
 * as partial, because an intersection with the full types would still require every key. The other
 * settings stay required, so a new one in AppConfig does not compile until it gets a value here or
 * is listed in SetLater.
 */
type BaseConfig = Omit<AppConfig, SetLater | 'auth' | 'links'> & {
  /**
   * Partial because addresses such as `logoutUri` and `closeUri`, and the biometric secret, first
   * appear in the mobile block.
   */
  auth: Partial<AppConfig['auth']>;
  /**
   * Partial because `sorry` and `finishPage` first appear in the mobile block, and production then
   * sets them again for its own web site.
   */
  links: Partial<AppConfig['links']>;
};

/** Every setting, with the values of development. */
export const baseBlock = (page: Location): Omit<Environment, 'config'> & { config: BaseConfig } => ({
  production: false,
  config: {
    baseHref: '/',
    envName: 'DEV',
    apiKey: deployment.apiKey,
    errorsLogging: 'true',
    trace: { debug: false, warn: false, error: false, tag: false },
    featureFlipping: { dashboardWithGainOrLoss: 'true', investmentPaymentInitiation: 'true' },
    icons: { baseUrl: './', url: 'assets/icons/', namespace: 'tq5', svgs: iconList },
    auth: {
      themeVisualCode: 'themeVisualCode',
      clientId: `${deployment.clientId}:`,
      redirectUri: page.href,
      passwordChangeUri: page.href,
      showDebugInformation: 'false',
      scopes: [
        'readOstrina',
        'readUsers',
        'readDistribution',
        'readInvestment',
        'manageAccount',
        'readSaving',
        'readCms',
        'readAccount',
        'readProfitSharing',
        'readTransfer',
        'readFunds',
        'readSaverGuide',
        'readConfidential',
      ],
    },
    translate: {
      supportedLangs: ['fr', 'en', 'de', 'it', 'es', 'pt', 'zh', 'cs', 'nl', 'hu', 'pl', 'sv', 'tr', 'ro'],
      defaultSourceLang: 'fr',
      defaultLang: 'en',
      url: './assets/i18n/tq5-kvo-ep-front-i18n/',
    },
    headers: {
      authorization: 'Authorization',
      lang: 'Accept-Language',
      requestType: 'X-REQUEST-TYPE',
      captchaRequired: 'X-Captcha-Required',
    },
    apis: apiRoutes,
    tealium: {
      account: 'velmora',
      profile: 'qrz-kvo-e-ep',
      environment: 'dev',
      visitorId: deployment.analyticsVisitorId,
    },
    aggregator: { biTemporaryToken: 'code' },
    paynexa: {
      urls: {
        api: deployment.paymentApi,
        js: `${deployment.paymentFiles}/form.js`,
        css: `${deployment.paymentFiles}/classic.css`,
      },
      publicKey: deployment.paymentPublicKey,
    },
    ostrina: { clientId: deployment.ostrinaClientId, imagesPath: 'operations/${operationId}/public/images/' },
    partner: {
      brevalt: {
        emails: {
          annuityLiquidation: 'rentes@brevalt.example',
          beneficiaryClause: 'beneficiaires@brevalt.example',
          directedSchemeCompulsoryPayment: deployment.insurerPaymentEmail,
          redemption: deployment.insurerRedemptionEmail,
          transfer: deployment.insurerTransferEmail,
        },
        documentsUrl: { managementModeModification: '/gl/files/msg_info/Modif_Gestion_Fi.pdf' },
      },
    },
    staticFiles: {
      advicePersonalDataPrivacy: '/gl/files/msg_info/Notice_information_donnees_personnelles_KVO.pdf',
      adviceOskivorLetter: '/gl/files/msg_info/oskivor_der_lm.pdf',
      penseviaReportExample: '/gl/files/msg_info/Exemple_Compte_Rendu_Entretien.pdf',
    },
    dataProtectionEmail: deployment.dataProtectionEmail,
    captcha: { siteKey: deployment.captchaSiteKey },
    videos: {
      vidata: deployment.videoPlayer,
      youtube: 'https://www.youtube.com/embed/',
      youtubeWithoutCookies: 'https://www.youtube-nocookie.com/embed/',
    },
    links: {
      website: deployment.website,
      chatbot: new URL('/Zolwen_APP_staging', deployment.chatbot).href,
      pensevia: deployment.pensevia,
      tilvaro: 'https://preprod.tilvaro.example/',
      taxSavingSimulator: deployment.taxSavingSimulator,
      pensionAmountSimulator: 'https://www.pension-simulator.example/',
      ...webFrontLinks('http://localhost:4200'),
      aggregator: '/aggregator/aggregated-saving',
      roboadvisor: `${MENU}SC_EP_OP_OPT`,
      brqTransfer: `${MENU}SC_AGGREGATED_SAVINGS_BRQ_ARBT`,
      brqPayments: `${MENU}SC_AGGREGATED_SAVINGS_BRQ_VERS_VOL_FAC`,
      brqRedirect: `${MENU}SC_AGGREGATED_SAVINGS_BRQ_GERER_MON_ART83`,
      bia: `${MENU}SC_EP_GP_BIA`,
      brqTransferIframe: '/def_int_ep/ep/arbitration-flux-form.do?contractId=',
      brqTransferFluxIframe: '/def_int_ep/ep/arbitration-stock-form.do?contractId=',
      brqBeneficiariesClause: '/def_int_ep/ep/bia-benef-form.do?contractId=',
      userInfosLink: `${MENU}SC_EP_AV_IDE`,
      sorvikRedirect: `${MENU}SC_EP_AV_SORVIK`,
      earlyReleaseDocuments: `${MENU}SC_EP_GP_CDD`,
      beneficiariesClauseDocument: '/gl/files/msg_info/Modif_Clause_Benef_BRV.pdf',
      powens: deployment.powens,
      quenlow: deployment.quenlow,
      impotsGouv: deployment.impotsGouv,
      infoRetraite: deployment.infoRetraite,
      downloadTaxInfo: `${deployment.website}/fiscalite`,
      aboutExceptionalMeasure: `${deployment.website}/deblocage-exceptionnel`,
    },
  },
});
