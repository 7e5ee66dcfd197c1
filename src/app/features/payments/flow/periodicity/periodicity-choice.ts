/*
 * Asks how often the payment recurs, with one radio button for each periodicity that the facade
 * offers. The selection starts from the demand in the store and then lives in the local `chosen`
 * signal; nothing here writes it back. The host reads `selectedPeriodicity` and
 * `isPeriodicityValid` and does the storing.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { RadioButton } from '@design-system/inputs/radio-button';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { WithdrawalPeriodicity } from '../../models/investment-values';

@Component({
  selector: 'app-periodicity-choice',
  imports: [CmsMessages, MatRadioGroup, RadioButton, TranslatePipe],
  template: `
    <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
      <p id="periodicity-question">{{ 'component.investment.periodicity-choice.info.mobile' | translate }}</p>
      @if (choices(); as choices) {
        <mat-radio-group
          class="grid gap-3"
          aria-labelledby="periodicity-question"
          [value]="selectedPeriodicity()"
          (change)="chosen.set($event.value)"
        >
          @for (choice of choices; track choice.months) {
            <app-radio-button
              class="[&>label]:flex-row-reverse [&>label]:justify-between"
              [outline]="true"
              [value]="choice.months"
              [label]="choice.label"
            />
          }
        </mat-radio-group>
      }
    </app-cms-messages>
  `,
})
export class PeriodicityChoice {
  private readonly facade = inject(InvestmentFacade);
  private readonly periodicities = toSignal(this.facade.investmentAdditionalInformationPeriodicities$);

  protected readonly messages = toSignal(
    inject(InvestmentMessageFacade).getMessages('EC_EP_OP_VLIB_REGVVP_CHOIX'),
  );
  /**
   * Undefined until the periodicities arrive, which keeps the radio group out of the template. The
   * entries are copied to an array before the sort, so the source keeps its own order: keys 12, 1
   * and 3 are shown as 1, 3 and 12.
   */
  protected readonly choices = computed(() => {
    const periodicities = this.periodicities();
    return (
      periodicities &&
      Array.from(periodicities, ([months, label]) => ({ months, label })).sort((a, b) => a.months - b.months)
    );
  });
  /**
   * Read once, at creation: a later change of the demand does not move the selection. Monthly
   * steps in for null and undefined only.
   */
  protected readonly chosen = signal(
    this.facade.getStateSnapshot().createVoluntaryInvestmentDemand.periodicity ??
      WithdrawalPeriodicity.MONTHLY,
  );

  /** A period that is not offered is no selection. */
  readonly selectedPeriodicity = computed(() =>
    this.periodicities()?.has(this.chosen()) === false ? null : this.chosen(),
  );
  /**
   * Null and 0 both count as no answer. While the periodicities are still undefined, the initial
   * choice stands as it is.
   */
  readonly isPeriodicityValid = computed(() => !!this.selectedPeriodicity());
}
