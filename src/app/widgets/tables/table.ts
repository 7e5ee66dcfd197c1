/*
 * Lays out projected content in two parts, a header for what carries `slot="header"` and a body
 * for the rest. The body styles its direct children as rows, so an element wrapped around several
 * rows counts as one row.
 */
import { Component, input } from '@angular/core';

export type TableHeaderBackground = 'none' | 'blue';

/** A frame around rows that the page supplies. What it marks with `slot="header"` stands in the header. */
@Component({
  selector: 'app-table',
  host: { class: 'tq5-component-table block' },
  template: `
    <div
      class="tq5-component-table-header rounded-t-lg *:p-3"
      [class.bg-blue-A200]="headerBackgroundColor() === 'blue'"
    >
      <ng-content select="[slot=header]" />
    </div>
    <div
      class="tq5-component-table-body *:overflow-hidden *:border *:border-grey-50 *:bg-white"
      [class]="spacedContent() ? 'space-y-1 *:rounded-md' : '*:not-first:border-t-0 *:last:rounded-b-lg'"
      [class.*:first:rounded-t-lg]="headerBackgroundColor() === 'none' && !spacedContent()"
      [class.*:hover:bg-primary-A100]="hoverable()"
    >
      <ng-content />
    </div>
  `,
})
export class Table {
  readonly headerBackgroundColor = input<TableHeaderBackground>('none');
  readonly hoverable = input(false);
  /**
   * True sets the rows apart, each with its own rounded corners. False joins them: all but the
   * first drop their top border, and the last rounds the bottom.
   */
  readonly spacedContent = input(false);
}
