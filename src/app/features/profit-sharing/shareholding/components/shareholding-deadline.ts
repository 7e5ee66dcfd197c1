/*
 * Shows the end of a period in Paris time and, close to that end, a warning with the days left.
 * The parent supplies both inputs, so the day count is not derived from the end date here and the
 * two must describe the same period. Each of the two paragraphs has its own condition and can show
 * without the other.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { Texts } from '@design-system/formatters/texts';
import { Icon } from '@design-system/text/icon';
import { parisDateTime } from '../builders/operation-status';

const END_ALERT_THRESHOLD = 3;

/** Until when one can take part, with a warning in the last days. */
@Component({
  selector: 'app-shareholding-deadline',
  imports: [Icon, TranslatePipe],
  host: { class: 'block text-sm' },
  template: `
    @let days = remainingDays();
    @if (isNear()) {
      <p class="m-0 flex items-center gap-1 font-bold text-warning-700">
        <app-icon name="warning" size="sm" />
        {{
          (days > 1
            ? 'component.ostrina.operation.remaining-days'
            : 'component.ostrina.operation.remaining-day'
          ) | translate: { days }
        }}
      </p>
    }
    @if (dateTime(); as dateTime) {
      <p class="m-0">
        {{ 'component.ostrina.deadline' | translate }} <strong>{{ dateTime }}</strong>
        {{ 'component.common.paris-time' | translate }}
      </p>
    }
  `,
})
export class ShareholdingDeadline {
  readonly end = input.required<Dayjs>();
  readonly remainingDays = input.required<number>();

  private readonly texts = inject(Texts);

  /**
   * The bounds are 1 to 3 inclusive: 3 warns, 4 does not, and 0 or a negative count shows no
   * warning.
   */
  protected readonly isNear = computed(
    () => this.remainingDays() > 0 && this.remainingDays() <= END_ALERT_THRESHOLD,
  );
  /**
   * An end that is no date gives an empty string, which hides the whole deadline paragraph in the
   * template.
   */
  protected readonly dateTime = computed(() =>
    parisDateTime(this.end(), (parts) => this.texts.get('component.common.date-time', parts)),
  );
}
