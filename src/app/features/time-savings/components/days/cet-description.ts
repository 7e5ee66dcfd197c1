/*
 * Explains the investment of days with fixed texts and, unless the gateway has no limit, a list of
 * the limits by family. Families without a `displayedDescription` are skipped.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';
import type { CetInterrogationOptions } from '../../models/cet';

/**
 * Inserted into the template string below, so it has to stay a constant that Angular can resolve
 * at build time.
 */
const TEXTS = 'component.cet.home.description';

/** What it means to invest days, and within which limits. */
@Component({
  selector: 'app-cet-description',
  imports: [ExternalLinks, Icon, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs grid gap-4 p-4' },
  template: `
    @if (options()?.isGatewayWithoutLimit) {
      <p>{{ '${TEXTS}.descriptions.limitless' | translate }}</p>
    } @else {
      <p>{{ '${TEXTS}.descriptions.limited' | translate }}</p>
      <ul class="grid gap-3 empty:hidden">
        @for (limit of options()?.additionalInformation; track limit.family) {
          @if (limit.displayedDescription; as text) {
            <li class="flex gap-2">
              <app-icon class="brand" name="event_available" />
              <span class="min-w-0" [appExternalLinks]="text"></span>
            </li>
          }
        }
      </ul>
    }
    <p class="rounded-md bg-primary-A100 p-3" [appExternalLinks]="'${TEXTS}.PER' | translate"></p>
  `,
})
export class CetDescription {
  /**
   * Until the options arrive, the limited wording shows with an empty list, which `empty:hidden`
   * takes out of the layout.
   */
  readonly options = input<CetInterrogationOptions>();
}
