/*
 * Exposes the advice slice as observables for a concrete facade to build on. State streams go
 * through `select`, which narrows the root state to the advice slice before reading from it; event
 * streams go through `on`, which matches dispatched actions and drops their payload. The two
 * behave differently for a late subscriber: a state stream starts with the current value, while an
 * event stream shows only what is dispatched from then on. A caller that needs the outcome of a
 * command therefore subscribes to the event first, dispatches second, and reads any data from a
 * state stream.
 */
import { inject } from '@angular/core';
import { injectStore } from '@core/store/inject-store';
import { Actions, ofType } from '@ngrx/effects';
import type { ActionCreator } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import type { AdvisedOrder } from '../models/advice';
import { ProfileStatus, type QuestionItem } from '../models/questionnaire';
import {
  AdviceActions,
  AdvisableProductActions,
  AdvisableProductAlertActions,
  AdvisedOrderActions,
  AgreementDocumentActions,
  ProfitSharingAdviceActions,
} from './advice-actions';
import { AdviceSelectors, selectAdviceState } from './advice-selectors';
import { adviceFeature, type AdviceState } from './advice-slice';
import { profileEffects } from './profile-effects';
import { profitSharingEffects } from './profit-sharing-effects';
import { roboAdvisorEffects } from './robo-advisor-effects';

/**
 * Effect names must stay unique across the three groups: a spread keeps only the last value of a
 * repeated key, so a duplicate would silently drop an effect.
 */
const AdviceEffects = { ...profileEffects, ...profitSharingEffects, ...roboAdvisorEffects };

/** The reading half of `AdviceFacade`. A value is emitted on change only; an event, without a value, each time. */
export abstract class AdviceStreams {
  /**
   * Must stay above the streams, as must `actions`: field initialisers run from top to bottom, and
   * `select` and `on` read these two fields as soon as they are called.
   */
  protected readonly store = injectStore(adviceFeature, AdviceEffects);
  private readonly actions = inject<Actions>(Actions);

  readonly hasAlreadyDefineInvestorProfile$ = this.select((state) => state.hasAlreadyDefineInvestorProfile);
  readonly hasInvestorProfileLoaded$ = this.select(AdviceSelectors.hasInvestorProfileLoaded);
  readonly profileId$ = this.select((state) => state.profileId);
  readonly profileStatus$ = this.select((state) => state.profileStatus);
  readonly lastProfileUpdated$ = this.select((state) => state.lastProfileUpdate);
  /**
   * Tests for exact equality, so a profile that has gone on to SCORED gives false here and true in
   * `isProfileScored$`.
   */
  readonly isProfileCompleted$ = this.select((state) => state.profileStatus === ProfileStatus.COMPLETED);
  readonly isProfileScored$ = this.select((state) => state.profileStatus === ProfileStatus.SCORED);
  readonly showProfileBanner$ = this.select(AdviceSelectors.showProfileBanner);
  readonly profileType$ = this.select(AdviceSelectors.profileType);
  /**
   * Undefined as long as the state holds no computed profile.
   */
  readonly situation$ = this.select((state) => state.computedProfile?.situation);
  readonly risk$ = this.select((state) => state.computedProfile?.risk);
  /**
   * Fires for either outcome and doesn't say which. `QuestionnaireFlow.loadProfile` reads
   * `hasInvestorProfileLoaded$` afterwards to find out.
   */
  readonly loadInvestorProfileFinished$ = this.on(
    AdviceActions.investorProfileLoadSuccess,
    AdviceActions.investorProfileLoadFailed,
  );
  readonly profileComputationSuccessAction$ = this.on(AdviceActions.profileComputationSuccess);

  readonly topics$ = this.select((state) => state.topicsMenuItems);
  readonly currentStepIdx$ = this.select((state) => state.currentStepIdx);
  readonly currentQuestionGroup$ = this.select(AdviceSelectors.currentQuestionGroup);
  readonly isFirstQuestion$ = this.select(AdviceSelectors.isFirstQuestion);
  readonly isLastQuestion$ = this.select(AdviceSelectors.isLastQuestion);
  readonly questionsLoadSuccessAction$ = this.on(AdviceActions.questionsLoadSuccess);
  readonly questionsLoadFailure$ = this.on(AdviceActions.questionsLoadFailed);
  /**
   * Fires for each accepted save, including one that leaves questions unanswered or whose profile
   * computation is still to come.
   */
  readonly saveQuestionnaireSuccessAction$ = this.on(AdviceActions.saveQuestionnaireSuccess);
  readonly saveQuestionnaireFailure$ = this.on(AdviceActions.saveQuestionnaireFailed);

