/*
 * Shows the documentation entries together with the documents of partner contracts. A visit starts
 * both loads, but only the entries drive the load state, and the documents appear when their own
 * stream emits. The empty message needs both lists to be empty, so documents alone are enough to
 * show the page. The first entry also carries the saver guide.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Cms } from '@design-system/alerts/cms';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import { ContributionFacade } from '@features/content/public';
import { PartnerContractFacade } from '@features/employee/public';
import { PartnerDocuments } from './partner-documents';
import { SaverGuideComponent } from './saver-guide-component';

/** The documents of each account manager. Those of an insurer's contracts stand in its entry, or after a single entry. */
@Component({
  selector: 'app-documentation-component',
  imports: [Cms, Heading, LoadState, PartnerDocuments, SaverGuideComponent, TranslatePipe],
  template: `
    <app-load-state
      emptyTitle="component.contribution.documentation.empty-title"
      emptyText="component.contribution.documentation.empty-text"
      [load]="documentation"
      [isEmpty]="!entries().length && !documents().length"
    >
      <div class="tq5-theme-layer-xs divide-y divide-(--app-line) px-4 sm:px-6">
        @for (entry of entries(); track entry; let first = $first) {
          <section class="py-4">
            @if (entry.accountManagerCompany && (entry.displayAccountTitle || documents().length)) {
              <app-heading class="[&>*]:mt-0 [&>*]:mb-3" variant="h2">
                {{
                  'component.contribution.documentation.account-managers.' + entry.accountManagerCompany
                    | translate
                }}
              </app-heading>
            }
            @if (first) {
              <app-saver-guide-component class="mb-5" />
            }
            <app-cms [cms]="{ content: [entry.content] }" />
            @if (entry.accountManagerCompany === 'BRQ') {
              <app-partner-documents [documents]="documents()" />
            }
          </section>
        }
        @if (hasPartnerSection()) {
          <section class="py-4">
            <app-heading class="[&>*]:mt-0 [&>*]:mb-3" variant="h2">
              {{ 'component.contribution.documentation.account-managers.BRQ' | translate }}
            </app-heading>
            <app-partner-documents [documents]="documents()" />
          </section>
        }
      </div>
    </app-load-state>
  `,
})
export class DocumentationComponent {
  private readonly content = inject(ContributionFacade);
  private readonly partners = inject(PartnerContractFacade);

  /**
   * The filter drops an empty list only when it is the first emission. With [] and then [], the
   * second one passes and ends the wait; a held list of three entries passes at once, and a later
   * list replaces it. The index restarts with each subscription.
   */
  protected readonly documentation = loadOnVisit(() => {
    this.content.loadDocumentation();
    this.partners.loadAllPartnerContractsDocuments();
    // Before the answer, an empty list only means that none is held.
    return this.content.documentation$.pipe(filter(({ length }, index) => length > 0 || index > 0));
  });
  /**
   * No value yet counts as no entries, so the readers of this signal need no check of their own.
   */
  protected readonly entries = computed(() => this.documentation.value() ?? []);
  protected readonly documents = toSignal(this.partners.partnerContractDocuments$, { initialValue: [] });
  /**
   * Tells whether the documents need a section of their own below the loop. No entry at all, or a
   * single one from another manager, gives true as long as there are documents. A single `BRQ`
   * entry gives false, because it already lists them, and so do two entries or more.
   */
  protected readonly hasPartnerSection = computed(() => {
    const [first, second] = this.entries();
    return this.documents().length > 0 && !second && first?.accountManagerCompany !== 'BRQ';
  });
}
