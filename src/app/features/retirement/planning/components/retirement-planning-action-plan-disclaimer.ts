/*
 * Shows the disclaimer shared by all plans and, below it, the one for the type of the edited plan
 * when that is a capital outflow or a life annuity. The type comes from the facade as a signal, so
 * the text follows a change of objective.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';

const TEXTS = 'component.retirement.planning.action-plan.disclaimer';

@Component({
  selector: 'app-retirement-planning-action-plan-disclaimer',
  imports: [TranslatePipe],
  host: { class: 'soft tq5-theme-p3 mx-1 mt-6 block' },
  template: `
    <p data-testid="shared-disclaimer">{{ '${TEXTS}.shared' | translate }}</p>
    @switch (plan()?.type) {
      @case ('CAPITAL_OUTFLOW') {
        <p class="mt-2 font-semibold" data-testid="capital-disclaimer">
          {{ '${TEXTS}.capital-outflow.title' | translate }}
        </p>
        <p>{{ '${TEXTS}.capital-outflow.content' | translate }}</p>
      }
      @case ('LIFE_ANNUITY') {
        <p class="mt-2 font-semibold" data-testid="annuity-disclaimer">
          {{ '${TEXTS}.life-annuity.title' | translate }}
        </p>
        <p>{{ '${TEXTS}.life-annuity.content' | translate }}</p>
      }
    }
  `,
})
export class RetirementPlanningActionPlanDisclaimer {
  /**
   * Undefined until the stream first emits. The `?.` in the template then matches no case, and the
   * shared paragraph stands alone.
   */
  protected readonly plan = toSignal(inject(RetirementPlanningFacade).actionPlan$);
}
