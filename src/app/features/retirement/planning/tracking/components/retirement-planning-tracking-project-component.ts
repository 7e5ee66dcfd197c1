/*
 * Shows the retirement age and the pension of the selected simulation in two cards, with an
 * optional link to change them. The simulation comes from the facade as a signal; until it has a
 * value the title stands alone, without a loading state. A click on the link is passed to the
 * parent, which decides what it leads to.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { Link } from '@design-system/links/link';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

/**
 * Root of the translation keys, inserted into the template string and so declared before the
 * decorator.
 */
const TEXTS = 'component.retirement.planning.tracking.project';

/** The age and the pension that the plan rests on. */
@Component({
  selector: 'app-retirement-planning-tracking-project-component',
  imports: [AmountContextUnitPipe, Card, Link, PeriodicPipe, TranslatePipe, YearsAndMonthsPipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <h2 class="tq5-component-heading mx-1 my-0">{{ '${TEXTS}.title' | translate }}</h2>
    @if (chosen(); as chosen) {
      <p class="soft mx-1">{{ '${TEXTS}.intro' | translate }}</p>
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        <app-card>
          <dl class="card-text">
            <dt class="soft">{{ '${TEXTS}.retirement-age' | translate }}</dt>
            <dd class="amount-lg whitespace-normal">{{ chosen.age | yearsAndMonths }}</dd>
          </dl>
        </app-card>
        <app-card>
          <dl class="card-text">
            <dt class="soft">{{ '${TEXTS}.pension-amount' | translate }}</dt>
            <dd class="amount-lg whitespace-normal">
              {{ chosen.pension.amount.value | amountContextUnit | periodic: chosen.pension.periodicity }}
            </dd>
          </dl>
        </app-card>
      </div>
      @if (showUpdateLink()) {
        <app-link class="mx-1" icon="tq5:link" (click)="updateLinkClicked.emit()">{{
          '${TEXTS}.update-link' | translate
        }}</app-link>
      }
    }
  `,
})
export class RetirementPlanningTrackingProjectComponent {
  /**
   * Off by default: a parent that turns the link on should also listen to updateLinkClicked, or
   * the click has no effect.
   */
  readonly showUpdateLink = input(false);
  readonly updateLinkClicked = output();

  /**
   * Age and pension are read from this one value, so the two cards cannot show different
   * simulations.
   */
  protected readonly chosen = toSignal(inject(RetirementPlanningFacade).selectedPensionSimulation$);
}
