/*
 * Shows when the validated plan last changed, the objective with the yearly effort it needs, and
 * the progress of the savings. The values are signals over facade streams, and the component asks
 * the facade to load the project and its follow-up again at each visit. The progress card reads
 * the same facade, so it needs no data passed down, just the two display options.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { ExternalLinks } from '@design-system/directives/external-links';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningActionPlanProgress } from './retirement-planning-action-plan-progress';

/**
 * Root of the translation keys used by the template, except for the title, which has a key of its
 * own.
 */
const TEXTS = 'component.retirement.planning.tracking';

/** The validated objective, and how far the savings have come. */
@Component({
  selector: 'app-retirement-planning-tracking',
  imports: [
    AlertComponent,
    AmountContextUnitPipe,
    Card,
    ExternalLinks,
    LocalDateFormatPipe,
    PeriodicPipe,
    RetirementPlanningActionPlanProgress,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (plan()?.modificationDate; as date) {
      <app-alert type="info" [text]="'${TEXTS}.last-modify' | translate: { date: date | localDateFormat }" />
    }
    <div class="mx-1 mt-1">
      <h2 class="tq5-component-heading m-0">{{ 'page.retirement.planning.tracking.title' | translate }}</h2>
      @if (objectiveAmount(); as objective) {
        <p
          class="mt-2"
          [appExternalLinks]="
            '${TEXTS}.objective'
              | translate
                : {
                    objectiveAmount: objective | amountContextUnit | periodic: objectivePeriodicity(),
                    neededAmount:
                      plan()?.effortToSave?.yearlyInvestment | amountContextUnit | periodic: 'YEARLY',
                  }
          "
        ></p>
      }
    </div>
    <app-card>
      <app-retirement-planning-action-plan-progress class="card-text" [editable]="false" [trackMode]="true" />
    </app-card>
  `,
})
export class RetirementPlanningTracking {
  private readonly facade = inject(RetirementPlanningFacade);

  /**
   * Without a modification date the notice about the last change is left out, and the rest still
   * shows.
   */
  protected readonly plan = toSignal(this.facade.validatedActionPlan$);
  /**
   * The sentence on the objective needs a truthy amount, so an objective of 0 hides it just as a
   * missing one does.
   */
  protected readonly objectiveAmount = toSignal(this.facade.validatedActionPlanObjectiveAmount$);
  /**
   * Applies to the objective alone: the needed amount beside it is a yearly investment and has a
   * fixed YEARLY period.
   */
  protected readonly objectivePeriodicity = toSignal(this.facade.validatedActionPlanObjectivePeriodicity$);

  constructor() {
    // At each visit: changes given up on the pages above are dropped, and a plan committed there shows.
    onEachVisit(() => {
      // The two loads are started together, without waiting for one another. What the project load
      // returns is passed back to onEachVisit; the result of this one is not.
      this.facade.loadCurrentFollowUp();
      return this.facade.loadCurrentProject();
    }).subscribe();
  }
}
