/*
 * Lists the postal addresses found among the help contacts, with a picture below them. When there
 * are none, it only signals this through `pageUnavailable` and leaves the reaction to the page
 * around it.
 */
import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map, tap } from 'rxjs';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { HelpFacade } from '../../data/help-facade';

/**
 * Rows are tracked by index because addresses are plain values without an id, and two contacts may
 * share the same one.
 */
@Component({
  selector: 'app-help-address-component',
  imports: [ExternalLinks, Heading, Icon, LoadState, TranslatePipe],
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{
      'component.help.address-page.title' | translate
    }}</app-heading>
    <app-load-state [load]="addresses">
      @for (address of addresses.value(); track $index) {
        <div class="tq5-theme-layer-xs mb-3 flex flex-wrap items-start gap-4 p-4">
          <span class="ring-icon"><app-icon name="tq5:address" /></span>
          <address
            class="min-w-0 flex-[1_1_10rem] not-italic select-text"
            [appExternalLinks]="address"
          ></address>
        </div>
      }
      <img class="mx-auto block mt-8" alt="" width="200" height="150" [src]="picture" />
    </app-load-state>
  `,
})
export class HelpAddressComponent {
  readonly pageUnavailable = output();

  private readonly facade = inject(HelpFacade);
  protected readonly picture = EnvironmentHelper.getImagesUrl('write-us-image.svg');
  /**
   * Contacts without an address are dropped before the count, so three contacts that all lack one
   * give a length of 0 and emit the event. `||` skips the emit for any other length, and `tap`
   * passes the list on unchanged either way.
   */
  protected readonly addresses = loadOnVisit(() =>
    this.facade.loadContacts().pipe(
      map((contacts) => contacts.map(({ postalAddress }) => postalAddress).filter(Boolean)),
      tap(({ length }) => length || this.pageUnavailable.emit()),
    ),
  );
}
