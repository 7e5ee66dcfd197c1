/*
 * Shows one charity's text in a dialog and asks the content facade to load it. The loaded text
 * comes back through the shared list of associations, where it is found by the charity's id.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContributionFacade } from '@features/content/public';
import type { BoPlaceCharity } from '../../models/bo-place';

/** A charity's description from the CMS, for a dialog. Its summary stands in until then, and if that fails. */
@Component({
  selector: 'app-bo-donation-association-detail',
  imports: [ExternalLinks],
  template: `
    @if (description(); as description) {
      <div class="cms-text" [appExternalLinks]="description"></div>
    } @else {
      <p>{{ datas().charity.summary }}</p>
    }
  `,
})
export class BoDonationAssociationDetail implements OnInit {
  readonly datas = input.required<{ charity: BoPlaceCharity }>();

  private readonly contribution = inject(ContributionFacade);
  private readonly associations = toSignal(this.contribution.associations$);

  /**
   * Undefined while the list has not emitted or lacks this charity, and the template then falls
   * back to the summary.
   */
  protected readonly description = computed(
    () => this.associations()?.find(({ id }) => id === this.datas().charity.id)?.description,
  );

  /**
   * A required input cannot be read in the constructor, so the load starts here. A charity without
   * a URL starts none.
   */
  ngOnInit(): void {
    const { id, associationUrl } = this.datas().charity;
    if (associationUrl) this.contribution.loadDonationFromLink(id, associationUrl);
  }
}
