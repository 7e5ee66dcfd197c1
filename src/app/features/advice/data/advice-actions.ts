/*
 * Declares the store actions of the advice feature, grouped by the part of the feature they
 * concern. createActionGroup turns each event name into a camel-cased creator, so 'Questions Load'
 * becomes questionsLoad, and builds the action's type from the source and the event name. Many
 * events form a pair or a trio: a request, its success and sometimes its failure. Nothing is
 * handled here; the names and payloads are the contract between the code that dispatches and the
 * code that reacts.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  AdviceIframe,
  AdviceProjectRecord,
  AdviceProjectRequest,
  AdviceRequest,
  AgreementDocument,
  InvestorProfileRecord,
} from '@core/models/advice';
import type { AdviceType } from '@core/models/advice-values';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type { QuestionnaireFormValues } from '../builders/questionnaire-factory';
import type {
  AdvisableProduct,
  AdviceProject,
  ArbitrationAdvice,
  ArbitrationProject,
  ProductOrders,
  ProfitSharingAdviceView,
} from '../models/advice';
import type { AdvisableProductAlert } from '../models/advisable-product-alert';
import type { QuestionnaireStep, TopicMenuItem } from '../models/questionnaire';

/** The investor profile, its questionnaire, and the consent to an advice. */
export const AdviceActions = createActionGroup({
  source: 'Advice',
  events: {
    'Investor Profile Load': emptyProps(),
    'Investor Profile Load Success': props<{ profile: InvestorProfileRecord }>(),
    'Investor Profile Load Failed': props<{ hasAlreadyDefineInvestorProfile: boolean }>(),
    'Questions Load': props<{ isAppMobile: boolean }>(),
    'Questions Load Success': props<{
      /**
       * Steps and menu items travel in one action, so a reducer can replace both at once and the
       * menu cannot lag behind the questions.
       */
      formData: readonly QuestionnaireStep[];
      topicsMenuItems: readonly TopicMenuItem[];
    }>(),
    'Questions Load Failed': emptyProps(),
    'Save current form value': props<{ currentFormValues: QuestionnaireFormValues }>(),
    'Load question group': props<{ topicCode: string; questionGroupId: number }>(),
    'Load next questions': emptyProps(),
    'Load previous questions': emptyProps(),
    'Load topic': props<{ topicCode: string }>(),
    'Save questionnaire': props<{ computeAfterSave: boolean }>(),
    'Save questionnaire success': props<{
      profile: InvestorProfileRecord;
      topicsMenuItems: readonly TopicMenuItem[];
      /**
       * Repeats the flag of 'Save questionnaire', so that a handler of the success can tell
       * whether a computation should follow without looking up the request.
       */
      computeAfterSave: boolean;
    }>(),
    'Save questionnaire failed': emptyProps(),
    'Compute investor profile': emptyProps(),
    'Compute investor profile after save': emptyProps(),
    'Profile computation success': props<{ investorProfile: InvestorProfileRecord }>(),
    'Update advice status': props<{ status: string }>(),
    'Update advice status success': props<{ status: string }>(),
    'Accept robo advisor advice': emptyProps(),
    'Accept robo advisor advice success': emptyProps(),
    'Validate consent': emptyProps(),
    'Validate consent success': props<{ adviceIframe: AdviceIframe }>(),
  },
});

/** The types of the groups below carry the brackets of the key within their own. */
const source = StoreFeatureKey.ADVICE;

/**
 * This group and those below share one source, so the event name alone keeps their types apart.
 * The same name in two of them would give two creators with one type, and a handler of one would
 * react to the other as well. Renaming an event changes its creator and its type together.
 */
export const AdvisableProductActions = createActionGroup({
  source,
  events: {
    'Load Advisable Products': props<{ advisableProductType: AdviceType }>(),
    'Advisable Products Load Success': props<{ advisableProducts: AdvisableProduct[] }>(),
    'Set current advisable product': props<{ advisableProduct: AdvisableProduct }>(),
    'Create project for current advisable product': props<AdviceProjectRequest>(),
    'Reset advice for current advisable product': emptyProps(),
    'Project creation success': props<{ project: AdviceProjectRecord }>(),
    'Load current project': props<{ productId: string }>(),
    'Load current project success': props<{ currentProject?: AdviceProject | null }>(),
  },
});

/**
 * Successes of a save or a delete carry the alert, while failures carry nothing, so a handler that
 * needs the alert after a failure has to take it from the request action. Loading has no failure
 * event.
 */
export const AdvisableProductAlertActions = createActionGroup({
  source,
  events: {
    load: emptyProps(),
    'Load success': props<{ advisableProductsAlerts: AdvisableProductAlert[] }>(),
    'Delete advisable product alert': props<{ advisableProductAlert: AdvisableProductAlert }>(),
    'Advisable product alert delete success': props<{ advisableProductAlert: AdvisableProductAlert }>(),
    'Advisable product alert delete fails': emptyProps(),
    'Save advisable product alert': props<{ advisableProductAlert: AdvisableProductAlert }>(),
    'Advisable product alert save success': props<{ advisableProductAlert: AdvisableProductAlert }>(),
    'Advisable product alert save fails': emptyProps(),
  },
});

export const ArbitrationActions = createActionGroup({
  source,
  events: {
    'Load advice arbitration': emptyProps(),
    'Load advice arbitration success': props<{
      /**
       * The profile type comes with the project and the advice, so a reducer can take over all
       * three in one step.
       */
      profileType: string;
      arbitrationProject: ArbitrationProject;
      arbitrationAdvice: ArbitrationAdvice;
    }>(),
  },
});

/**
 * Creating and updating report their result under the same key, so one reducer case can serve both
 * successes.
 */
export const ProfitSharingAdviceActions = createActionGroup({
  source,
  events: {
    'Create profit sharing advice': props<{ createProfitSharingAdviceRequest: AdviceRequest }>(),
    'Create profit sharing advice success': props<{ currentProfitSharingAdvice: ProfitSharingAdviceView }>(),
    'Update profit sharing advice': props<{ updateProfitSharingAdviceRequest: AdviceRequest }>(),
    'Update profit sharing advice success': props<{ currentProfitSharingAdvice: ProfitSharingAdviceView }>(),
  },
});

/**
 * The two deletions differ in reach, one product's orders or all of them, and neither has a
 * success event.
 */
export const AdvisedOrderActions = createActionGroup({
  source,
  events: {
    'Create profit sharing advised orders': emptyProps(),
    'Create profit sharing advised orders success': props<{
      productOrders: ProductOrders;
      /**
       * Sent beside the orders so that each of them can be linked to the advice it was made from.
       */
      adviceId: string;
    }>(),
    'Delete all profit sharing advised orders': emptyProps(),
    'Delete profit sharing advised orders by product id': props<{ productId: string }>(),
  },
});

/**
 * Covers two round trips, each ending in a success or a failure. The first asks for one document
 * for a list of advices; the second refers to a document by its own id, not by an advice's.
 */
export const AgreementDocumentActions = createActionGroup({
  source,
  events: {
    'Create advices document to sign': props<{ adviceIds: readonly string[] }>(),
    'Document to sign creation success': props<{ adviceAgreementDocument: AgreementDocument }>(),
    'Document to sign creation failure': emptyProps(),
    'Update document status': props<{ agreementDocumentId: string }>(),
    'Document status update success': emptyProps(),
    'Document status update failure': emptyProps(),
    'Reset Advice Agreement Document': emptyProps(),
  },
});
