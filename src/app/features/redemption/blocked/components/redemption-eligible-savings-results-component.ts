/*
 * Displays what the chosen case would release: a total, a net figure when there is one, then each
 * savings line with its available and locked-in parts. Three facade streams feed the template as
 * signals, and the class itself computes nothing. A line with the voluntary payments flag shows a
 * note in place of the two parts. A last section on tax appears only when the savings have both
 * voluntary investments and income tax.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';

/**
 * Becomes part of the template string at build time, so it has to stay a constant that the Angular
 * compiler can evaluate; the translations that use it are looked up at render time.
 */
const TEXTS = 'component.redemption.eligible-savings-results';

/** What the case releases at its date, plan by plan. */
@Component({
  selector: 'app-redemption-eligible-savings-results-component',
  imports: [ContextUnitPipe, ExternalLinks, RedemptionStepTitleComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (savings(); as savings) {
      <app-redemption-step-title-component class="md:hidden" [title]="release()?.label" />
      <p class="soft">{{ savings.estimationAt }}</p>
      <section class="tq5-theme-layer-xs p-4">
        <p class="soft">{{ '${TEXTS}.eligible-amount-title' | translate }}</p>
        <p class="amount-lg brand">{{ amounts()?.amount | contextUnit }}</p>
        @if (amounts()?.netAmount; as netAmount) {
          <dl class="rows">
            <div>
              <dt>{{ '${TEXTS}.eligible-net-amount-title' | translate }}</dt>
              <dd class="amount">{{ netAmount | contextUnit }}</dd>
            </div>
          </dl>
        }
        @for (saving of savings.redeemableSavings; track saving.id) {
          <hr class="divider mt-4" />
          <dl class="rows">
            <div>
              <dt class="font-semibold text-primary-600">{{ saving.title }}</dt>
              <dd class="amount font-bold">{{ saving.referenceAmount | contextUnit }}</dd>
            </div>
            @if (!saving.hasDeductibleVoluntaryPaymentsCompartment) {
              <div>
                <dt>{{ '${TEXTS}.available-savings' | translate }}</dt>
                <dd class="amount font-normal">{{ saving.availableAmount | contextUnit }}</dd>
              </div>
              <div>
                <dt>{{ '${TEXTS}.locked-in-savings' | translate }}</dt>
                <dd class="amount font-normal">{{ saving.lockedInAmount | contextUnit }}</dd>
              </div>
            }
          </dl>
          @if (saving.hasDeductibleVoluntaryPaymentsCompartment) {
            <p class="soft tq5-theme-p2 mt-1">
              {{ '${TEXTS}.locked-in-savings-voluntary-investments' | translate }}
            </p>
          }
        }
      </section>
      @if (savings.hasVoluntaryInvestments && savings.hasIncomeTax) {
        @let amount = amounts()?.deductibleVoluntaryPaymentsAmount | contextUnit;
        <section class="tq5-theme-layer-xs grid grid-cols-1 gap-2 p-4">
          <h2 class="text-base font-bold">{{ '${TEXTS}.zoom-title' | translate }}</h2>
          <p>{{ '${TEXTS}.investment-on-PERCO' | translate }}</p>
          <ul class="grid list-disc gap-1 pl-5 marker:text-primary-600">
            <li>{{ '${TEXTS}.progressive-scale' | translate }}</li>
            <li>{{ '${TEXTS}.single-lump-sum' | translate }}</li>
          </ul>
          <p
            class="[&_strong]:whitespace-nowrap"
            [appExternalLinks]="'${TEXTS}.can-exclude' | translate: { amount }"
          ></p>
        </section>
      }
    }
  `,
})
export class RedemptionEligibleSavingsResultsComponent {
  private readonly facade = inject(RedemptionFacade);

  /**
   * Serves only the title shown on small screens, and is read with `?.` because the signal is
   * undefined until the stream emits.
   */
  protected readonly release = toSignal(this.facade.selectedEarlyRelease$);
  /**
   * Decides whether anything is rendered: until it holds a value the whole template stays blank,
   * whatever the other two signals hold.
   */
  protected readonly savings = toSignal(this.facade.redeemableSavingData$);
  protected readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);
}
