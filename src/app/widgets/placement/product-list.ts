/*
 * Draws the products on one card, in the order given, with a date button under those that have a
 * directed scheme or are insurance. A press on a product emits that product; a press on a date
 * first tells the directed schemes which product is concerned, then emits the scheme. New dates
 * come back through the stream of the directed schemes and are kept here in changedDates. The
 * template reads dates through dateOf, which puts them before the date of the product, so the
 * products of the host are never modified.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ContextUnit } from '@core/models/context-unit';
import { DateButton } from '@design-system/buttons/date-button';
import { Card } from '@design-system/cards/card';
import { CardHeader } from '@design-system/cards/card-header';
import { TranslatePipe } from '@ngx-translate/core';
import { ContributionOffer } from './contribution-offer';
import { DIRECTED_SCHEME_SELECTION } from './directed-scheme-selection';
import { ProductCardItem } from './product-card-item';
import type { ReceivingProduct } from './receiving-product';

/** The products among which savings can be shared out; the page opens the funds of the one that is pressed. */
@Component({
  selector: 'app-product-list',
  imports: [Card, CardHeader, ContributionOffer, DateButton, ProductCardItem, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card>
      @if (employerContribution(); as contribution) {
        <app-card-header backgroundColor="blue">
          <app-contribution-offer class="card-text">{{
            (contribution.maxReached
              ? 'component.products-place-container.employer-contribution.max-reached'
              : 'component.products-place-container.employer-contribution.no-amount'
            ) | translate
          }}</app-contribution-offer>
        </app-card-header>
      }
      @for (product of products(); track $index) {
        <app-product-card-item
          [investmentProduct]="product"
          [unit]="unit()"
          [conversionRatio]="conversionRatio()"
          (openFundPlacementForProduct)="selectProduct.emit(product)"
        />
        @if (product.directedSchemeId || product.isInsurance) {
          <app-date-button
            class="mt-2 px-2"
            [date]="dateOf(product)"
            [directedSchemeId]="product.directedSchemeId ?? ''"
            [insurerSpecialDisplay]="product.insuranceDisplay ?? false"
            [label]="product.retirementDateLabel ?? ''"
            (navigateToDirectedScheme)="navigateToDirectedSchemeUpdate($event, product)"
          />
        }
        @if (!$last) {
          <hr class="divider my-4" />
        }
      }
    </app-card>
  `,
})
export class ProductList<P extends ReceivingProduct> {
  readonly products = input<readonly P[]>([]);
  /**
   * Null or undefined hides the band. An object without maxReached shows the text for no amount.
   */
  readonly employerContribution = input<{ maxReached?: boolean } | null>();
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  /** Euros for one of `unit`. */
  readonly conversionRatio = input<number | null>();
  /**
   * Emits the very object that the host passed in, with the host's own type, so no lookup is
   * needed.
   */
  readonly selectProduct = output<P>();
  readonly navigateToDirectedScheme = output<string>();

  /**
   * The token has no default value, so creating the list fails unless an injector above it
   * provides one.
   */
  private readonly directedSchemes = inject(DIRECTED_SCHEME_SELECTION);
  /** By scheme: chosen since the products were loaded. */
  private readonly changedDates = signal<Readonly<Record<string, string>>>({});

  /**
   * The subscription belongs in the constructor because takeUntilDestroyed without an argument
   * needs an injection context. It ends with the component, and the dates kept here go with it.
   */
  constructor() {
    this.directedSchemes.selectedRetirementDate$
      .pipe(takeUntilDestroyed())
      .subscribe(({ specificDirectedSchemeIdToUpdate: scheme, newRetirementDate }) => {
        // A change that names no scheme is skipped, as there is no key to store it under. The
        // record is copied because a signal does not notify when it gets the same object back; a
        // later date for the same scheme replaces the earlier one.
        if (scheme) this.changedDates.update((known) => ({ ...known, [scheme]: newRetirementDate }));
      });
  }

  /**
   * After a change of scheme 2 to 2050-01-01, the product with that scheme shows 2050 and its
   * neighbour with scheme 1 keeps its own date. A product without a scheme, such as an insurance,
   * goes straight to its own date. The signal is read during rendering, so a new date refreshes
   * the list.
   */
  protected dateOf({ directedSchemeId, retirementDate }: P): ReceivingProduct['retirementDate'] {
    return (directedSchemeId && this.changedDates()[directedSchemeId]) || retirementDate;
  }

  protected navigateToDirectedSchemeUpdate(directedSchemeId: string, product: P): void {
    const { displayableCode: code, isInsurance } = product;
    // Comes before the emit, which runs the host's handler at once: if that handler navigates, the
    // product has already been selected.
    this.directedSchemes.selectProduct({ code, isInsurance });
    this.navigateToDirectedScheme.emit(directedSchemeId);
  }
}
