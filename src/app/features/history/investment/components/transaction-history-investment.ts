/*
 * Renders one investment demand: a header, an optional notice, one card for each placement, and a
 * total when the detail has one. The parent hands in the finished detail; from its retraction
 * terms and a user right, the component decides whether the warning and its cancel button show. It
 * acts on nothing itself: a link in the warning and the cancel button leave as outputs for the
 * parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { Alerts } from '@design-system/alerts/alerts';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailHeader } from '../../detail/detail-header';
import { DetailRow } from '../../detail/detail-row';
import { DetailSection } from '../../detail/detail-section';
import { TransactionHistoryInvestmentViewModel } from '../builders/transaction-history-investment-view-model';
import type { InvestmentDetail } from '../models/investment-detail';
import { InvestmentCardComponent } from './investment-card-component';
import { InvestmentTotalCard } from './investment-total-card';

/** A right of the help centre, which also decides who is offered the retraction. */
const CODE_WARNING_MESSAGE = FeatureCode.EP_CO_CO;

/**
 * InvestmentCard carries no id, so the cards are tracked by position. The info text is HTML and
 * goes through appExternalLinks; interpolated, its tags would show as text.
 */
@Component({
  selector: 'app-transaction-history-investment',
  imports: [
    Alerts,
    Button,
    DetailHeader,
    DetailRow,
    DetailSection,
    ExternalLinks,
    InvestmentCardComponent,
    InvestmentTotalCard,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (investmentDetail(); as detail) {
      <app-detail-header
        [title]="detail.title"
        [date]="detail.requestDate"
        [status]="detail.statusLabel"
        [companyName]="detail.companyName"
      >
        @if (showWarningMessage()) {
          <div class="mb-4 grid grid-cols-1 gap-3 md:justify-items-start">
            <app-alerts class="w-full" [alerts]="alerts()" (navigationClick)="navigate.emit($event)" />
            @if (retractionIsApplicable()) {
              <app-button
                variant="outline"
                label="component.history.cancellation-button"
                (click)="retraction.emit()"
              />
            }
          </div>
        }
        <div
          appDetailRow
          label="component.history.initiator"
          [value]="showWarningMessage() ? ('component.history.default-assignment' | translate) : null"
        ></div>
        <div
          appDetailRow
          label="component.history.income-deductibility"
          [value]="detail.deductibilityLabel"
        ></div>
      </app-detail-header>
      @if (detail.info; as info) {
        <p class="m-0 mt-3 rounded-lg bg-info-200 p-4" [appExternalLinks]="info"></p>
      }
      <app-detail-section heading="component.history.to-placement" [count]="detail.issuingCount">
        @for (card of detail.investmentCards; track $index) {
          <app-investment-card [investmentCard]="card" />
        }
        @if (detail.investmentTotal; as total) {
          <app-investment-total-card [investmentTotal]="total" />
        }
      </app-detail-section>
    }
  `,
})
export class TransactionHistoryInvestment {
  /**
   * Without a detail the template renders nothing.
   */
  readonly investmentDetail = input<InvestmentDetail>();
  /** The address of a link in the warning. */
  readonly navigate = output<string>();
  /**
   * Carries no value. It fires from the cancel button, which needs both the user right and the
   * eligibility APPLICABLE.
   */
  readonly retraction = output();

  private readonly viewModel = inject(TransactionHistoryInvestmentViewModel);
  /**
   * Read once, when the component is created, and not a signal: a right that changes later has no
   * effect on this instance.
   */
  private readonly canSeeWarningMessage = inject(UserProvider).isAuthorized(CODE_WARNING_MESSAGE);
  private readonly terms = computed(() => this.investmentDetail()?.retraction);

  /**
   * Computed on demand, and the template reads it inside the warning block only, so no alert is
   * built while the warning is hidden.
   */
  protected readonly alerts = computed(() => this.viewModel.buildRetractionAlert(this.terms()));
  /**
   * Leaves the user right out. The button respects it because it sits inside the
   * showWarningMessage block, and would lose that condition if moved out.
   */
  protected readonly retractionIsApplicable = computed(() => this.terms()?.eligibility === 'APPLICABLE');
  /**
   * Missing terms count as NOT_APPLICABLE. With the right, REQUESTED gives the warning without the
   * button, and APPLICABLE gives both. The initiator row follows this signal too.
   */
  protected readonly showWarningMessage = computed(
    () => this.canSeeWarningMessage && (this.terms()?.eligibility ?? 'NOT_APPLICABLE') !== 'NOT_APPLICABLE',
  );
}
