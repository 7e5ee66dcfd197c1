/*
 * Sets a timeline in a card between a translated heading and a closing note. It only passes the
 * steps on; their order and wording come from the page.
 */
import { Component, input } from '@angular/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { Timeline } from './timeline';
import type { TimelineRafter } from './timeline-rafter';

/** When a transfer will have happened, step by step. */
@Component({
  selector: 'app-transfer-timeline-template-component',
  imports: [AlertComponent, Card, Heading, Paragraph, Timeline, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading variant="h3">{{ 'component.timeline.heading' | translate }}</app-heading>
    @if (hasTriggerFloorValue()) {
      <app-alert class="mb-3" type="info" text="component.timeline.floor-value-notice" />
    }
    <app-card>
      <div class="card-text">
        <app-timeline [timeline]="timeline()" />
        <hr class="divider my-4" />
        <app-paragraph variant="p2" color="grey">{{
          'component.timeline.nota-bene' | translate
        }}</app-paragraph>
      </div>
    </app-card>
  `,
})
export class TransferTimelineTemplateComponent {
  /**
   * With the default empty list the heading, the card and the note still appear, around a timeline
   * without steps. Unlike the inner timeline, this input's type allows no null or undefined
   * entries.
   */
  readonly timeline = input<readonly TimelineRafter[]>([]);
  /**
   * Adds an info alert between the heading and the card; the steps themselves do not change with
   * it.
   */
  readonly hasTriggerFloorValue = input(false);
}
