/*
 * Loads the product families that can be transferred and shows one card for each group that has
 * any. A click stores the families of that group in the facade and then asks the parent, through
 * an output, to move on to the receiver page. The cards are computed from the loaded value, so
 * they follow it without further calls, and the heading changes when no group is left.
 */
import { Component, computed, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Requests } from '@core/api/requests';
import { MediaProvider } from '@core/context/media-provider';
import type { ConsolidationProductFamily } from '@core/models/transfer-values';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';

const TEXTS = 'component.account-consolidation.emitter';

/**
 * Picks the end of a translation key. PEE alone gives 'PEE', PEE with another family gives
 * 'savingProducts', and anything without PEE gives 'PER', so PER with PERCO still reads 'PER'. An
 * empty list gives 'PER' too, but its card is filtered out later.
 */
function savingLabel(families: readonly ConsolidationProductFamily[]): string {
  if (!families.includes('PEE')) return 'PER';
  return families.length > 1 ? 'savingProducts' : 'PEE';
}

/**
 * Keeps the families beside their card, so a click can hand over the whole group without looking
 * it up again. The template tracks cards by label, so labels must differ between groups.
 */
const choice = (families: readonly ConsolidationProductFamily[], label: string, icon: string) => ({
  families,
  card: { isDisplayed: true, icon, label: `${TEXTS}.products-to-transfer.${label}` },
});

/** Which kind of outside plan to bring in. */
@Component({
  selector: 'app-account-consolidation-emitter-component',
  imports: [ExternalLinks, Heading, Icon, LoadState, NavigationCard, TranslatePipe],
  host: { class: 'block' },
  template: `
    <p class="mt-1" [appExternalLinks]="'${TEXTS}.introduction' | translate"></p>
    @if (!isAppMobile) {
      <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
        '${TEXTS}.available-transfers' | translate
      }}</app-heading>
      <app-icon class="h-auto! w-80! max-w-full" name="tq5:account-consolidation-schema" />
    }
    <app-load-state class="mt-7" [load]="products">
      <app-heading class="[&>*]:mt-0 [&>*]:mb-3" variant="h2">
        {{
          '${TEXTS}.' + (choices().length ? 'which-product-to-transfer' : 'no-available-product-to-transfer')
            | translate
        }}
      </app-heading>
      <div class="grid grid-cols-1 gap-3">
        @for (choice of choices(); track choice.card.label) {
          <app-navigation-card [card]="choice.card" (navClick)="choose(choice.families)" />
        }
      </div>
    </app-load-state>
    <p class="mt-7" [appExternalLinks]="'${TEXTS}.information' | translate"></p>
    <p class="soft tq5-theme-p2 mt-3" [appExternalLinks]="'${TEXTS}.appendix' | translate"></p>
  `,
})
export class AccountConsolidationEmitterComponent {
  readonly goToAccountConsolidationReceiverPage = output();

  private readonly facade = inject(AccountConsolidationFacade);
  private readonly requests = inject(Requests);

  /**
   * Read once at creation: a later change of the media does not show or hide the diagram.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  protected readonly products = loadOnVisit(() =>
    this.facade.initializeAccountConsolidationProducts().pipe(this.requests.reportFailure('unavailable')),
  );
  /**
   * Empty as long as no products are loaded, and empty groups are removed. With PEE and ART83 on
   * offer, two cards remain: 'PEE' and 'article83'.
   */
  protected readonly choices = computed(() => {
    const products = this.products.value();
    if (!products) return [];
    const saving = products.savingProductFamiliesToTransfer;
    return [
      choice(saving, savingLabel(saving), 'apartment'),
      choice(products.article83ProductFamiliesToTransfer, 'article83', 'contract'),
      choice(products.otherProductFamiliesToTransfer, 'other', 'person'),
    ].filter(({ families }) => families.length > 0);
  });

  protected choose(families: readonly ConsolidationProductFamily[]): void {
    // Must come before the emit, which calls its listeners at once: the receiver page reads the
    // selected families from the facade.
    this.facade.setSelectedProductsCodeToTransfer(families);
    this.goToAccountConsolidationReceiverPage.emit();
  }
}
