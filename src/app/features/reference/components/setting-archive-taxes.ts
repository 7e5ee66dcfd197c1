/*
 * Shows the archived rates as two tables under their headings, with app-load-state around them for
 * the load. The store gives the list of rates, ArchiveTaxRows splits it and writes the texts, and
 * the template hands each half to its own table. The store keeps the plain rates and this
 * component keeps the rows, which are built anew for each load.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { ArchiveTaxRows } from '../builders/archive-tax-rows';
import { SettingStore } from '../data/setting-store';
import { ArchiveTaxTable } from './archive-tax-table';

/** The past rates of the social contributions and of the income tax. */
@Component({
  selector: 'app-setting-archive-taxes',
  imports: [ArchiveTaxTable, Heading, LoadState, Paragraph, TranslatePipe],
  host: { class: 'block', '[class]': 'isAppMobile ? "" : "[&_:is(h2,th)]:uppercase"' },
  template: `
    <app-load-state [load]="tables">
      @if (tables.value(); as tables) {
        <app-heading class="[&>*]:mt-1 [&>*]:mb-1" variant="h2">
          {{ 'component.archive-taxes-dialog.social-contributions' | translate }}
        </app-heading>
        <app-paragraph color="grey">
          {{ 'component.archive-taxes-dialog.apply-to-france' | translate }}
        </app-paragraph>
        <app-archive-tax-table
          class="mt-4 mb-3"
          label="component.archive-taxes-dialog.social-contributions"
          [rows]="tables.socialContributions"
        />
        <app-paragraph color="grey">{{
          'component.archive-taxes-dialog.statement' | translate
        }}</app-paragraph>
        <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">
          {{ 'component.archive-taxes-dialog.income-taxes' | translate }}
        </app-heading>
        <app-archive-tax-table
          label="component.archive-taxes-dialog.income-taxes"
          [rows]="tables.incomeTaxes"
        />
      }
    </app-load-state>
  `,
})
export class SettingArchiveTaxes {
  private readonly store = inject(SettingStore);
  private readonly rows = inject(ArchiveTaxRows);

  /**
   * Read by the host's class binding: outside the mobile app, headings and table headers are in
   * capitals, including the headers inside the child tables.
   */
  protected readonly isAppMobile = inject(ContextProvider).isAppMobile;
  /**
   * Passed as a function, so that the call to the store can be made when loadOnVisit wants it. The
   * template shows the tables once a value is there.
   */
  protected readonly tables = loadOnVisit(() =>
    this.store.getArchiveTaxes().pipe(map(({ items }) => this.rows.build(items))),
  );

  constructor() {
    // Leaving the component empties the cached rates, so the next visit gets them from the API.
    // The same call drops the customer knowledge lists.
    inject(DestroyRef).onDestroy(() => this.store.clearCache());
  }
}
