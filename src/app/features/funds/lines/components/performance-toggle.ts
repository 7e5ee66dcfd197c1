/*
 * Offers the known periods as a group of toggle buttons and reports the one pressed. It keeps no
 * choice of its own: the host passes the current period in and must pass the new one back after
 * `periodChange`. An empty value from the group is dropped, so the host receives only real
 * periods.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isNil } from 'es-toolkit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { PERFORMANCE_PERIODS, PerformancePeriod, PerformanceValues } from '../models/performance-period';

/** The choice between one, three and five years. A period without a performance cannot be chosen. */
@Component({
  selector: 'app-performance-toggle',
  imports: [ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-toggle-button-group
      size="sm"
      [attr.aria-label]="'component.fund.perf' | translate"
      [value]="period()"
      (valueChange)="$event && periodChange.emit($event)"
    >
      @for (period of periods; track period) {
        <app-toggle-button [value]="period" [disabled]="isNil(values()?.[period])">
          {{ 'component.common.date-range.' + period | translate }}
        </app-toggle-button>
      }
    </app-toggle-button-group>
  `,
})
export class PerformanceToggle {
  readonly period = input<PerformancePeriod>();
  /**
   * A period with a value of 0 can be chosen, as only null and undefined disable it. Without
   * `values` no period can be chosen.
   */
  readonly values = input<PerformanceValues | null>();
  readonly periodChange = output<PerformancePeriod>();

  protected readonly periods = PERFORMANCE_PERIODS;
  protected readonly isNil = isNil;
}
