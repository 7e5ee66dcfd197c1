import { ApiAuthType } from './api-auth-type';
import { deployment } from './deployment';
import type { ApiRoutes } from './app-config';

/** The keeper's web API as the app calls it: every route, by group. */
export const apiRoutes = {
  rootUrl: '',
  file: {
    url: 'file',
    routes: {
      postFile: { url: 'v1/file' },
      getFile: { url: 'v1/file/${fileId}' },
    },
  },
  message: {
    url: 'message',
    routes: {
      requests: { url: 'v1/employees/${employeeId}/requests' },
      requestThemes: { url: 'v1/employees/${employeeId}/requestThemes', cache: true },
      messages: { url: 'v1/employees/${employeeId}/requests/${requestId}/messages' },
      postRequests: { url: 'v1/employees/${employeeId}/requests' },
      files: { url: 'v1/employees/${employeeId}/files' },
      file: { url: 'v1/employees/${employeeId}/files/${fileId}' },
    },
  },
  saving: {
    url: 'saving',
    routes: {
      archivesSavings: { url: 'v1/employees/${employeeId}/archives/${date}/savings', cache: true },
      assets: { url: 'v1/employees/${employeeId}/savings', cache: true },
      bcaDetails: { url: 'v1/employees/${employeeId}/bcaDetails' },
      savingEvolution: {
        url: 'v1/employees/${employeeId}/assetsEvolution',
        cache: true,
        dateMin: '2014-01-01',
        maxMonthToKeep: 61,
      },
      movements: { url: 'v1/employees/${employeeId}/movements', cache: true, duration: '10m' },
      availableProducts: { url: 'v1/employees/${employeeId}/availableProducts' },
      aggregatedSavings: { url: 'v1/employees/${employeeId}/aggregatedSavings' },
      supervisoryBoardElections: { url: 'v1/employees/${employeeId}/supervisoryBoardElections' },
      directedSchemes: { url: 'v1/employees/${employeeId}/directedSchemes' },
      directedScheme: { url: 'v1/employees/${employeeId}/directedSchemes/${directedSchemeId}' },
      advanceInformationDocument: { url: 'v1/employees/${employeeId}/advanceInformationDocuments/CURRENT' },
      products: { url: 'v1/employees/${employeeId}/products' },
      investments: { url: 'v2/employees/${employeeId}/investments' },
    },
  },
  dataGouv: {
    rootUrl: deployment.addressSearchRoot,
    type: ApiAuthType.PUBLIC_API,
    routes: {
      search: { url: 'search/${address}' },
    },
  },
  alert: {
    routes: {
      fundAlerts: { url: 'alert/v1/employees/${employeeId}/fundAlerts' },
      fundAlertOptions: { url: 'alert/v1/employees/${employeeId}/fundAlertOptions' },
    },
  },
  profitsharing: {
    url: 'profitsharing',
    routes: {
      marginalTaxRate: { url: 'v1/simulation/marginalTaxRate' },
      defaultInvestments: {
        url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/defaultInvestments',
      },
      profitSharing: { url: 'v1/employees/${employeeId}/profitSharings' },
      postProfitSharing: { url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/replies' },
      profitSharingReplies: { url: 'v1/employees/${employeeId}/profitSharingReplies' },
      profitSharingReply: {
        url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/replies/${replyId}',
      },
      profitSharingOption: { url: 'v1/employees/${employeeId}/profitSharingOptions/${profitSharingId}' },
      profitSharingOptions: { url: 'v1/employees/${employeeId}/profitSharingOptions' },
      profitSharingTimeLines: { url: 'v1/employees/${employeeId}/profitSharingEvents' },
      profitSharingTimeLine: { url: 'v1/employees/${employeeId}/profitSharingEvents/${profitSharingId}' },
      globalMatchingContributionSimulations: {
        url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/globalMatchingContributionSimulations',
      },
      matchingContributionSimulations: {
        url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/matchingContributionSimulations',
      },
      profitSharingOrders: { url: 'v1/employees/${employeeId}/profitSharings/${profitSharingId}/orders' },
    },
  },
  transaction: {
    url: 'transaction',
    routes: {
      gatewayTime: { url: 'v1/employees/${employeeId}/gatewaysTime' },
      availabilityResponse: { url: 'v1/employees/${employeeId}/availabilities' },
      payments: { url: 'v1/employees/${employeeId}/payments' },
      paymentMethods: { url: 'v2/employees/${employeeId}/paymentMethods' },
      paymentDemands: { url: 'v1/employees/${employeeId}/paymentDemands' },
      redemptionDemand: { url: 'v1/employees/${employeeId}/redemptionDemands' },
      transactions: { url: 'v1/employees/${employeeId}/transactions' },
      investmentDemands: { url: 'v1/employees/${employeeId}/investmentDemands' },
      fundDividends: { url: 'v1/employees/${employeeId}/fundDividends' },
      unitsAdjustments: { url: 'v1/employees/${employeeId}/unitsAdjustments' },
      bcaIncomes: { url: 'v1/employees/${employeeId}/bcaIncomes' },
      transactionTypeContacts: { url: 'v1/transactionTypeContacts' },
      documents: { url: 'v2/employees/${employeeId}/documents' },
      taxInformationDocuments: { url: 'v1/employees/${employeeId}/taxInformationDocuments' },
      shareholdingContribution: { url: 'v1/employees/${employeeId}/shareholdingContributions/CURRENT' },
      shareholdingOperation: {
        url: 'v1/employees/${employeeId}/shareholdingOperations/CURRENT',
        cache: true,
      },
    },
  },
  transfer: {
    url: 'transfer',
    routes: {
      postTransfer: { url: 'v1/employees/${employeeId}/transfers' },
      transferableProducts: { url: 'v1/employees/${employeeId}/transferableProducts' },
      remainingTransferableProducts: { url: 'v1/employees/${employeeId}/transferableProducts' },
      transfers: { url: 'v1/employees/${employeeId}/transfers' },
      transfersV2: { url: 'v2/employees/${employeeId}/transfers' },
      postTransferEventSimulations: { url: 'v1/employees/${employeeId}/transferEventSimulations' },
      transferV2: { url: 'v2/employees/${employeeId}/transfers/${transferId}' },
      consolidations: { url: 'v1/employees/${employeeId}/consolidations' },
      consolidationDocuments: {
        url: 'v1/employees/${employeeId}/consolidationDocuments/${documentType}/files',
      },
      postConsolidationDemand: {
        url: 'v1/employees/${employeeId}/consolidations/${consolidationId}/demands',
      },
      relockableIssuingInvestmentOptions: {
        url: 'v1/employees/${employeeId}/relockableIssuingInvestmentOptions',
      },
      relockableReceivingInvestmentOptions: {
        url: 'v1/employees/${employeeId}/relockableIssuingInvestmentOptions/${relockableIssuingInvestmentOptionId}/relockableReceivingInvestmentOptions',
      },
      relockingInvestments: { url: 'v1/employees/${employeeId}/relockingInvestments' },
      relockingInvestment: {
        url: 'v1/employees/${employeeId}/relockingInvestments/${relockingInvestmentId}',
      },
    },
  },
  distribution: {
    url: 'distribution',
    routes: {
      additionalProducts: { url: 'v1/employees/${employeeId}/additionalProducts' },
      additionalProduct: { url: 'v1/employees/${employeeId}/additionalProducts/${additionalProductId}' },
      aggregators: { url: 'v1/employees/${employeeId}/aggregators' },
      aggregatorsTokens: { url: 'v1/employees/${employeeId}/aggregators/${aggregatorId}/tokens' },
      aggregatedAccount: { url: 'v1/employees/${employeeId}/aggregatedAccounts/${accountId}' },
      aggregatedAccounts: { url: 'v1/employees/${employeeId}/aggregatedAccounts' },
      aggregatedAccountAlerts: { url: 'v1/employees/${employeeId}/aggregatedAccountsAlerts' },
      accountManagers: { url: 'v1/accountManagers' },
      appointmentSchedulings: { url: 'v1/employees/${employeeId}/appointmentSchedulings' },
    },
  },
  saverguide: {
    url: 'saverguide',
    routes: {
      saverGuides: { url: 'v1/employee/${employeeId}/saverGuides' },
    },
  },
  contribution: {
    url: 'cms',
    routes: {
      news: { url: 'v2/employees/${employeeId}/news', code: 'Accueil' },
      teasing: { url: 'v2/employees/${employeeId}/teasings', code: 'EC_EP_AC_AC_01' },
      earlyReleases: { url: 'v2/employees/${employeeId}/earlyReleases' },
      earlyReleaseCurrentReason: { url: 'v2/employees/${employeeId}/earlyReleases/CURRENT/reasons' },
      charities: { url: 'v2/employees/${employeeId}/charities' },
      charity: { url: 'v2/employees/${employeeId}/charities/${charityId}' },
      documentations: { url: 'v2/employees/${employeeId}/documentations' },
      faq: { url: 'v2/employees/${employeeId}/faq' },
      legalNotices: { url: 'v2/legalNotices', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      TOS: { url: 'v2/employees/${employeeId}/termsOfServices', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      TOSPublic: { url: 'v2/termsOfServices', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      messages: { url: 'v2/employees/${employeeId}/messages' },
      currentMessages: { url: 'v2/messages/currents', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      contacts: { url: 'v2/employees/${employeeId}/contacts' },
      appConfig: { url: 'v2/applicationConfigurations/current', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      retirementGuides: { url: 'v2/employees/${employeeId}/retirementGuides/CURRENT' },
      securityRules: { url: 'v2/securityRules/CURRENT', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      generalDataProtectionRegulation: {
        url: 'v2/generalDataProtectionRegulation',
        type: ApiAuthType.PUBLIC_KVO_API_KEY,
      },
    },
  },
  employee: {
    url: 'employee',
    routes: {
      updateData: { url: 'v1/employees/${employeeId}' },
      getUserData: { url: 'v1/employees/${employeeId}', cache: true, cacheStrict: true },
      profileWarnings: { url: 'v1/employees/${employeeId}/profileWarnings' },
      authorization: { url: 'v1/employees/${employeeId}/authorizations', cache: true },
      situations: { url: 'v1/employees/${employeeId}/situations/CURRENT' },
      securePostalMail: { url: 'v1/employees/${employeeId}/securePostalMail' },
      partnerContracts: { url: 'v1/employees/${employeeId}/partnerContracts/CURRENT' },
      partnerContractDocuments: { url: 'v1/employees/${employeeId}/partnerContractDocuments/CURRENT' },
      kycValues: { url: 'v1/kycValues' },
      currentIdentityDocument: { url: 'v1/employees/${employeeId}/identityDocuments/CURRENT' },
      files: { url: 'v1/employees/${employeeId}/files' },
      wealth: { url: 'v1/employees/${employeeId}/wealth' },
      bankDetails: { url: 'v1/employees/${employeeId}/bankDetails/CURRENT' },
      postalAddress: { url: 'v1/employees/${employeeId}/addresses/CURRENT' },
      automatedDocumentControls: { url: 'v1/employees/${employeeId}/automatedDocumentControls' },
      preferences: { url: 'v1/employees/${employeeId}/preferences' },
      ssoConsentPreferences: { url: 'v1/employees/${employeeId}/ssoConsentPreferences' },
      emailsByType: { url: 'v1/employees/${employeeId}/emails/${emailType}' },
      currentTaxAddress: { url: 'v1/employees/${employeeId}/taxAddresses/CURRENT' },
      birthInformation: { url: 'v2/employees/${employeeId}/birthInformation/CURRENT' },
      companiesCurrent: { url: 'v1/employees/${employeeId}/companies/CURRENT' },
      roboAdvisorAlerts: { url: 'v1/employees/${employeeId}/setting/roboAdvisorAlerts' },
    },
  },
  log: {
    url: 'employee',
    routes: {
      navigationLogs: { url: 'v1/employees/${employeeId}/navigationLogs' },
      actionLogs: { url: 'v1/employees/${employeeId}/actionLogs' },
      applicationLogs: { url: 'v1/applicationLogs' },
    },
  },
  ostrina: {
    url: 'kvo-ostrina-web/api',
    routes: {
      subscription: { url: 'v1/employees/${employeeId}/operations/${operationId}/subscriptions/latest' },
      operationFile: { url: 'v1/file/operations/${operationId}?filename=${fileName}' },
    },
  },
  fund: {
    url: 'fund',
    routes: {
      fund: { url: 'v1/funds/${fundId}' },
      fundHistory: { url: 'v1/funds/${fundId}/unitValuesHistory' },
    },
  },
  auth: {
    url: 'auth',
    routes: {
      authorize: { url: 'api/oauth/authorize', rootUrl: '', type: ApiAuthType.PUBLIC_API },
      token: { url: 'api/oauth/token', rootUrl: '', type: ApiAuthType.PUBLIC_API },
      me: { url: 'v3/users/me' },
      ostrina: { url: 'v2/ostrina/authorize' },
      idpSso: { url: 'v2/ep/saml2/idp/sso' },
    },
  },
  companies: {
    url: 'company',
    routes: {
      companies: { url: 'v1/companies/${companyNumber}' },
    },
  },
  investment: {
    url: 'investment',
    routes: {
      voluntaryProductInvestmentOptions: {
        url: 'v1/employees/${employeeId}/voluntaryProductInvestmentOptions',
      },
      withdrawalInvestmentDemands: { url: 'v1/employees/${employeeId}/withdrawalInvestmentDemands' },
      savedBankCard: { url: 'v1/employees/${employeeId}/savedBankCard/${bankCardId}' },
      savedBankCards: { url: 'v1/employees/${employeeId}/savedBankCards' },
      bankCardInvestmentDemand: { url: 'v1/employees/${employeeId}/bankCardInvestmentDemand' },
      bankCardInvestmentDemands: { url: 'v1/employees/${employeeId}/bankCardInvestmentDemands' },
      investmentEmployerContributionSimulations: {
        url: 'v1/employees/${employeeId}/employerContributionSimulations',
      },
      investmentGlobalVoluntaryInvestmentEmployerContributionSimulations: {
        url: 'v1/employees/${employeeId}/globalVoluntaryInvestmentEmployerContributionSimulations',
      },
      mandates: { url: 'v1/employees/${employeeId}/mandates' },
      paymentRegulatoryControls: { url: 'v1/employees/${employeeId}/paymentRegulatoryControls' },
      transferableDaysInvestmentInterrogations: {
        url: 'v1/employees/${employeeId}/transferableDaysInvestmentInterrogations',
      },
      transferableDaysInvestmentInterrogationOptions: {
        url: 'v1/employees/${employeeId}/transferableDaysInvestmentInterrogationOptions',
      },
      transferableDaysInvestmentInterrogationGlobalEmployerContributionSimulations: {
        url: 'v1/employees/${employeeId}/transferableDaysInvestmentInterrogations/${interrogationId}/globalEmployerContributionSimulations',
      },
      transferableDaysInvestmentInterrogationReplies: {
        url: 'v1/employees/${employeeId}/transferableDaysInvestmentInterrogations/${interrogationId}/replies',
      },
      investmentDemandsRetraction: {
        url: 'v1/employees/${employeeId}/investmentDemands/${investmentDemandId}/retractions',
      },
      paymentOriginFiles: { url: 'v1/employees/${employeeId}/files/paymentOrigin' },
    },
  },
  redemption: {
    url: 'redemption',
    routes: {
      redeemableSavings: { url: 'v2/employees/${employeeId}/redeemableSavings' },
      earlyReleaseFamilies: { url: 'v1/employees/${employeeId}/earlyReleaseFamilies' },
      earlyReleaseDocuments: {
        url: 'v2/employees/${employeeId}/earlyReleaseDocuments/${earlyReleaseDocumentId}/files',
      },
      redemptionDemands: { url: 'v1/employees/${employeeId}/redemptionDemands' },
      getRedemptionTimeline: {
        url: 'v1/employees/${employeeId}/redemptionDemands/${redemptionDemandId}/events',
      },
      postRedemptionTimelineSimulation: {
        url: 'v2/employees/${employeeId}/redemptionDemandEventsSimulations',
      },
      deleteInvestmentOptionFloorValues: {
        url: 'v1/employees/${employeeId}/redemptionDemands/${redemptionDemandId}/investmentOptionFloorValues',
      },
      documentValidations: {
        url: 'v1/employees/${employeeId}/earlyReleaseDocuments/${documentId}/validations',
      },
    },
  },
  employerContribution: {
    routes: {
      employerContributionOrigins: {
        url: 'transaction/v2/employees/${employeeId}/employerContributionOrigins',
      },
      employerContributionProductFamilyRules: {
        url: 'transaction/v2/employees/${employeeId}/employerContributionProductFamilyRules',
      },
      employerContributionNotices: { url: 'cms/v2/employerContributionNotices/${noticeId}' },
    },
  },
  setting: {
    url: 'setting',
    type: ApiAuthType.PUBLIC_KVO_API_KEY,
    routes: {
      archiveTaxes: { url: 'v1/archiveTaxes' },
      countries: { url: 'v1/countries' },
      identityDocuments: { url: 'v1/countries/${countryId}/identityDocuments' },
      currencies: { url: 'v1/currencies' },
      websites: { url: 'v1/websites' },
      languages: { url: 'v1/languages' },
      cobrowsing: { url: 'v1/cobrowsings/CURRENT' },
      frenchDepartments: { url: 'v1/frenchDepartments' },
      frenchCities: { url: 'v1/frenchDepartments/${departmentId}/cities' },
    },
  },
  retirement: {
    url: 'retirement',
    routes: {
      retirementDemands: { url: 'v1/employees/${employeeId}/retirementDemands' },
      lifeAnnuityProducts: { url: 'v1/employees/${employeeId}/lifeAnnuityProducts' },
      pensionSimulations: { url: 'v1/employees/${employeeId}/pensionSimulations' },
      actionPlanSimulations: { url: 'v2/employees/${employeeId}/actionPlanSimulations' },
      goalCapitalSimulations: { url: 'v1/employees/${employeeId}/goalCapitalSimulations' },
      retirementProject: { url: 'v2/employees/${employeeId}/projects/CURRENT', cache: true },
      actionPlanNotifications: {
        url: 'v2/employees/${employeeId}/projects/CURRENT/ACTION_PLAN_NOTIFICATION',
      },
      followUp: { url: 'v1/employees/${employeeId}/projects/CURRENT/followUps' },
    },
  },
  advice: {
    url: 'advice',
    routes: {
      agreementDocuments: { url: 'v1/employees/${employeeId}/agreementDocuments' },
      explicitInvestorProfiles: { url: 'v1/employees/${employeeId}/explicitInvestorProfiles' },
      questions: { url: 'v1/explicitInvestorProfileQuestions', type: ApiAuthType.PUBLIC_KVO_API_KEY },
      explicitInvestorProfileComputations: {
        url: 'v1/employees/${employeeId}/explicitInvestorProfileComputations',
      },
      adviceIframes: { url: 'v1/employees/${employeeId}/adviceIframes' },
      advisableProducts: { url: 'v1/employees/${employeeId}/advisableProducts' },
      advice: { url: 'v1/employees/${employeeId}/advices' },
      advicePortfolioAdvisedOrders: { url: 'v1/employees/${employeeId}/portfolioAdvisedOrders' },
      projects: { url: 'v1/employees/${employeeId}/projects' },
      profitSharingAdvisedOrders: { url: 'v1/employees/${employeeId}/profitSharingAdvisedOrders' },
    },
  },
} as const satisfies ApiRoutes;
