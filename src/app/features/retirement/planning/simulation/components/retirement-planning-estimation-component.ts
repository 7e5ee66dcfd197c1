/*
 * Shows the result of a pension estimate: the saver's situation, a list of ages with the pension
 * at each, and a card for the age picked. The estimate and the choice both live in
 * RetirementPlanningFacade and are read here as signals. A pick goes through onAgeSelected to the
 * facade and comes back through selected, which draws the card. The component keeps no choice of
 * its own, so other readers of the facade, such as the page around it, follow the same one.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DateHelper } from '@core/helpers/date-helper';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Select } from '@design-system/pickers/select';
import { Heading } from '@design-system/text/heading';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { PensionSimulationVM } from '../../models/retirement-plan';
import { hasReachedAge, PENSION_PLANS, simulationAt } from '../builders/pension-figures';
import { EstimationQuestions } from './estimation-questions';
import { EstimationSituation } from './estimation-situation';
import { RetirementPlanningEstimationCardAgeComponent } from './retirement-planning-estimation-card-age-component';

/**
 * Put into the template by `${}` when the class is defined, unlike `{{ }}`, which Angular
 * evaluates on each render. It has to stay a plain constant so that the Angular compiler can
 * resolve the template text.
 */
const TEXTS = 'page.retirement.planning.estimation';

/**
 * Nothing is drawn before the estimate has arrived. The `as` aliases hold the value already
 * checked, so the inner bindings need no further null test. The list binds each whole
 * PensionSimulationVM as its value, which is why the change handler can pass the control's value
 * straight on.
 */
@Component({
  selector: 'app-retirement-planning-estimation-component',
  imports: [
    AlertComponent,
    EstimationQuestions,
    EstimationSituation,
    ExpansionCard,
    Heading,
    RetirementPlanningEstimationCardAgeComponent,
    Select,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (simulation(); as simulation) {
      @if (isFullRateRetirementAgeReached()) {
        <app-alert type="warning" text="${TEXTS}.situation.warning" />
      }
      <app-expansion-card [expanded]="true">
        <app-heading app-expansion-card-header variant="h2" class="[&>*]:m-0">{{
          '${TEXTS}.situation.title' | translate
        }}</app-heading>
        <app-estimation-situation [simulation]="simulation" />
      </app-expansion-card>
      <app-expansion-card [expanded]="true">
        <app-heading app-expansion-card-header variant="h2" class="[&>*]:m-0">{{
          '${TEXTS}.simulation.title' | translate
        }}</app-heading>
        <ul class="flex flex-wrap gap-x-5 gap-y-1">
          @for (plan of plans; track plan) {
            <li class="caption">
              <span class="size-3 flex-none rounded-full" [style.background-color]="plan.color"></span>
              {{ '${TEXTS}.simulation.' + plan.legend | translate }}
            </li>
          }
        </ul>
        <hr class="divider my-3" />
        <app-select
          itemValueProperty="value"
          [label]="'${TEXTS}.simulation.placeholder-list-age' | translate"
          [sheetTitle]="'${TEXTS}.simulation.placeholder-list-age' | translate"
          [control]="retirementSimulationSelectControl"
          [items]="retirementSimulationSelectItems()"
          (selectionChange)="onAgeSelected(retirementSimulationSelectControl.value)"
        />
        @if (selected(); as selected) {
          <app-retirement-planning-estimation-card-age-component
            class="mt-3"
            [pensionSimulation]="selected"
            [ageSelected]="selected.age"
            [legalRetirementAge]="simulation.legalRetirementAge"
            [fullRateRetirementAge]="simulation.fullRateRetirementAge"
          />
        }
      </app-expansion-card>
      <app-estimation-questions />
    }
  `,
})
export class RetirementPlanningEstimationComponent {
  private readonly facade = inject(RetirementPlanningFacade);
  /**
   * The three pipes are used as plain objects because the labels are put together in the class.
   * Listing a pipe in `imports` does not make it injectable, so each needs a provider.
   */
  private readonly ages = inject(YearsAndMonthsPipe);
  private readonly amounts = inject(AmountContextUnitPipe);
  private readonly periodic = inject(PeriodicPipe);
  private readonly saver = toSignal(this.facade.saver$);

  protected readonly plans = PENSION_PLANS;
  protected readonly simulation = toSignal(this.facade.retirementSimulation$);
  protected readonly selected = toSignal(this.facade.selectedPensionSimulation$);
  protected readonly retirementSimulationSelectControl = new FormControl<PensionSimulationVM | null>(null);
  /**
   * Undefined until an estimate with pensions is there. Each item pairs the simulation itself with
   * a label made of the age, a dash and the monthly pension.
   */
  protected readonly retirementSimulationSelectItems = computed(() =>
    this.simulation()?.pensionSimulations?.map((value) => {
      const pension = this.periodic.transform(this.amounts.transform(value.pension.amount.value), 'MONTHLY');
      return { value, label: `${this.ages.transform(value.age)} - ${pension}` };
    }),
  );
  /**
   * False while the birth date or the full-rate age is missing, so the warning does not flash up
   * during loading.
   */
  protected readonly isFullRateRetirementAgeReached = computed(() => {
    const [birthDate, age] = [this.saver()?.birthDate, this.simulation()?.fullRateRetirementAge];
    return !!birthDate && !!age && hasReachedAge(birthDate, age, DateHelper.createDate());
  });

  /**
   * The field initialisers have run by now, so selected can already be read in the callback.
   */
  constructor() {
    // A choice from an earlier estimate keeps its age and takes the amounts of this one.
    onEachVisit(() => this.facade.retirementSimulation$).subscribe((simulation) => {
      // With no choice held, nothing is written. With 64 held, the new estimate's entry for 64
      // replaces the old one; if simulationAt finds none, null is stored and the choice is
      // dropped.
      const held = this.selected();
      if (held) this.onAgeSelected(simulationAt(simulation, held.age) ?? null);
    });
  }

  /**
   * Picks from the list and the refresh on a visit both end here. Null means that no age is
   * chosen, which disables the page's main button.
   */
  protected onAgeSelected(simulation: PensionSimulationVM | null): void {
    this.facade.setSelectedPensionSimulation(simulation);
  }
}
