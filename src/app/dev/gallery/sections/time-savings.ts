/*
 * Renders the steps of a time savings placement from test records, without calling for an
 * interrogation. The records pass through the factory, then get days and shares, and the result is
 * patched into a store that belongs to this section. The parts without inputs in the template
 * depend on that store, so it is filled in the constructor, before they are created. A button
 * opens the options in a dialog as well, and the shares it returns are printed below the button.
 */
import { Component, inject, signal, viewChild, ViewContainerRef } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { CetFactory } from '@features/time-savings/builders/cet-factory';
import { type ShareControl, shareOf } from '@features/time-savings/builders/cet-options-form';
import { withDays, withShares } from '@features/time-savings/builders/product-families';
import { CetDescription } from '@features/time-savings/components/days/cet-description';
import { DayQuantityCard } from '@features/time-savings/components/days/day-quantity-card';
import { CetOptionsComponent } from '@features/time-savings/components/options/cet-options-component';
import { CetProductsComponent } from '@features/time-savings/components/products/cet-products-component';
import { CetEndComponent } from '@features/time-savings/components/recap/cet-end-component';
import { CetFacade } from '@features/time-savings/data/cet-facade';
import { CetStore } from '@features/time-savings/data/cet-store';
import type { CetInterrogationOptions } from '@features/time-savings/models/cet';
import { CetRecapComponent } from '@features/time-savings/public-ui/cet-recap-component';
import { fund, interrogation, options, product } from '@features/time-savings/testing/records';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * Both plans hold this same array, so a rule on the fund id applies to each of them: the share of
 * 50 for "a" is set in both.
 */
const investmentOptions = [fund('a', { label: 'Quillane Équilibre' }), fund('b', { type: 'ART83' })];
const ANSWER = options({
  products: [
    product('PEE', { displayableLabel: 'Plan d’épargne entreprise', investmentOptions }),
    product('PER', { displayableLabel: 'Plan d’épargne retraite', investmentOptions }),
  ],
});

/** Four days, half in each plan. */
const withSplit = (offered: CetInterrogationOptions): CetInterrogationOptions => ({
  ...withShares(
    withDays(offered, () => 2),
    ({ id }) => (id === 'a' ? 50 : 0),
  ),
  totalEmployerContributionSimulationAmount: 150,
});

/**
 * The providers give the section its own store and facade, shared by the parts in its template and
 * destroyed with it. State patched here therefore stays out of any instance provided higher up.
 */
@Component({
  imports: [
    Button,
    CetDescription,
    CetEndComponent,
    CetOptionsComponent,
    CetProductsComponent,
    CetRecapComponent,
    DayQuantityCard,
    GalleryState,
    OnDesktop,
  ],
  providers: [CetStore, CetFacade],
  template: `
    <div appOnDesktop>
      <app-gallery-state name="Explanation and day card, on a desktop">
        <app-cet-description class="mb-3" [options]="split" />
        @if (card) {
          <app-day-quantity-card [card]="card" />
        }
      </app-gallery-state>
      <app-gallery-state name="Split with its placement card, on a desktop">
        <app-cet-products-component />
      </app-gallery-state>
      <app-gallery-state name="Options, on a desktop">
        <app-cet-options-component [product]="product" />
      </app-gallery-state>
      <app-gallery-state name="Options, in a dialog">
        <app-button #opener variant="outline" label="Open the options" (click)="openOptions()" />
        <output class="mt-2 block">{{ shares()?.join(' / ') }}</output>
      </app-gallery-state>
      <app-gallery-state name="Recap, on a desktop"><app-cet-recap-component /></app-gallery-state>
      <app-gallery-state name="End, on a desktop"><app-cet-end-component /></app-gallery-state>
    </div>
  `,
})
export default class TimeSavingsSection {
  private readonly factory = inject(CetFactory);
  private readonly dialogs = inject(DialogHelper);
  /**
   * Read as a container so that the dialog can take its injector from this place in the page. A
   * required query throws when read before the view exists, which is why it is read in the click
   * handler and not in the constructor.
   */
  private readonly opener = viewChild.required('opener', { read: ViewContainerRef });
  /**
   * The fields below build on this one and on each other, so their order matters: initialisers run
   * from top to bottom.
   */
  private readonly offered = this.factory.buildInterrogationOptions(ANSWER);
  /**
   * Undefined when the factory returns nothing or no type of day is present. The template then
   * leaves the card out.
   */
  private readonly firstCard = this.offered?.investableDaysTypes[0]?.card;
  protected readonly split = this.offered && withSplit(this.offered);
  /**
   * Taken from the split and not from the offer, so that the options start with the days and
   * shares already filled in.
   */
  protected readonly product = this.split?.productFamilies[0]?.products[0];
  /**
   * Undefined until a dialog delivers its controls, which leaves the output empty.
   */
  protected readonly shares = signal<number[] | undefined>(undefined);
  /**
   * A copy with two flags forced on, so the card held in the built options keeps its own values.
   */
  protected readonly card = this.firstCard && {
    ...this.firstCard,
    isDesktop: true,
    isPossibleToInvest: true,
  };

  /**
   * Runs before the children in the template are created, so they find the interrogation as done
   * and the split in place on their first read. Shares are read as percentages, which fits the 50
   * set by the split.
   */
  constructor() {
    inject(CetStore).patchState({
      initInterrogationDone: true,
      cetInterrogation: this.factory.buildInterrogation([interrogation()]),
      cetInterrogationOptions: this.split,
      placeContextUnit: ContextUnit.PERCENT,
      // Keeps the parts from asking for a simulation.
      globalEmployerContributionSimulationType: 'NO_CONTRIBUTION',
    });
  }

  /**
   * Opens the same component as the one on the page, with the product passed as data. Submitted
   * controls are reduced to their shares, so 50 and 0 are printed as "50 / 0". A result of
   * undefined clears what an earlier dialog left.
   */
  protected openOptions(): void {
    const { product } = this;
    this.dialogs
      .showClosableDialog<readonly ShareControl[]>(
        {
          component: CetOptionsComponent,
          datas: { product },
          title: product?.label,
          actions: [{ submit: true, raised: true }],
        },
        // Gives the content this section's store and its desktop layout.
        { viewContainerRef: this.opener() },
      )
      .subscribe((controls) => this.shares.set(controls?.map(shareOf)));
  }
}
