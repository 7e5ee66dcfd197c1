/*
 * Shows the questionnaire on the origin of a payment in two set-ups, without a backend. A factory
 * replaces SettingFacade with a small object that offers translated origins, and a directive gives
 * each questionnaire its own facade and store, then fills that store from its input.
 */
import { Component, Directive, inject, input, OnInit } from '@angular/core';
import { ControlsFacade, type ControlsState, ControlsStore } from '@features/controls/public';
import { InvestmentProvideInformationComponent } from '@features/controls/public-ui/investment-provide-information-component';
import { type CustomerKnowledgeRepositories, SettingFacade } from '@features/reference/public';
import { TranslateService } from '@ngx-translate/core';
import { of } from 'rxjs';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * Runs as a provider factory, which is what allows the call to inject. The object has just the two
 * members returned below; use of another member of SettingFacade would find undefined.
 */
function offerOrigins(): Partial<SettingFacade> {
  const translate = inject(TranslateService);
  // Translates at the moment the factory runs, so texts not loaded by then appear as their keys,
  // and a later change of language does not reach them.
  const text = (key: string): string => String(translate.instant(key));
  // Emits synchronously on subscription and then completes. The other lists stay empty.
  const lists$ = of<CustomerKnowledgeRepositories>({
    professionList: [],
    grossAnnualProfessionalIncome: [],
    otherGainList: [],
    overallWealth: [],
    totalWealthAmount: [],
    paymentOrigin: ['SAVINGS', 'PROFESSIONAL_INCOMES', 'INHERITANCE', 'DONATION'].map((code) => ({
      code,
      label: code,
      translatedLabel: text(`component.customer-information.PAYMENT_ORIGIN.${code}`),
      description: text(`component.investment.investment-provide-information.form.origins-tooltips.${code}`),
    })),
  });
  return { customerKnowledgeRepositories$: lists$, loadCustomerKnowledgeRepositories: () => lists$ };
}

/** Gives the questionnaire controls of its own. */
@Directive({ selector: '[appControls]', providers: [ControlsFacade, ControlsStore] })
class WithControls implements OnInit {
  readonly appControls = input.required<Partial<ControlsState>>();
  /**
   * Resolves to the store provided on this same element, so the two examples do not share answers.
   */
  private readonly store = inject(ControlsStore);

  /**
   * Inputs are set by now; reading a required input in the constructor would throw. The state is
   * written once, so later changes of the input are not passed on.
   */
  ngOnInit(): void {
    // The input is spread last and can override the default of isPaymentOriginRequired.
    this.store.patchState({ isPaymentOriginRequired: true, ...this.appControls() });
  }
}

@Component({
  imports: [GalleryState, InvestmentProvideInformationComponent, OnDesktop, WithControls],
  providers: [{ provide: SettingFacade, useFactory: offerOrigins }],
  template: `
    <app-gallery-state name="Origin of a large payment: an inheritance or a gift needs a proof">
      <app-investment-provide-information-component
        [appControls]="{ bracket: 8000, originCodesThatNeedsProof: ['DONATION', 'INHERITANCE'] }"
      />
    </app-gallery-state>
    <app-gallery-state name="Outside the phone app, with buttons of its own">
      <app-investment-provide-information-component
        appOnDesktop
        previousButtonLabel="page.common.back"
        [appControls]="{ bracket: 1, canBeSkipped: true }"
      />
    </app-gallery-state>
  `,
})
export default class ControlsSection {}
