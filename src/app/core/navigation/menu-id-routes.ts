import { AccountConsolidationRoute } from './routes/account-consolidation-route';
import { CetRoute } from './routes/cet-route';
import { DocumentsRoute } from './routes/documents-route';
import { EarlyReleaseRoute } from './routes/early-release-route';
import { EmployerContributionRoute } from './routes/employer-contribution-route';
import { FundsRoute } from './routes/funds-route';
import { HelpRoute } from './routes/help-route';
import { InvestmentsRoute } from './routes/investments-route';
import { OperationHistoryRoute } from './routes/operation-history-route';
import { OperationsRoute } from './routes/operations-route';
import { PartnerServiceRoute } from './routes/partner-service-route';
import { ProfileRoute } from './routes/profile-route';
import { RedemptionRoute } from './routes/redemption-route';
import { RetirementPlanningRoute } from './routes/retirement-planning-route';
import { RetirementRoute } from './routes/retirement-route';
import { SavingRoute } from './routes/saving-route';
import { TaxInformationRoute } from './routes/tax-information-route';
import { TransferableProductsRoute } from './routes/transferable-products-route';

/** Pages of this app behind the menu ids of the web front, as CMS texts, the chatbot and outside links name them. */
export const MenuIdRoutes: Readonly<Record<string, string>> = {
  SC_EP_OP_BO: `/${OperationsRoute.ROOT}`,
  SC_EP_OP_HIS: `/${OperationHistoryRoute.OPERATION_HISTORY}`,
  SC_EP_FO: `/${FundsRoute.FUNDS}`,
  SC_EP_FO_SFP: `/${FundsRoute.FUNDS}`,
  SC_EP_OP_VLIB: `/${InvestmentsRoute.HOME_FULL}`,
  SC_EP_OP_TRANSFER: `/${TransferableProductsRoute.HOME_FULL}`,
  SC_EP_OP_DMD_RMB: `/${RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND}`,
  SC_CONTACT: `/${HelpRoute.HELP_MESSAGES_NEW_LINK}`,
  SC_EP_SV_REL: `/${DocumentsRoute.DOCUMENTS}`,
  SC_EP_RT_EPARGNER: `/${RetirementPlanningRoute.INTRO_FULL}`,
  SC_EP_AV_DET_NEW: `/${SavingRoute.ROOT}`,
  SC_EP_AV_EPARGNE_NETTE_NEW: `/${SavingRoute.ESTIMATE_LINK}`,
  SC_EP_AV_ABD: `/${EmployerContributionRoute.EMPLOYER_CONTRIBUTION}`,
  SC_EP_OP_GDS: `/${SavingRoute.DIRECTED_SCHEME}`,
  SC_EP_OP_DMDTRFJTF: `/${CetRoute.ROOT}`,
  SC_EP_OP_POR: `/${AccountConsolidationRoute.EMITTER_FULL}`,
  SC_EP_GP_CDD: `/${EarlyReleaseRoute.EARLY_RELEASE}`,
  SC_EP_AV_IDE: `/${ProfileRoute.ROOT}`,
  SC_TAX_INFORMATION: `/${TaxInformationRoute.TAX_INFORMATION}`,
  SC_EP_GP_DOC: `/${HelpRoute.HELP_DOCUMENTATION_LINK}`,
  SC_EP_GP_FAQ: `/${HelpRoute.HELP_FAQ_LINK}`,
  SC_EP_RT_INFO: `/${RetirementRoute.RETIREMENT_INFO_HOME_FULL}`,
  SC_EP_RT_PENSEVIA: `/${PartnerServiceRoute.HOME_FULL}/PENSEVIA`,
  SC_EP_RT_DECLA: `/${RetirementRoute.RETIREMENT_NOTICE_HOME_FULL}`,
  SC_EP_GP_LER: `/${RetirementRoute.RETIREMENT_LIFE_ANNUITY_FULL}`,
  SC_EP_CO: `/${HelpRoute.HELP}`,
};
