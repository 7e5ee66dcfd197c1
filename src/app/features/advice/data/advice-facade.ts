/*
 * Turns method calls into NgRx actions and dispatches them on the store that comes from the base
 * class. The methods return nothing: a call goes through the reducer in the advice slice, and
 * callers see its effect through the inherited streams. Two methods dispatch a pair of actions,
 * and there the answers of the open screen must be stored before the second action goes out. The
 * class holds no state of its own, so what a call does depends on the position, product and advice
 * the slice holds at that moment.
 */
import { Injectable } from '@angular/core';
import type { AdviceRequest } from '@core/models/advice';
import type { AdviceType } from '@core/models/advice-values';
import type { QuestionnaireFormValues } from '../builders/questionnaire-factory';
import type { AdvisableProduct } from '../models/advice';
import type { AdvisableProductAlert } from '../models/advisable-product-alert';
import {
  AdviceActions,
  AdvisableProductActions,
  AdvisableProductAlertActions,
  AdvisedOrderActions,
  AgreementDocumentActions,
  ArbitrationActions,
  ProfitSharingAdviceActions,
} from './advice-actions';
import { AdviceStreams } from './advice-streams';

/** The investor profile, its questionnaire, and the advice that follows from it. Outcomes arrive on the streams. */
@Injectable({ providedIn: 'root' })
export class AdviceFacade extends AdviceStreams {
  loadInvestorProfile(): void {
    this.store.dispatch(AdviceActions.investorProfileLoad());
  }

  computeInvestorProfile(): void {
    this.store.dispatch(AdviceActions.computeInvestorProfile());
  }

  /**
   * When the questions arrive, the slice keeps the held position if the new questionnaire has a
   * screen there, so a reload need not send the employee back to the start.
   */
  loadQuestions(isAppMobile: boolean): void {
    this.store.dispatch(AdviceActions.questionsLoad({ isAppMobile }));
  }

  /**
   * Takes no form values, unlike the step forward, so this call does not store what was entered on
   * the open screen.
   */
  loadPreviousQuestions(): void {
    this.store.dispatch(AdviceActions.loadPreviousQuestions());
  }

  loadNextQuestions(values: QuestionnaireFormValues): void {
    // The reducer files the values under the position that is open when the action arrives. If the
    // move went first, they would be matched against the questions of the next screen.
    this.store.dispatch(AdviceActions.saveCurrentFormValue({ currentFormValues: values }));
    this.store.dispatch(AdviceActions.loadNextQuestions());
  }

  saveQuestionnaire(values: QuestionnaireFormValues, computeAfterSave = false): void {
    // Stored first, so that the slice already holds the answers of the open screen when the save
    // action goes out.
    this.store.dispatch(AdviceActions.saveCurrentFormValue({ currentFormValues: values }));
    this.store.dispatch(AdviceActions.saveQuestionnaire({ computeAfterSave }));
  }

  /**
   * Opens the first question group of the topic. The slice ignores an unknown code and a topic
   * that is still DISABLED.
   */
  selectTopicMenu(topicCode: string): void {
    this.store.dispatch(AdviceActions.loadTopic({ topicCode }));
  }

  /**
   * Despite its name, questionGroupId is used as the zero-based index of the group within the
   * topic's step: 1 opens the second group.
   */
  selectQuestionGroup(topicCode: string, questionGroupId: number): void {
    this.store.dispatch(AdviceActions.loadQuestionGroup({ topicCode, questionGroupId }));
  }

  /**
   * The reducer clears the held project as soon as this is dispatched, so the streams show none
   * until the answer arrives.
   */
  loadCurrentProject(productId: string): void {
    this.store.dispatch(AdvisableProductActions.loadCurrentProject({ productId }));
  }

  createProjectForCurrentAdvisableProduct(aim: string, horizon: number, productId: string): void {
    this.store.dispatch(
      AdvisableProductActions.createProjectForCurrentAdvisableProduct({ aim, horizon, productId }),
    );
  }

  /**
   * Dispatching this also clears the held profit sharing advice and its id. An update leaves both
   * in place until it succeeds.
   */
  createProfitSharingAdvice(request: AdviceRequest): void {
    this.store.dispatch(
      ProfitSharingAdviceActions.createProfitSharingAdvice({ createProfitSharingAdviceRequest: request }),
    );
  }

  updateProfitSharingAdvice(request: AdviceRequest): void {
    this.store.dispatch(
      ProfitSharingAdviceActions.updateProfitSharingAdvice({ updateProfitSharingAdviceRequest: request }),
    );
  }

  createProfitSharingAdvisedOrders(): void {
    this.store.dispatch(AdvisedOrderActions.createProfitSharingAdvisedOrders());
  }

  deleteProfitSharingAdviceOrdersByProductId(productId: string): void {
    this.store.dispatch(AdvisedOrderActions.deleteProfitSharingAdvisedOrdersByProductId({ productId }));
  }

  deleteAllProfitSharingAdviceOrders(): void {
    this.store.dispatch(AdvisedOrderActions.deleteAllProfitSharingAdvisedOrders());
  }

  createAdvicesDocumentToSign(adviceIds: readonly string[]): void {
    this.store.dispatch(AgreementDocumentActions.createAdvicesDocumentToSign({ adviceIds }));
  }

  /**
   * The document stays in the slice until the status update succeeds, and only then is it dropped.
   */
  updateAdviceAgreementDocument(agreementDocumentId: string): void {
    this.store.dispatch(AgreementDocumentActions.updateDocumentStatus({ agreementDocumentId }));
  }

  resetAdviceAgreementDocument(): void {
    this.store.dispatch(AgreementDocumentActions.resetAdviceAgreementDocument());
  }

  updateAdviceStatus(status: string): void {
    this.store.dispatch(AdviceActions.updateAdviceStatus({ status }));
  }

  validateConsent(): void {
    this.store.dispatch(AdviceActions.validateConsent());
  }

  loadAdvisableProducts(advisableProductType: AdviceType): void {
    this.store.dispatch(AdvisableProductActions.loadAdvisableProducts({ advisableProductType }));
  }

  setCurrentAdvisableProduct(advisableProduct: AdvisableProduct): void {
    this.store.dispatch(AdvisableProductActions.setCurrentAdvisableProduct({ advisableProduct }));
  }

  /**
   * Clears the current product together with the advice id, iframe and status. The selected
   * project and the profit sharing advice stay.
   */
  resetAdviceForCurrentProduct(): void {
    this.store.dispatch(AdvisableProductActions.resetAdviceForCurrentAdvisableProduct());
  }

  loadAdviceArbitration(): void {
    this.store.dispatch(ArbitrationActions.loadAdviceArbitration());
  }

  /**
   * The slice has no case for this action, so dispatching it changes none of the held advice by
   * itself.
   */
  acceptAdviceArbitration(): void {
    this.store.dispatch(AdviceActions.acceptRoboAdvisorAdvice());
  }

  loadAdvisableProductsAlerts(): void {
    this.store.dispatch(AdvisableProductAlertActions.load());
  }

  deleteAdvisableProductAlert(advisableProductAlert: AdvisableProductAlert): void {
    this.store.dispatch(AdvisableProductAlertActions.deleteAdvisableProductAlert({ advisableProductAlert }));
  }

  saveAdvisableProductAlert(advisableProductAlert: AdvisableProductAlert): void {
    this.store.dispatch(AdvisableProductAlertActions.saveAdvisableProductAlert({ advisableProductAlert }));
  }
}
