/*
 * Lays out the breakdown of a scheme: a graph over the remaining time, then the distribution as a
 * list. Both read the same breakdown board, and without a board nothing is rendered. The graph and
 * its title need more than one unit left, since a single point in time has no evolution to draw.
 * The graph is deferred behind a placeholder of fixed height, so the list below it does not jump
 * much when the chart arrives.
 */
import { Component, input } from '@angular/core';
import type { CompositionGroup } from '@core/models/saving-values';
import { TranslatePipe } from '@ngx-translate/core';
import type { DirectedSchemeVm } from '../../models/directed-scheme';
import { DirectedSchemeEvolutionCurrentDistributionComponent } from './directed-scheme-evolution-current-distribution-component';
import { DirectedSchemeEvolutionGraphComponent } from './directed-scheme-evolution-graph-component';

/**
 * Partial on purpose of the type: a group without an entry simply gets no title line, while its
 * graph is still drawn.
 */
const BREAKDOWN_TYPES: Readonly<Partial<Record<CompositionGroup, string>>> = {
  FUND: 'component.directed-scheme-evolution.title.breakdown-type.fund',
  ASSET_CLASS: 'component.directed-scheme-evolution.title.breakdown-type.asset-class',
  INDEX: 'component.directed-scheme-evolution.title.breakdown-type.index',
};

/** How a scheme spreads the savings until the retirement date, and today. */
@Component({
  selector: 'app-directed-scheme-evolution-component',
  imports: [
    DirectedSchemeEvolutionCurrentDistributionComponent,
    DirectedSchemeEvolutionGraphComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (scheme().breakdownBoard; as board) {
      @if ((board.unitsLeft ?? 0) > 1) {
        @if (breakdownTypes[board.type]; as type) {
          <p class="mb-2 font-semibold">
            {{
              'component.directed-scheme-evolution.title.label'
                | translate: { breakdownType: (type | translate) }
            }}
          </p>
        }
        @defer (on immediate) {
          <app-directed-scheme-evolution-graph-component class="mb-1" [breakdownBoard]="board" />
        } @placeholder {
          <div class="h-56"></div>
        }
      }
      <app-directed-scheme-evolution-current-distribution-component
        [distributions]="board.distributionAtDate"
      />
    }
  `,
})
export class DirectedSchemeEvolutionComponent {
  /**
   * A board with unitsLeft of 2 shows graph and list; with 1, 0 or null it shows the list alone.
   */
  readonly scheme = input.required<DirectedSchemeVm>();

  protected readonly breakdownTypes = BREAKDOWN_TYPES;
}
