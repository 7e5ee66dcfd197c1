/*
 * Loads the contacts through the facade and shows a card for each, below three numbered
 * instructions. Where self-service is allowed, a button stores the contact in the facade and tells
 * the parent. Downloads from a card are reported to analytics together with the families selected
 * earlier, which reach this component through the facade and not through an input.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AccountConsolidationTraces } from '@core/analytics/catalogue/account-consolidation-traces';
import { TraceService } from '@core/analytics/trace-service';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import type { DocumentContact } from '@widgets/document-contact/document-contact';
import { DocumentContactComponent } from '@widgets/document-contact/document-contact-component';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';
import type { ConsolidationContact } from '../models/account-consolidation';

const TEXTS = 'component.account-consolidation.receiver';

/** How to ask, and one card for each account manager that would receive the savings. */
@Component({
  selector: 'app-account-consolidation-receiver-component',
  imports: [Button, DocumentContactComponent, ExternalLinks, Heading, LoadState, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">{{
      '${TEXTS}.introduction' | translate
    }}</app-heading>
    <ol class="mb-6 grid grid-cols-1 gap-3 p-0">
      @for (step of [1, 2, 3]; track step) {
        <li class="flex items-baseline gap-3">
          <span
            class="grid size-7 flex-none place-items-center rounded-full bg-primary-A400 font-bold text-primary-600"
            aria-hidden="true"
            >{{ step }}</span
          >
          <span class="min-w-0" [appExternalLinks]="'${TEXTS}.information-' + step | translate"></span>
        </li>
      }
    </ol>
    <app-load-state emptyTitle="${TEXTS}.none.title" emptyText="${TEXTS}.none.text" [load]="contacts">
      <div class="grid grid-cols-1 gap-3">
        @for (contact of contacts.value(); track contact.consolidationId) {
          <app-document-contact-component
            [documentContact]="contact.documentContact"
            (documentDownload)="traceDownload($event)"
          >
            @if (contact.isSelfServiceAllowed) {
              <app-button label="component.document-contact.ask-simulation" (click)="choose(contact)" />
            }
          </app-document-contact-component>
        }
      </div>
    </app-load-state>
  `,
})
export class AccountConsolidationReceiverComponent {
  /**
   * Emits the contact after the facade has stored it, so a listener may use either source.
   */
  readonly selectedConsolidationContact = output<ConsolidationContact>();

  private readonly facade = inject(AccountConsolidationFacade);
  private readonly traces = inject(TraceService);
  /**
   * requireSync makes toSignal throw unless the stream emits during subscription, and in return
   * the signal is never undefined. The facade field has to stay above this one, because field
   * initializers run in order.
   */
  private readonly families = toSignal(this.facade.selectedProductFamiliesToTransfer$, { requireSync: true });

  /**
   * The template tracks these by consolidationId, so the ids must be unique within the list.
   */
  protected readonly contacts = loadOnVisit(() => this.facade.getConsolidationContacts());

  /**
   * Reached from the template only for contacts with isSelfServiceAllowed; the method itself does
   * not check the flag.
   */
  protected choose(contact: ConsolidationContact): void {
    // Storing comes first because the emit runs its listeners at once; in the other order they
    // could still find the previous contact in the facade.
    this.facade.setSelectedConsolidationContact(contact);
    this.selectedConsolidationContact.emit(contact);
  }

  /**
   * The families are read at the moment of the download, so the trace carries the current
   * selection: PEE and PERCO are sent as the single string 'PEE, PERCO'.
   */
  protected traceDownload({ documentName }: DocumentContact): void {
    this.traces.trace({
      type: 'ACTION',
      analyticsData: AccountConsolidationTraces.ACCOUNT_CONSOLIDATION_RECEIVER_DOWNLOAD_DOCUMENT,
      params: { documentLabel: documentName, products: this.families().join(', ') },
    });
  }
}
