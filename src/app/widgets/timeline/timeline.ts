import { Component, input, output } from '@angular/core';
import { TimelineCard } from './timeline-card';
import type { TimelineRafter } from './timeline-rafter';

/** The steps of an operation, past and to come, in the order given. */
@Component({
  selector: 'app-timeline',
  imports: [TimelineCard],
  host: { class: 'block', role: 'list' },
  template: `
    <section class="timeline">
      @for (rafter of timeline(); track $index) {
        @if (rafter) {
          <app-timeline-card [rafter]="rafter" (buttonClick)="buttonClick.emit($event)" />
        }
      }
    </section>
  `,
})
export class Timeline {
  readonly timeline = input<readonly (TimelineRafter | null | undefined)[] | null>();
  /** The `actionButtonType` of the step whose link was pressed. */
  readonly buttonClick = output<unknown>();
}
