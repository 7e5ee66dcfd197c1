/*
 * Lists the plans that savings can leave, one card for each product code, and opens the option
 * page of the one pressed. Products come from the facade and are grouped on their way to the
 * template. A press empties the earlier selection before the route changes, so the next page
 * starts with nothing chosen. Beside the list, each visit also watches for a failed fetch and
 * reports it on the event bus.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, switchMap, take } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { ObjectUtils } from '@core/helpers/object-utils';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Card } from '@design-system/cards/card';
import { LoadState } from '@design-system/feedback/load-state';
import { TooltipContent } from '@design-system/feedback/tooltip-content';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import type { TransferableProductVM } from '../../models/transfer-options';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';
import { IssuingProductEntry } from './issuing-product-entry';

const TEXTS = 'component.transferable-products.issuing';

/**
 * Three products coded P, Q and P make two groups, one of two products and one of a single
 * product. The spread turns the values of the grouping into an array that the template can loop
 * over.
 */
const groupByCode = (products: readonly TransferableProductVM[]): TransferableProductVM[][] => [
  ...ObjectUtils.groupBy(products, ({ productCode }) => productCode).values(),
];

/**
 * The first page of the choice step. It shares its step with the option page, so the progress
 * shown does not move between the two.
 */
@Component({
  selector: 'app-transferable-products-issuing-product-choice-page',
  imports: [Card, Heading, IssuingProductEntry, Link, LoadState, PageLayout, TranslatePipe],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMDTRF_02" [steps]="steps" [currentStep]="currentStep">
      <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">{{
        '${TEXTS}.select' | translate
      }}</app-heading>
      <app-load-state [load]="transferableProductsGroups">
        <div class="grid grid-cols-1 gap-3">
          @for (group of transferableProductsGroups.value(); track $index) {
            <app-card>
              <div class="grid grid-cols-1 gap-2">
                @for (product of group; track product.id) {
                  <app-issuing-product-entry [product]="product" (choose)="onProductClick(product)" />
                }
                @if (group[0]?.hasSocialContribution) {
                  <div class="mx-3 flex border-t border-(--app-line) pt-3 pb-2">
                    <app-link class="min-w-0" icon="info" (click)="onTaxInformationClick()">{{
                      '${TEXTS}.tax-information' | translate
                    }}</app-link>
                  </div>
                }
              </div>
            </app-card>
          }
          @if (hasNoRemainingTransfer()) {
            <p class="soft">{{ 'component.transferable-products.home.modify.no-remaining' | translate }}</p>
          }
        </div>
      </app-load-state>
    </app-page-layout>
  `,
})
export class TransferableProductsIssuingProductChoicePage {
  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly facade = inject(TransferableProductsFacade);
  private readonly pages = inject(PageStack);

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.CHOICE;
  /**
   * Undefined until the facade emits, so the sentence about no remaining transfer stays hidden in
   * the meantime.
   */
  protected readonly hasNoRemainingTransfer = toSignal(this.facade.hasNoRemainingTransfer$);
  /**
   * Grouping happens inside the stream, so the load state and the template work on groups. A group
   * takes its tax link from its first product, which stands for the others with the same code.
   */
  protected readonly transferableProductsGroups = loadOnVisit(() =>
    this.facade.transferableProducts$.pipe(map(groupByCode)),
  );

  /**
   * The error stream is watched only once products have been emitted. Values of false are passed
   * over, and take(1) ends the watch at the first true, so a visit publishes the event once at
   * most.
   */
  constructor() {
    const bus = inject(EventBus);
    onEachVisit(() =>
      this.facade.transferableProducts$.pipe(
        // Read only now: an earlier page may have met a failure, after which this one tries again.
        switchMap(() => this.facade.hasTransferFetchError$),
        filter(Boolean),
        take(1),
      ),
    ).subscribe(() => bus.publish('ERROR_DATA_UNAVAILABLE_EVENT'));
  }

  protected onProductClick({ id }: TransferableProductVM): void {
    // Must come before the navigation: the option page enables its continue button from this
    // selection, and an option left from another plan would enable it at once.
    this.facade.setSelectedIssuingOptions([]);
    // The id is encoded because it forms one segment of the route; a slash inside it would
    // otherwise split it in two.
    void this.pages.forward(
      `${TransferableProductsRoute.ISSUING_OPTION_CHOICE_FULL}/${encodeURIComponent(id)}`,
    );
  }

  /**
   * Opens a sheet over the page and leaves both route and selection alone. The content is a
   * translation key, not the text itself.
   */
  protected onTaxInformationClick(): void {
    TooltipContent.open(this.bottomSheet, { type: 'TEXT', content: `${TEXTS}.social-contrib` });
  }
}
