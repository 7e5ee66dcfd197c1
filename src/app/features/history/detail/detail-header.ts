import { Component, input } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { DetailRow } from './detail-row';

/** The top of every detail. Projected rows follow its own three; other content stands between title and rows. */
@Component({
  selector: 'app-detail-header',
  imports: [DetailRow, Heading],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @if (title(); as title) {
      <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{ title }}</app-heading>
    }
    <ng-content />
    <dl class="rows tq5-theme-layer-xs m-0 px-4 pt-3 pb-4">
      <div
        appDetailRow
        label="component.history.request-date"
        format="date"
        [value]="date()"
        [always]="true"
      ></div>
      <div appDetailRow label="component.history.status" [value]="status()"></div>
      <div appDetailRow label="component.history.company" [value]="companyName()"></div>
      <ng-content select="[appDetailRow]" />
    </dl>
  `,
})
export class DetailHeader {
  /** Texts are shown as they are. */
  readonly title = input<string | null>();
  readonly date = input<string | null>();
  readonly status = input<string | null>();
  readonly companyName = input<string | null>();
}
