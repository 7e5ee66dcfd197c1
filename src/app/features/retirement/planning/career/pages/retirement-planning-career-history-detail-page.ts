/*
 * Lets the user choose a year and lists the career periods that touch it. The periods of the
 * facade's history give the picker its first and last date, and without any period there is no
 * picker. The event of a chosen year filters the same periods into a signal, which the template
 * shows as panels, with a warning colour for a time without record. An undefined selection shows
 * nothing, whereas an empty one says that the year has no period.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { Card } from '@design-system/cards/card';
import { CardPanel } from '@design-system/cards/card-panel';
import { PageLayout } from '@design-system/page/page-layout';
import { Badge } from '@design-system/text/badge';
import { Heading } from '@design-system/text/heading';
import { YearPicker } from '@widgets/dates/year-picker';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import type { CareerPeriodVM } from '../../models/retirement-plan';
import { periodsOfYear, spanOf } from '../builders/career-graph';
import { CareerPeriodSummary } from '../components/career-period-summary';

const TEXTS = 'page.retirement.planning.career-history';

@Component({
  selector: 'app-retirement-planning-career-history-detail-page',
  imports: [Badge, Card, CardPanel, CareerPeriodSummary, Heading, PageLayout, TranslatePipe, YearPicker],
  template: `
    <app-page-layout>
      <app-card>
        <div class="card-text grid grid-cols-1 gap-3">
          <app-heading variant="h2" class="[&>*]:m-0">{{ '${TEXTS}.graph.title' | translate }}</app-heading>
          <p>{{ '${TEXTS}.detail.select-date' | translate }}</p>
          @if (span(); as span) {
            <app-year-picker
              class="md:max-w-64"
              label="${TEXTS}.detail.year"
              [control]="dateControl"
              [minDate]="span.minDate"
              [maxDate]="span.maxDate"
              (yearSelected)="onYearSelected($event)"
            />
          }
          <div class="grid grid-cols-1 gap-1" aria-live="polite">
            @for (period of selectedPeriods(); track period) {
              @let isUnknown = period.status === 'UNKNOWN';
              <app-card-panel [backgroundColor]="isUnknown ? 'warning' : 'blue'">
                @if (!isUnknown && period.sector) {
                  <app-badge
                    class="mb-2"
                    color="secondary"
                    variant="solid"
                    [text]="'${TEXTS}.detail.sector.' + period.sector | translate"
                  />
                }
                <app-career-period-summary [period]="period" />
              </app-card-panel>
              @if (!$last) {
                <hr class="divider" />
              }
            }
            @if (selectedPeriods()?.length === 0) {
              <p class="soft">{{ '${TEXTS}.detail.no-period' | translate }}</p>
            }
          </div>
        </div>
      </app-card>
    </app-page-layout>
  `,
})
export class RetirementPlanningCareerHistoryDetailPage {
  private readonly careerHistory = toSignal(inject(RetirementPlanningFacade).careerHistory$);
  /**
   * The periods as the history holds them, without the fillers of the graph: `periodsOfYear` does
   * not look at the status and would list those too.
   */
  private readonly allPeriods = computed(() => this.careerHistory()?.periods ?? []);

  /**
   * Undefined for an empty list, which hides the picker.
   */
  protected readonly span = computed(() => spanOf(this.allPeriods()));
  /**
   * Required by the picker and empty at first. The list does not follow its value but the
   * `yearSelected` event.
   */
  protected readonly dateControl = new FormControl<Dayjs | null>(null);
  /** Absent until a year is chosen. */
  protected readonly selectedPeriods = signal<CareerPeriodVM[] | undefined>(undefined);

  /**
   * Replaces the previous list as a whole. It is a snapshot: a history that changes later does not
   * alter it until a year is chosen again.
   */
  protected onYearSelected(year: Dayjs): void {
    // Only the year of the given day counts, and both ends are included: 2010 finds a period from
    // 2005 to 2010 as well as one from 2010 to 2015.
    this.selectedPeriods.set(periodsOfYear(this.allPeriods(), year.year()));
  }
}
