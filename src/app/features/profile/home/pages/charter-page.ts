/*
 * Shows a fixed, translated text in three sections on how personal data is used. It loads nothing
 * and holds no state: the main button goes back through the page stack, and the link in the last
 * section publishes the website's address on the event bus. The two texts of that last section are
 * set through `appExternalLinks`, while the others are interpolated, so markup in their
 * translations would appear as plain text.
 */
import { Component, inject } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';

/** What the keeper does with the employee's personal data. */
@Component({
  selector: 'app-charter-page',
  imports: [ExternalLinks, Heading, Link, PageLayout, TranslatePipe],
  template: `
    <app-page-layout [primaryAction]="understood">
      <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">
        {{ 'page.profile.charter.title' | translate }}
      </app-heading>
      <div class="tq5-theme-layer-xs divide-y divide-(--app-line) px-4 *:space-y-2 *:py-4 [&_h3]:m-0">
        <section>
          <app-heading variant="h3">{{
            'page.profile.charter.first-paragraph.title' | translate
          }}</app-heading>
          <p>{{ 'page.profile.charter.first-paragraph.first-part' | translate }}</p>
          <p>{{ 'page.profile.charter.first-paragraph.second-part' | translate }}</p>
        </section>
        <section>
          <app-heading variant="h3">{{
            'page.profile.charter.second-paragraph.title' | translate
          }}</app-heading>
          <p>{{ 'page.profile.charter.second-paragraph.first-part' | translate }}</p>
        </section>
        <section>
          <app-heading variant="h3">{{
            'page.profile.charter.third-paragraph.title' | translate
          }}</app-heading>
          <p [appExternalLinks]="'page.profile.charter.third-paragraph.first-part' | translate"></p>
          <app-link variant="p1" (click)="openWebsite()"
            ><span [appExternalLinks]="'page.profile.charter.third-paragraph.second-part' | translate"></span
          ></app-link>
        </section>
      </div>
    </app-page-layout>
  `,
})
export class CharterPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  /**
   * Held in a field so that the layout receives the same object at every change detection.
   */
  protected readonly understood = new ButtonConfig({
    label: 'page.profile.charter.understood',
    // Names no target, so where it leads is decided by `PageStack`. The `void` states that the
    // result is not waited for.
    onClick: () => void this.pages.back(),
  });

  /**
   * The page opens nothing itself; it leaves the address to whatever listens to this event. The
   * configuration is read at the tap, not when the page is built.
   */
  protected openWebsite(): void {
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', AppEnvironment.config.links.website);
  }
}
