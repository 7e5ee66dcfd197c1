/*
 * Shows a CMS text inside the shared load state, which receives the whole load and not just its
 * value. A missing text and one with an empty content list both count as empty, so the empty title
 * and text serve for both.
 */
import { Component, input } from '@angular/core';
import type { PageLoad } from '@core/page/load-on-visit';
import { Cms } from '@design-system/alerts/cms';
import { LoadState } from '@design-system/feedback/load-state';
import type { CmsVm } from '../models/content';

/** A long CMS text on a card, with the states of its load. */
@Component({
  selector: 'app-legal-text',
  imports: [Cms, LoadState],
  host: { class: 'block' },
  template: `
    @let text = load().value();
    <app-load-state
      emptyTitle="page.about.empty-title"
      emptyText="page.about.empty-text"
      [load]="load()"
      [isEmpty]="!text?.content?.length"
    >
      <app-cms
        class="tq5-theme-layer-xs space-y-5 p-4 md:p-6 [&_h2]:mt-0 [&_h2]:mb-2 [&_hr]:mb-5"
        [cms]="text"
        [displayDivider]="displayDivider()"
      />
    </app-load-state>
  `,
})
export class LegalText {
  readonly load = input.required<PageLoad<CmsVm>>();
  readonly displayDivider = input(false);
}
