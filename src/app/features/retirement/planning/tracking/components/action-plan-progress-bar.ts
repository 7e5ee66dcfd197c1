/*
 * Draws the savings as a bar with a legend under it. Project tracking and the validated plan come
 * from the facade as signals, and buildPlanProgress turns the two into the figures and percentages
 * that the template reads. Until tracking arrives a shimmer stands in. The bar and the row for
 * what is left need a current percentage, while the row for the current savings shows without one.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { HorizontalRepartitionBarComponent } from '@widgets/charts/horizontal-repartition-bar-component';
import { RepartitionBarColor } from '@widgets/charts/repartition-bar';
import { buildPlanProgress } from '../../builders/plan-progress';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

/**
 * Inserted into the template string when the decorator is evaluated, so it must be declared above
 * the class.
 */
const CAPTIONS = 'page.retirement.planning.action-plan.progress-bar.caption';

/** The savings of today on the way to the validated objective, with a marker where the plan expected them. */
@Component({
  selector: 'app-action-plan-progress-bar',
  imports: [
    AmountContextUnitPipe,
    HorizontalRepartitionBarComponent,
    PeriodicPipe,
    ShimmerLoading,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (progress(); as progress) {
      @if (progress.currentPercent !== undefined) {
        <div class="relative mb-3">
          <app-horizontal-repartition-bar-component
            data-testid="repartition-bar"
            size="sm"
            [repartitionBars]="repartitionBars()"
          />
          @if (progress.expected; as expected) {
            <i
              class="absolute -inset-y-1 -ml-px w-0.5 rounded-full bg-error-700"
              data-testid="expected-bar"
              [style.left.%]="expected.percent"
            ></i>
          }
        </div>
      }
      <dl class="rows md:flex md:flex-wrap md:gap-x-8">
        <div>
          <dt class="md:flex-none">
            <i class="swatch" [style.background]="color"></i>{{ '${CAPTIONS}.current-savings' | translate }}
          </dt>
          <dd>{{ progress.current | amountContextUnit | periodic: periodicity() }}</dd>
        </div>
        @if (progress.expected; as expected) {
          <div>
            <dt class="md:flex-none">
              <i class="swatch scale-x-20 bg-error-700"></i>{{ '${CAPTIONS}.expected-savings' | translate }}
            </dt>
            <dd>{{ expected.amount | amountContextUnit | periodic: periodicity() }}</dd>
          </div>
        }
        @if (progress.currentPercent !== undefined) {
          <div>
            <dt class="md:flex-none">
              <i class="swatch border border-solid border-grey-100"></i
              >{{ '${CAPTIONS}.rest-savings' | translate }}
            </dt>
            <dd>{{ progress.rest | amountContextUnit | periodic: periodicity() }}</dd>
          </div>
        }
      </dl>
    } @else {
      <app-shimmer-loading class="block h-24" />
    }
  `,
  styles: `
    .swatch {
      display: inline-block;
      width: 0.75rem;
      height: 0.75rem;
      margin-right: 0.5rem;
      border-radius: 2px;
    }
  `,
})
export class ActionPlanProgressBar {
  private readonly facade = inject(RetirementPlanningFacade);
  /**
   * Undefined until the facade emits. That does not hold back the display, as progress waits for
   * tracking alone.
   */
  private readonly plan = toSignal(this.facade.validatedActionPlan$);
  private readonly tracking = toSignal(this.facade.currentProjectTracking$);

  /**
   * Shared by the bar and the swatch of its caption, so that the legend matches the drawing.
   */
  protected readonly color = RepartitionBarColor.SAVINGS_CURRENT;
  protected readonly periodicity = toSignal(this.facade.validatedActionPlanObjectivePeriodicity$);
  /**
   * Gives undefined while there is no tracking, which puts the template on its shimmer branch.
   * With tracking but no plan yet, buildPlanProgress is called with an undefined plan, and the
   * figures are worked out again once the plan arrives.
   */
  protected readonly progress = computed(() => {
    const tracking = this.tracking();
    return tracking && buildPlanProgress(this.plan(), tracking);
  });
  /**
   * One bar whose ratio is the current percentage: 40 gives a ratio of 40. The fallback of 0
   * satisfies the type while progress is missing; the template does not draw the bar then. It
   * tests against undefined, not for truthiness, so a real 0 percent still shows an empty bar.
   */
  protected readonly repartitionBars = computed(() => [
    { ratio: this.progress()?.currentPercent ?? 0, bgColor: this.color },
  ]);
}
