/*
 * Sums up the simulation: the saver's dates, the validated quarters and the desired age, next to a
 * graph of the incomes. The data is read from the facade as signals, and the graph takes no inputs
 * because it reads the same facade, so both show the same choice. The component changes no data.
 * Its one action, the link to update the simulation, is traced and then left to the parent.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceEventType } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';
import { Card } from '@design-system/cards/card';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningSimulationSynthesisGraph } from './retirement-planning-simulation-synthesis-graph';

const TEXTS = 'page.retirement.planning.simulation-synthesis';
/**
 * Three of the row labels come from the texts of the estimation, and the graph takes two of its
 * own labels from the same group. Renaming a key there affects these places too.
 */
const SITUATION = 'page.retirement.planning.estimation.situation';

/**
 * A missing career history counts as 0 quarters. For the quarters, countKey comes before translate
 * because it settles the key from the number, and translate then fills the number into that text.
 * The other rows use `?.`, so their pipes receive undefined until the data is there and have to
 * cope with it.
 */
@Component({
  selector: 'app-retirement-planning-simulation-synthesis-component',
  imports: [
    Card,
    CountKeyPipe,
    Heading,
    Link,
    LocalDateFormatPipe,
    RetirementPlanningSimulationSynthesisGraph,
    TranslatePipe,
    YearsAndMonthsPipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let quarters = careerHistory()?.earnedQuarters ?? 0;
    <app-heading variant="h2" class="[&>*]:m-0">{{ '${TEXTS}.situation.title' | translate }}</app-heading>
    <app-card shadow="none">
      <div class="card-text grid grid-cols-1 gap-4 md:grid-cols-2 md:gap-6">
        <div class="border-grey-50 max-md:border-b max-md:pb-4 md:border-r md:pr-6">
          <dl class="rows mb-3">
            <div>
              <dt>{{ '${SITUATION}.birth-date' | translate }}</dt>
              <dd>{{ saver()?.birthDate | localDateFormat }}</dd>
            </div>
            <div>
              <dt>{{ '${SITUATION}.validate-quarters' | translate }}</dt>
              <dd>
                {{
                  'page.retirement.planning.common.quarters' | countKey: quarters | translate: { quarters }
                }}
              </dd>
            </div>
            <div>
              <dt>{{ '${SITUATION}.career-start-date' | translate }}</dt>
              <dd>{{ saver()?.careerStartDate | localDateFormat }}</dd>
            </div>
            <div>
              <dt>{{ '${TEXTS}.situation.desired-retirement-age' | translate }}</dt>
              <dd>{{ selected()?.age | yearsAndMonths }}</dd>
            </div>
          </dl>
          <app-link variant="p1" icon="tq5:link" (click)="updateSimulation()">{{
            '${TEXTS}.update-simulation' | translate
          }}</app-link>
        </div>
        <app-retirement-planning-simulation-synthesis-graph />
      </div>
    </app-card>
    <app-card backgroundColor="blue" shadow="none">
      <div class="card-text grid grid-cols-1 gap-2">
        <app-heading variant="h3" class="[&>*]:m-0">{{
          '${TEXTS}.revenue-additional.title' | translate
        }}</app-heading>
        <p class="font-semibold">{{ '${TEXTS}.revenue-additional.question' | translate }}</p>
        <p>{{ '${TEXTS}.revenue-additional.content' | translate }}</p>
      </div>
    </app-card>
  `,
})
export class RetirementPlanningSimulationSynthesisComponent {
  /**
   * Emits without a value. The parent decides on the route, so this component needs no navigation
   * service.
   */
  readonly navigateToRetirementPlanningHome = output();

  private readonly facade = inject(RetirementPlanningFacade);
  private readonly traces = inject(TraceService);
  /**
   * This signal and the two below start as undefined if their stream has not emitted yet, and
   * toSignal ends the subscription when the component is destroyed.
   */
  protected readonly saver = toSignal(this.facade.saver$);
  protected readonly careerHistory = toSignal(this.facade.careerHistory$);
  protected readonly selected = toSignal(this.facade.selectedPensionSimulation$);

  /**
   * The click is traced first because the listener may leave this page as soon as the output
   * emits. Nothing is cleared in the facade by this method: the saver stays stored, and the form
   * fills itself from saver$ when it opens again.
   */
  protected updateSimulation(): void {
    this.traces.trace({
      analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNING_SYNTHESE_UPDATE_SIMULATION_CLICK,
      type: TraceEventType.ACTION,
    });
    this.navigateToRetirementPlanningHome.emit();
  }
}
