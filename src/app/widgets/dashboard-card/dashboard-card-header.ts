/*
 * Draws the title and the subtitle of a card, both translated, from the fields meant for the
 * narrow layout.
 */
import { Component, input } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import type { CardHeader } from './dashboard-card';

@Component({
  selector: 'app-dashboard-card-header',
  imports: [Heading, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let header = this.header();
    @if (header.titleXs) {
      <app-heading
        class="[&>*]:m-0"
        variant="h4"
        color="primary"
        [align]="header.textCenter ? 'center' : 'left'"
      >
        {{ header.titleXs | translate }}
      </app-heading>
    }
    @if (header.subtitle && !header.textCenter) {
      <app-paragraph variant="p2" color="grey">{{ header.subtitle | translate }}</app-paragraph>
    }
  `,
})
export class DashboardCardHeader {
  /**
   * The two parts are tested apart: a header without titleXs still shows its subtitle, and
   * textCenter drops the subtitle even when there is no title to centre.
   */
  readonly header = input.required<CardHeader>();
}