  readonly selectCurrentProject$ = this.select((state) => state.selectedProject);
  readonly selectCurrentProfitSharingAdvice$ = this.select((state) => state.currentProfitSharingAdvice);
  readonly selectAdvicesAgreementDocument$ = this.select((state) => state.adviceAgreementDocument);
  readonly selectProfitSharingAdviceIds$ = this.select((state) => state.profitSharingAdviceIds);
  readonly loadCurrentProjectSuccessAction$ = this.on(AdvisableProductActions.loadCurrentProjectSuccess);
  readonly projectCreationSuccessAction$ = this.on(AdvisableProductActions.projectCreationSuccess);
  readonly updateProfitSharingAdviceSuccessAction$ = this.on(
    ProfitSharingAdviceActions.updateProfitSharingAdviceSuccess,
  );
  readonly createProfitSharingAdvisedOrdersSuccessAction$ = this.on(
    AdvisedOrderActions.createProfitSharingAdvisedOrdersSuccess,
  );
  readonly agreementDocumentStatusUpdateSuccess$ = this.on(
    AgreementDocumentActions.documentStatusUpdateSuccess,
  );
  /**
   * Joins two steps, creating the document and updating its status; a listener can't tell from the
   * event which of them failed.
   */
  readonly agreementDocumentSignatureFailure$ = this.on(
    AgreementDocumentActions.documentToSignCreationFailure,
    AgreementDocumentActions.documentStatusUpdateFailure,
  );

  readonly adviceStatus$ = this.select((state) => state.adviceStatus);
  readonly adviceIframe$ = this.select((state) => state.adviceIframe);
  readonly advisableProducts$ = this.select((state) => state.advisableProducts);
  /**
   * Going from two products to three emits nothing, since the result stays true.
   */
  readonly hasAdvisableProducts$ = this.select((state) => state.advisableProducts.length > 0);
  readonly currentAdvisableProduct$ = this.select((state) => state.currentAdvisableProduct);
  readonly arbitrationAdvice$ = this.select((state) => state.arbitrationAdvice);
  readonly arbitrationProject$ = this.select((state) => state.arbitrationProject);
  readonly adviceArbitrationProductId$ = this.select((state) => state.arbitrationAdvice?.productId);
  readonly advisableProductAlertForCurrentArbitrationProduct$ = this.select(
    AdviceSelectors.alertOfArbitrationProduct,
  );
  readonly validateConsentSuccess$ = this.on(AdviceActions.validateConsentSuccess);
  readonly acceptAdviceArbitrationSuccess$ = this.on(AdviceActions.acceptRoboAdvisorAdviceSuccess);
  readonly advisableProductAlertDeleteFails$ = this.on(
    AdvisableProductAlertActions.advisableProductAlertDeleteFails,
  );
  readonly advisableProductAlertSaveFails$ = this.on(
    AdvisableProductAlertActions.advisableProductAlertSaveFails,
  );

  getQuestionByCode(code: string): Observable<QuestionItem | null> {
    return this.select(AdviceSelectors.questionByCode(code));
  }

  ordersByProductId$(productId: string): Observable<readonly AdvisedOrder[]> {
    return this.select(AdviceSelectors.ordersByProductId(productId));
  }

  /**
   * `store.select` drops a result identical by reference to the previous one. A `read` that builds
   * a new array or object on each call would therefore emit on every state change, so derived
   * collections belong in a memoised selector.
   */
  private select<T>(read: (state: AdviceState) => T): Observable<T> {
    return this.store.select((root: object) => read(selectAdviceState(root)));
  }

  /**
   * Matches an action of any listed type. `Actions` emits after the reducers have run, so a
   * listener already finds the updated state.
   */
  private on(...events: ActionCreator[]): Observable<void> {
    return this.actions.pipe(
      ofType(...events),
      map(() => undefined),
    );
  }
}
