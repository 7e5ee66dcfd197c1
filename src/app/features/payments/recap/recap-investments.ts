/*
 * Lists what is about to be paid: the total in the card's header, then each plan with its funds
 * and, where `taxTypeFor` finds one, its tax treatment. All of it is read from the facade as
 * signals, so the card follows changes of the demand. The simulation is handed on to the employer
 * contribution component below the card.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { taxTypeFor } from '@core/api/builders/investment-query-builder';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { InvestmentFacade } from '../data/investment-facade';
import { RecapComputedEmployerContribution } from '../flow/contribution/recap-computed-employer-contribution';

/**
 * Put into the template string when the class is defined; the parts joined with `+` inside the
 * braces are worked out at run time.
 */
const TEXTS = 'component.investment.recap';

/** The total, which unfolds into plans and funds, and what the employer adds to it. */
@Component({
  selector: 'app-recap-investments',
  imports: [ContextUnitPipe, ExpansionCard, RecapComputedEmployerContribution, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-expansion-card>
      <div app-expansion-card-header class="py-2">
        <p class="soft tq5-theme-p2">
          {{ '${TEXTS}.investments.investment-total' | translate }}
          {{ '${TEXTS}.investments.net' | translate }}
        </p>
        <p class="tq5-component-heading amount text-[min(var(--app-h1),9vw)] leading-tight">
          {{ total() | contextUnit }}
        </p>
      </div>
      <div class="grid grid-cols-1 gap-3">
        @for (product of products(); track product.id) {
          <section class="border-t border-(--app-line) pt-3">
            <h4 class="tq5-component-heading brand m-0" aria-level="2">{{ product.title }}</h4>
            @if (taxTypeFor(product, demand().taxFreeOpportunity); as type) {
              <p class="soft tq5-theme-p2">{{ '${TEXTS}.' + taxWording() + '.' + type | translate }}</p>
            }
            <dl class="rows mt-1">
              @for (line of product.investmentOptions; track line.investmentOptionId) {
                <div>
                  <dt>{{ line.fundDetailByFcp.title }}</dt>
                  <dd class="amount">{{ line.amount | contextUnit }}</dd>
                </div>
              }
            </dl>
          </section>
        }
      </div>
    </app-expansion-card>
    <app-recap-computed-employer-contribution [calculatedSimulationResponse]="simulation()" />
  `,
})
export class RecapInvestments {
  private readonly facade = inject(InvestmentFacade);
  /**
   * `requireSync` makes `toSignal` throw unless the stream emits at once. In return the type has
   * no undefined, which lets the template read `demand().taxFreeOpportunity` unguarded.
   */
  protected readonly demand = toSignal(this.facade.createVoluntaryInvestmentDemand$, { requireSync: true });
  /**
   * Until this emits, `taxWording` falls back to the "no-tns" texts.
   */
  private readonly taxDeductibility = toSignal(this.facade.taxDeductibility$);

  protected readonly total = toSignal(this.facade.createVoluntaryInvestmentDemandTotal$);
  protected readonly products = toSignal(this.facade.orderedAndGroupedProducts$);
  protected readonly simulation = toSignal(this.facade.calculatedSimulationVM$);
  /** "tns" stands for the self-employed, who can choose between two ceilings. */
  protected readonly taxWording = computed(() =>
    this.taxDeductibility()?.madelin ? 'deductibility-tns' : 'deductibility-no-tns',
  );
  /**
   * Templates reach only members of their class, so the imported function needs a field. It gets
   * the plan and the demand's choice, and a falsy result drops the paragraph.
   */
  protected readonly taxTypeFor = taxTypeFor;
}
