/*
 * Lets the user choose between a simulation based on a career statement and a quick one. Both are
 * drawn by the same template from the constants COMPLETE and QUICK, so they differ only in data. A
 * click is traced, its mode is stored in the facade, and then the parent is told to go on. The
 * form page later reads that mode to pick its steps and its next action.
 */
import { Component, computed, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RetirementPlanningTraces as Traces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceEventType } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';
import { MediaProvider } from '@core/context/media-provider';
import { Button } from '@design-system/buttons/button';
import { Badge } from '@design-system/text/badge';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementSimulationMode } from '../../models/retirement-values';

/**
 * `texts` is a prefix to which the template adds '.title', '.info', '.time' and '.button-label',
 * plus '.recommended' for the badge. A new offer needs all the texts that its flags call for.
 * isRecommended also gives the button its solid look.
 */
const COMPLETE = {
  texts: 'page.retirement.planning.home.complete-simulation',
  mode: RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION,
  analyticsData: Traces.RETIREMENT_PLANNING_ESTIMATE_MY_RETIREMENT_CLICK,
  isRecommended: true,
};
/**
 * Needs no '.recommended' text, since the badge is drawn only when isRecommended is true.
 */
const QUICK = {
  texts: 'page.retirement.planning.home.quick-simulation',
  mode: RetirementSimulationMode.QUICK_SIMULATION,
  analyticsData: Traces.RETIREMENT_PLANNING_GET_MY_SIMULATION_CLICK,
  isRecommended: false,
};

/** The two kinds of simulation. */
@Component({
  selector: 'app-retirement-planning-home-component',
  imports: [Badge, Button, Heading, Icon, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-5 md:grid-cols-[minmax(0,1fr)_auto_minmax(0,1fr)] md:gap-y-3' },
  template: `
    @for (offer of offers(); track offer) {
      @if (!$first) {
        <p class="soft flex items-center gap-3 text-sm font-semibold uppercase md:row-span-2 md:flex-col">
          <span class="min-h-px min-w-px flex-1 bg-grey-50"></span>
          {{ 'component.common.or' | translate }}
          <span class="min-h-px min-w-px flex-1 bg-grey-50"></span>
        </p>
      }
      <section class="grid grid-cols-1 md:row-span-2 md:grid-rows-subgrid">
        @if (offer.isRecommended) {
          <app-badge
            class="max-md:mb-3"
            color="tertiary"
            [size]="media.isMobile() ? 'md' : 'lg'"
            [text]="offer.texts + '.recommended' | translate"
          />
        }
        <div class="flex flex-col gap-3 md:row-start-2">
          <app-heading variant="h2" class="[&>*]:m-0">{{ offer.texts + '.title' | translate }}</app-heading>
          <p>{{ offer.texts + '.info' | translate }}</p>
          <p class="mb-1 flex items-center gap-2 font-bold">
            <app-icon name="schedule" size="sm" color="primary" />{{ offer.texts + '.time' | translate }}
          </p>
          <app-button
            class="mt-auto max-w-full md:self-end"
            [variant]="offer.isRecommended ? 'solid' : 'outline'"
            [label]="offer.texts + '.button-label'"
            (click)="choose(offer)"
          />
        </div>
      </section>
    }
  `,
})
export class RetirementPlanningHomeComponent {
  /**
   * Carries no value: the parent finds the chosen mode in the facade.
   */
  readonly continue = output();

  private readonly facade = inject(RetirementPlanningFacade);
  private readonly traces = inject(TraceService);
  protected readonly media = inject(MediaProvider);
  /**
   * On mobile the recommended offer comes first, at the top. On wider screens it comes second, on
   * the right, with the "or" separator in the middle column. Both arrays hold the same two
   * objects, so `track offer` moves the existing sections when the order flips instead of building
   * them again.
   */
  protected readonly offers = computed(() => (this.media.isMobile() ? [COMPLETE, QUICK] : [QUICK, COMPLETE]));

  /**
   * The mode has to be stored before the event goes out. Outputs call their listeners at once, so
   * a parent that navigates straight away would otherwise open the next page with the previous
   * mode.
   */
  protected choose({ analyticsData, mode }: typeof COMPLETE | typeof QUICK): void {
    this.traces.trace({ analyticsData, type: TraceEventType.ACTION });
    this.facade.setSimulationMode(mode);
    this.continue.emit();
  }
}
