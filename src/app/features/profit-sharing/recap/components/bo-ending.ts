/*
 * Closes the reply with a greeting and up to three notes: where the mail went, the deadline and
 * thanks for a donation. Each note depends on its own data and is left out when that is missing.
 * The donation comes from `buildRecap()`, which pairs the reply's gifts with their charities.
 * Values put into the translated notes pass through `escapeHtml` first.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { Icon } from '@design-system/text/icon';
import type { BoModel } from '../../models/bo-model';
import type { BoPlace } from '../../models/bo-place';
import type { BoPlaceReply } from '../../models/bo-reply';
import { buildRecap } from '../builders/bo-recap';

/**
 * Inserted into the template string, so it has to stay a constant that can be resolved at build
 * time.
 */
const TEXTS = 'component.transaction.bo.success';

/** What follows a reply. Of several charities, only the first is thanked. */
@Component({
  selector: 'app-bo-ending',
  imports: [ContextUnitPipe, EscapeHtmlPipe, ExternalLinks, Icon, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3 text-center wrap-anywhere *:m-0' },
  template: `
    <h2 class="text-xl font-semibold">{{ '${TEXTS}.greetings-succes' | translate }}</h2>
    @if (userEmail; as mail) {
      <p [appExternalLinks]="'${TEXTS}.mail-info' | translate: ({ mail } | escapeHtml)"></p>
    }
    @if (bo()?.displayedDeadlineDate; as date) {
      <p
        class="rounded-lg bg-white/10 px-4 py-3 [&_strong]:inline-block"
        [appExternalLinks]="'${TEXTS}.date-info' | translate: ({ date } | escapeHtml)"
      ></p>
    }
    @let donationAmount = gift()?.reply?.amount;
    @let charity = gift()?.charity?.label;
    @if (donationAmount && charity) {
      @let amount = donationAmount | contextUnit;
      <p class="grid justify-items-center gap-1 rounded-lg bg-white/10 px-4 py-3">
        <app-icon class="text-resin" name="tq5:donation" size="lg" />
        <span
          [appExternalLinks]="'${TEXTS}.greetings-donation' | translate: ({ amount, charity } | escapeHtml)"
        ></span>
      </p>
    }
  `,
})
export class BoEnding {
  /**
   * All three inputs may be missing or null; `buildRecap()` accepts that, so no guard is needed
   * here.
   */
  readonly bo = input<BoModel | null>();
  readonly boPlace = input<BoPlace | null>();
  readonly boPlaceReply = input<BoPlaceReply | null>();

  protected readonly userEmail = inject(UserProvider).getUserMail();
  /**
   * Undefined when there is no gift. The template also wants a label and a non-zero amount: 4.56
   * for a charity labelled "Forêts" is thanked, while an amount of 0 or an unmatched charity shows
   * nothing.
   */
  protected readonly gift = computed(() => buildRecap(this.boPlace(), this.boPlaceReply()).charities.at(0));
}
