/*
 * Draws the card of one pension simulation: its age, the monthly amount with its bar, and a line
 * for each reduction or increase. The parent supplies the simulation, the chosen age and the two
 * reference ages, and the card compares them to decide on its highlight and labels. Nothing is
 * sent back, and the radio button is inert.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Icon } from '@design-system/text/icon';
import type { PensionSimulationVM } from '../../models/retirement-plan';
import { adjustmentsOf } from '../builders/pension-figures';
import { RetirementPlanningSimulationAmountBar } from './retirement-planning-simulation-amount-bar';

/**
 * Completed in the template by kind and plan name: a reduction on the complementary plan reads
 * simulation.malus-plan-complementary. When its years are 0, the key ends in -no-duration instead,
 * as there is no duration to put into the text.
 */
const TEXTS = 'page.retirement.planning.estimation';

/** The pension at one age. It only shows: the age is chosen above it. */
@Component({
  selector: 'app-retirement-planning-estimation-card-age-component',
  imports: [
    AmountContextUnitPipe,
    Icon,
    PeriodicPipe,
    RadioButton,
    RetirementPlanningSimulationAmountBar,
    TranslatePipe,
    YearsAndMonthsPipe,
  ],
  host: { class: 'block' },
  template: `
    @if (pensionSimulation(); as simulation) {
      @let isSelected = ageSelected() === simulation.age;
      <div
        class="grid grid-cols-1 gap-x-4 rounded-md bg-primary-A100 p-[12px] md:grid-cols-[auto_minmax(0,1fr)] md:p-4"
        [class]="isSelected ? 'md:ring-2 md:ring-primary-600' : ''"
      >
        <div class="md:border-r md:pr-4" [class]="isSelected ? 'border-primary-600' : 'border-grey-50'">
          <div class="flex gap-3 font-semibold">
            <app-radio-button inert class="max-md:hidden" [checked]="isSelected" />
            {{ simulation.age | yearsAndMonths }}
          </div>
          <div class="brand mt-1 text-sm font-bold max-md:hidden">
            @if (simulation.age === legalRetirementAge()) {
              <p>{{ '${TEXTS}.situation.legal-age' | translate }}</p>
            }
            @if (simulation.age === fullRateRetirementAge()) {
              <p>{{ '${TEXTS}.situation.full-rate-age' | translate }}</p>
            }
          </div>
        </div>
        <div class="grid grid-cols-1 gap-3">
          <div class="flex flex-wrap items-center gap-x-4 gap-y-2">
            <p class="amount-lg whitespace-normal" data-testid="pension">
              {{ simulation.pension.amount.value | amountContextUnit | periodic: 'MONTHLY' }}
            </p>
            <app-retirement-planning-simulation-amount-bar
              class="min-w-0 grow basis-full md:basis-56"
              [simulation]="simulation"
            />
          </div>
          @for (line of adjustmentsOf(simulation.pension); track $index) {
            @let amount = line.amount | amountContextUnit | periodic: 'MONTHLY';
            @let text = '${TEXTS}.simulation.' + line.kind + '-plan-' + line.name;
            <p class="flex gap-2 text-sm" [class]="line.kind === 'malus' ? 'malus' : 'gain'">
              <app-icon class="max-md:hidden!" name="tq5:alert" size="sm" />
              <span>
                @if (line.kind === 'bonus') {
                  {{ text | translate: { monthlyBonusAmount: amount } }}
                } @else if (line.years) {
                  {{
                    text
                      | translate
                        : { monthlyMalusAmount: amount, malusYears: (line.years | yearsAndMonths: false) }
                  }}
                } @else {
                  {{ text + '-no-duration' | translate: { monthlyMalusAmount: amount } }}
                }
              </span>
            </p>
          }
        </div>
      </div>
    }
  `,
  styles: `
    .malus {
      color: #ae1580;
    }
  `,
})
export class RetirementPlanningEstimationCardAgeComponent {
  /**
   * The card stays empty while this is null or undefined.
   */
  readonly pensionSimulation = input<PensionSimulationVM | null>();
  /**
   * Compared strictly with the age of the simulation, so 64 does not select a card for 64.25.
   */
  readonly ageSelected = input<number>();
  /**
   * Compared on its own, apart from the full rate age. When both equal the age of the card, both
   * labels appear.
   */
  readonly legalRetirementAge = input<number>();
  readonly fullRateRetirementAge = input<number>();

  /**
   * A template reaches only members of its class, hence this field for the imported function. It
   * builds new objects on each call, so the template tracks the lines by index; tracking by object
   * would recreate every line each time. Reductions come before increases, and amounts of 0 or
   * less are already left out.
   */
  protected readonly adjustmentsOf = adjustmentsOf;
}
