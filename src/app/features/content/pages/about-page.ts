/*
 * Lists the ways to the legal notices and the terms of service, with the app version beneath them.
 * The rows are buttons rather than anchors: a click hands the entry's link to the page stack,
 * which does the navigating.
 */
import { Component, inject } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { PageStack } from '@core/navigation/page-stack';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-about-page',
  imports: [Icon, PageLayout, Paragraph, TranslatePipe],
  template: `
    <app-page-layout>
      <ul class="tq5-theme-layer-xs m-0 list-none divide-y divide-(--app-line) p-0">
        @for (entry of entries; track entry.link) {
          <li>
            <button
              type="button"
              class="flex w-full items-center gap-3 rounded-lg py-5 pr-3 pl-4 text-left font-semibold"
              (click)="pages.forward(entry.link)"
            >
              <span class="min-w-0 flex-1">{{ entry.label | translate }}</span>
              <app-icon name="keyboard_arrow_right" color="primary" />
            </button>
          </li>
        }
      </ul>
      <app-paragraph class="mt-7" variant="p2" color="grey" align="center">
        {{ 'page.about.version' | translate: { version } }}
      </app-paragraph>
    </app-page-layout>
  `,
})
export class AboutPage {
  protected readonly pages = inject(PageStack);
  protected readonly version = inject(ContextProvider).version;
  /**
   * The labels are translation keys that the template translates. The link also serves as the
   * tracking key of the loop, so two entries must not share one.
   */
  protected readonly entries = [
    { label: 'page.about.legal', link: AboutRoute.LEGAL_LINK },
    { label: 'page.about.tos', link: AboutRoute.TOS_LINK },
  ];
}
