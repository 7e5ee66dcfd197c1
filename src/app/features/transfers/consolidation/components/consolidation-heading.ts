/*
 * Shows a second-level heading whose translated text names the products of the selected
 * consolidation contact. The contact comes from the facade's stream, so the heading follows a
 * later choice.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Heading } from '@design-system/text/heading';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';

/** Names the receiving plans on the pages that ask for documents. */
@Component({
  selector: 'app-consolidation-heading',
  imports: [Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">
      {{
        'page.account-consolidation-document-upload.subtitle'
          | translate: { productsLabel: contact()?.productsLabel ?? '' }
      }}
    </app-heading>
  `,
})
export class ConsolidationHeading {
  /**
   * Undefined until a contact is chosen, as the stream lets no null through. The template then
   * puts an empty label into the text.
   */
  protected readonly contact = toSignal(inject(AccountConsolidationFacade).selectedConsolidationContact$);
}
