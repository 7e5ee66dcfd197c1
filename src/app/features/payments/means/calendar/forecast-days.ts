/*
 * Draws a list of days as a vertical timeline, with a shape before each day and a line down to the
 * next. The shape comes from the day's form, which completes a class name; the styles know
 * pentagon and hexagon, and another form would leave the marker without colour or outline.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ForecastDay } from '../../models/investment-method';

/** The days of one kind of fund, from the entry of the payment to its units. */
@Component({
  selector: 'app-forecast-days',
  imports: [TranslatePipe],
  host: { class: 'block' },
  styles: `
    li {
      position: relative;
      display: flex;
      gap: 0.875rem;
      padding-bottom: 1rem;
    }
    li:not(:last-child)::before {
      content: '';
      position: absolute;
      inset: 1.75rem auto 0.25rem calc(0.75rem - 1px);
      width: 2px;
      background: var(--color-primary-50);
    }
    .tq5-component-forcast-calendar-pentagon {
      background: var(--color-primary-600);
      clip-path: polygon(8% 8%, 92% 8%, 92% 64%, 50% 100%, 8% 64%);
    }
    .tq5-component-forcast-calendar-hexagon {
      background: var(--color-primary-200);
      clip-path: polygon(50% 0, 92% 25%, 92% 75%, 50% 100%, 8% 75%, 8% 25%);
    }
    li:last-child .tq5-component-forcast-calendar-hexagon {
      background: var(--color-secondary-600);
    }
  `,
  template: `
    <p class="soft mb-3">{{ label() | translate }}</p>
    <ol class="m-0 p-0">
      @for (day of days(); track $index) {
        <li>
          <span class="size-6 flex-none" [class]="'tq5-component-forcast-calendar-' + day.form"></span>
          <p class="min-w-0">
            <strong class="block">{{ day.title }}</strong> {{ day.label }}
          </p>
        </li>
      }
    </ol>
    <p class="soft tq5-theme-p2">{{ 'component.investment.forcast-calendar.deadlines-label' | translate }}</p>
  `,
})
export class ForecastDays {
  /**
   * A translation key, not a text: the template translates it, whereas the title and label of a
   * day are printed as they come.
   */
  readonly label = input.required<string>();
  /**
   * Shown in the given order. The last day has no line below it, and its hexagon takes the
   * secondary colour, so the final step has to come last.
   */
  readonly days = input.required<readonly ForecastDay[]>();
}
