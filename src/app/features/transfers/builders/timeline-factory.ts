/*
 * Builds the parts of a timeline that do not depend on the kind of demand. Each dated step carries
 * its date twice, as text for display and as a Dayjs for sorting, but nothing is sorted here.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml, type TextParams } from '@core/helpers/escape-html';
import { Texts } from '@design-system/formatters/texts';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';

/** The steps and texts that every timeline of a demand has. */
@Injectable({ providedIn: 'root' })
export class TimelineFactory {
  private readonly texts = inject(Texts);

  buildTodayTimelineRafter(savedToday: boolean): TimelineRafter {
    // Taken once, so that the text and the sort key come from the same moment.
    const now = DateHelper.createDate();
    return {
      chipIcon: 'tq5:tltoday',
      chipIconSvg: true,
      isTodayRafter: true,
      hasBlueBackground: true,
      isActualOrPast: false,
      label: savedToday ? this.text('saved-demand') : undefined,
      rafterDate: this.text('today-rafter.date-label', { date: now.format('L') }),
      rafterSortDate: now,
    };
  }

  /**
   * A saved demand is in the past by nature, hence the look of an executed step.
   */
  buildSavedDemandTimelineRafter(date: Dayjs): TimelineRafter {
    return {
      ...this.buildTimelineRafterColorByStatus(true),
      label: this.text('saved-demand'),
      rafterDate: date.format('L'),
      rafterSortDate: date,
    };
  }

  /**
   * Without a date the estimate mark is left out, even if estimated is true.
   */
  buildTimelineEventDateLabel(date?: Dayjs, estimated = false): string {
    if (!date) return this.text('no-date');
    return estimated ? `${date.format('L')} ${this.text('estimated-date')}` : date.format('L');
  }

  /**
   * A base to spread into a step, which still lacks its label and dates.
   */
  buildTimelineRafterColorByStatus(executed = false): TimelineRafter {
    return { chipIcon: executed ? 'check' : 'none', hasBlueBackground: false, isActualOrPast: executed };
  }

  /** A step's label is shown as HTML, so the fund's name is escaped. */
  buildLabel(key: string, label = ''): string {
    return this.text(key, escapeHtml({ label }));
  }

  private text(key: string, params?: TextParams): string {
    return this.texts.get(`component.timeline.${key}`, params);
  }
}
