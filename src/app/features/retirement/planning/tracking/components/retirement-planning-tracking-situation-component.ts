/*
 * Sets the savings the plan expected beside the savings as they are, each split into the amount
 * invested and its performance. The figures come from project tracking, while the plan supplies
 * the date in the introduction and the evolution rate named beside the expected performance. A
 * current figure turns green once it has reached the expected one. Until tracking arrives, the
 * title shows alone.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

/**
 * Root of the translation keys, which the template string takes in when the decorator is
 * evaluated.
 */
const TEXTS = 'component.retirement.planning.tracking.situation';

/** The savings as the plan expected them, and as they are. */
@Component({
  selector: 'app-retirement-planning-tracking-situation-component',
  imports: [AmountGainOrLossContextUnitPipe, Card, ContextUnitPipe, Link, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <h2 class="tq5-component-heading mx-1 my-0">{{ '${TEXTS}.title' | translate }}</h2>
    @if (tracking(); as tracking) {
      <p class="soft mx-1">
        {{ '${TEXTS}.intro-1' | translate: { date: plan()?.modificationDate | localDateFormat } }}
        {{ '${TEXTS}.intro-2' | translate }}
      </p>
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        <app-card>
          <div class="card-text">
            <h3 class="tq5-component-heading mb-1">{{ '${TEXTS}.hypothesis.title' | translate }}</h3>
            <dl class="rows">
              <div>
                <dt>{{ '${TEXTS}.hypothesis.label' | translate }}</dt>
                <dd class="amount">{{ tracking.expectedInvestedAmount | contextUnit }}</dd>
              </div>
              <div>
                <dt>
                  {{
                    '${TEXTS}.hypothesis.performance'
                      | translate: { percentage: rate() | contextUnit: percent }
                  }}
                </dt>
                <dd class="amount">{{ tracking.expectedPerformanceAmount | amountGainOrLossContextUnit }}</dd>
              </div>
            </dl>
          </div>
        </app-card>
        <app-card>
          <div class="card-text">
            <h3 class="tq5-component-heading mb-1">{{ '${TEXTS}.current.title' | translate }}</h3>
            <dl class="rows">
              <div>
                <dt>{{ '${TEXTS}.current.label' | translate }}</dt>
                <dd
                  class="amount"
                  [class.text-success-700]="
                    reaches(tracking.currentInvestedAmount, tracking.expectedInvestedAmount)
                  "
                >
                  {{ tracking.currentInvestedAmount | contextUnit }}
                </dd>
              </div>
              <div>
                <dt>{{ '${TEXTS}.current.performance' | translate }}</dt>
                <dd
                  class="amount"
                  [class.text-success-700]="
                    reaches(tracking.currentPerformanceAmount, tracking.expectedPerformanceAmount)
                  "
                >
                  {{ tracking.currentPerformanceAmount | amountGainOrLossContextUnit }}
                </dd>
              </div>
            </dl>
          </div>
        </app-card>
      </div>
      @if (showTransfersLink()) {
        <app-link class="mx-1" icon="tq5:link" (click)="transfersLinkClicked.emit()">{{
          '${TEXTS}.transfers-edit-link' | translate
        }}</app-link>
      }
    }
  `,
})
export class RetirementPlanningTrackingSituationComponent {
  /**
   * Off by default. The link also sits inside the tracking block, so turning it on shows nothing
   * before the data is there.
   */
  readonly showTransfersLink = input(false);
  /**
   * Carries no value: the parent learns of the click and chooses where it leads.
   */
  readonly transfersLinkClicked = output();

  private readonly facade = inject(RetirementPlanningFacade);

  /**
   * Brings the enum value within reach of the template, which passes it to the contextUnit pipe to
   * format the rate.
   */
  protected readonly percent = ContextUnit.PERCENT;
  /**
   * May still be undefined when tracking is already shown, hence the optional access to the
   * modification date in the template.
   */
  protected readonly plan = toSignal(this.facade.validatedActionPlan$);
  protected readonly rate = toSignal(this.facade.validatedActionPlanEvolutionRate$);
  /**
   * Gates the whole content under the title; the plan and the rate do not hold it back.
   */
  protected readonly tracking = toSignal(this.facade.currentProjectTracking$);

  /**
   * Tells whether a current figure gets the success colour. Equal counts as reached: 1800 against
   * 1800 is true, 900 against 1800 is false, and a loss of 50 where 100 was expected, -50 against
   * -100, is true. The type tests matter because null >= 0 is true in JavaScript: without them a
   * missing amount could turn green. A real 0 still takes part in the comparison.
   */
  protected reaches(current?: number | null, expected?: number | null): boolean {
    return typeof current === 'number' && typeof expected === 'number' && current >= expected;
  }
}
