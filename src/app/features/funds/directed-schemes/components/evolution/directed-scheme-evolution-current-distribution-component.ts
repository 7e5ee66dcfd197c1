/*
 * Lists each support with its rate as a definition list, in the order received. Rates are
 * interpolated directly, so they keep the decimals and the decimal point of the number.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { SchemeDistributionVm } from '../../models/breakdown-board';

@Component({
  selector: 'app-directed-scheme-evolution-current-distribution-component',
  imports: [TranslatePipe],
  host: { class: 'block md:w-1/2' },
  template: `
    <p class="font-semibold">
      {{ 'component.directed-scheme-evolution.current-distribution.title' | translate }}
    </p>
    <dl class="rows divide-y divide-(--app-line) text-sm">
      @for (distribution of distributions(); track $index) {
        <div class="py-2">
          <dt>{{ distribution.supportLabel }}</dt>
          <dd class="amount">{{ distribution.distributionRate }} %</dd>
        </div>
      }
    </dl>
  `,
})
export class DirectedSchemeEvolutionCurrentDistributionComponent {
  /**
   * Rows are tracked by position, so two entries may share a label, even an empty one. An empty
   * array leaves the title above an empty list.
   */
  readonly distributions = input.required<readonly SchemeDistributionVm[]>();
}
