/*
 * Joins the career chart to its legend and feeds them from the facade's career history. The legend
 * emits the index of an entry, a signal keeps it, and the chart dims the bars of other series. In
 * the phone app, where the bars do not explain themselves, a link asks the parent to open the
 * detail instead.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { Link } from '@design-system/links/link';
import { CareerHistoryFactory } from '../../builders/career-history-factory';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { CareerChart } from './career-chart';
import { RetirementPlanningCareerHistoryGraphCaptionComponent } from './retirement-planning-career-history-graph-caption-component';

@Component({
  selector: 'app-retirement-planning-career-history-graph-component',
  imports: [CareerChart, Link, RetirementPlanningCareerHistoryGraphCaptionComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4 md:gap-6' },
  template: `
    <app-career-chart [periods]="careerPeriods()" [highlighted]="highlighted()" />
    @if (isAppMobile) {
      <app-link variant="p1" icon="tq5:link" (click)="navigateToDetail.emit()">{{
        'page.retirement.planning.career-history.graph.go-to-detail' | translate
      }}</app-link>
      <hr class="divider m-0 max-md:-mb-2" />
    }
    @if (careerPeriods().length) {
      <app-retirement-planning-career-history-graph-caption-component
        (itemSelected)="highlighted.set($event)"
      />
    }
  `,
})
export class RetirementPlanningCareerHistoryGraphComponent {
  /**
   * Only asks for the navigation, which is left to the parent.
   */
  readonly navigateToDetail = output();

  private readonly factory = inject(CareerHistoryFactory);
  private readonly careerHistory = toSignal(inject(RetirementPlanningFacade).careerHistory$);
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  /**
   * Null when no entry is pointed at, so that no bar is dimmed.
   */
  protected readonly highlighted = signal<number | null>(null);
  /**
   * The chart expects periods with their fillers, so the factory adds them here. Until a career
   * arrives it is given an empty list, which spares the template a separate loading case.
   */
  protected readonly careerPeriods = computed(() =>
    this.factory.buildCareerPeriodsGraph(this.careerHistory() ?? { periods: [] }),
  );
}
