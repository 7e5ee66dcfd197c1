/*
 * Renders a card that offers a document to download and tells where to send it, by e-mail, by post
 * or both. Everything shown derives from the one contact given as input: the template leaves out
 * the parts that have no data, and computed values supply the mail link and the sentence above the
 * postal address. A click on the download button goes out twice, on the application's event bus
 * and then to the host.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { isNil } from 'es-toolkit';
import { EventBus } from '@core/events/event-bus';
import { mailLink } from '@core/helpers/mail-link';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Card } from '@design-system/cards/card';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import type { DocumentContact } from './document-contact';

/**
 * Placed into the template's keys as the template is compiled, so it has to remain a constant that
 * Angular can evaluate.
 */
const TEXTS = 'component.document-contact';

/** A form to download, and where to send it. What the host places inside follows the download button. */
@Component({
  selector: 'app-document-contact-component',
  imports: [Card, DownloadButton, EscapeHtmlPipe, ExternalLinks, Icon, Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let contact = documentContact();
    <app-card>
      <div class="card-text grid grid-cols-1 gap-3">
        @if (contact.label) {
          <p class="text-lg/6 font-bold text-primary-600">{{ contact.label }}</p>
        }
        @if (contact.documentUrl; as url) {
          <p>{{ '${TEXTS}.document-to-complete-introduction' | translate }}</p>
          <app-download-button
            class="min-w-0!"
            [label]="contact.documentName | translate"
            (click)="download(url)"
          />
        }
        <ng-content />
        @if (contact.email && contact.isEmailShouldBeDisplayed) {
          <div class="mt-1 flex gap-3 border-t border-(--app-line) pt-4">
            <app-icon name="alternate_email" color="primary" />
            <div class="min-w-0 flex-1 wrap-anywhere">
              @if (contact.accountManagerCompany === 'BRV') {
                <p>
                  {{ '${TEXTS}.contact-to-display-brevalt-1' | translate }}
                  <app-link [inline]="true" [href]="mailLink()">{{ contact.email }}</app-link>
                  {{ '${TEXTS}.contact-to-display-brevalt-2' | translate }}
                </p>
                <p
                  class="mt-2"
                  [appExternalLinks]="
                    brevaltSubject() | translate: ({ contractId: contact.referenceContract } | escapeHtml)
                  "
                ></p>
              } @else {
                <p>
                  {{ '${TEXTS}.contact-to-display-email-1' | translate }}
                  <app-link [inline]="true" [href]="mailLink()">{{ contact.email }}</app-link>
                  @if (contact.objectEMail; as object) {
                    {{ '${TEXTS}.contact-to-display-email-2' | translate: { object } }}
                  }
                </p>
              }
            </div>
          </div>
        }
        @if (contact.address.length) {
          <div class="mt-1 flex gap-3 border-t border-(--app-line) pt-4">
            <app-icon name="mail" color="primary" />
            <div class="min-w-0 flex-1">
              <p>{{ postalIntroduction() | translate }}</p>
              <address lang="fr" class="mt-1 font-bold not-italic">
                @for (line of contact.address; track $index) {
                  <span class="block first:uppercase">{{ line }}</span>
                }
              </address>
            </div>
          </div>
        }
      </div>
    </app-card>
  `,
})
export class DocumentContactComponent {
  /**
   * The e-mail part needs both an address and `isEmailShouldBeDisplayed`. The company code 'BRV'
   * then selects a longer text, with a second paragraph that quotes the contract reference. That
   * reference is escaped before it enters the translated sentence, which may contain markup.
   */
  readonly documentContact = input.required<DocumentContact>();
  /** The key of the sentence that gives the e-mail's subject for Brevalt; by default that of an incoming transfer. */
  readonly brevaltSubject = input(`${TEXTS}.contact-to-display-brevalt-3`);
  /**
   * Emits the whole contact, not just its URL, once the bus has been told.
   */
  readonly documentDownload = output<DocumentContact>();

  private readonly bus = inject(EventBus);

  protected readonly mailLink = computed(() => {
    const { email, objectEMail } = this.documentContact();
    // The empty strings satisfy the types; the template renders the link only when there is an
    // e-mail address.
    return mailLink(email ?? '', objectEMail ?? '');
  });
  /**
   * Picks the sentence that fits what stands above it: post as the sole way, or as an alternative
   * to something else.
   */
  protected readonly postalIntroduction = computed(() => {
    const { email, isEmailShouldBeDisplayed } = this.documentContact();
    // Checked before the address, because a hidden e-mail leads to this sentence whether or not
    // the company has one.
    if (!isEmailShouldBeDisplayed) return `${TEXTS}.contact-to-display-mail-or-with-send-demand`;
    // Only null and undefined count as no e-mail here. An empty string still selects the sentence
    // that starts with 'Or'.
    return isNil(email) ? `${TEXTS}.contact-to-display-mail` : `${TEXTS}.contact-to-display-mail-or`;
  });

  /**
   * The template calls this inside its check of `documentUrl`, so the URL is present and not
   * empty.
   */
  protected download(url: string): void {
    // The bus comes first: a host that reacts to `documentDownload` can count on the URL having
    // been published.
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', url);
    this.documentDownload.emit(this.documentContact());
  }
}
