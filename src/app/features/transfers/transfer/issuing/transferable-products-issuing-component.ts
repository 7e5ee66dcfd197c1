/*
 * Lays out what one plan offers, judging by the plan's own fields. A plan managed internally gets
 * a heading, a unit switch and a closing notice; a plan with options gets their list; and two
 * company codes each bring a card of their own. These tests are separate, so one plan can show
 * several blocks. Nothing here navigates or selects: child events are emitted again for the host
 * page, and the cards inside the list write the selection.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { Heading } from '@design-system/text/heading';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import type { TransferableProductVM } from '../../models/transfer-options';
import type { OptionsByDetails } from './options-by-details';
import { TransferableProductsIssuingListItemComponent } from './transferable-products-issuing-list-item-component';
import { TransferableProductsIssuingProductBrevaltComponent } from './transferable-products-issuing-product-brevalt-component';

/**
 * Interpolated into the template text itself, so the Angular compiler must be able to resolve it:
 * keep it a plain constant string.
 */
const TEXTS = 'component.transferable-products.issuing';

/** What can leave one plan, or how to ask its insurer. */
@Component({
  selector: 'app-transferable-products-issuing-component',
  imports: [
    Card,
    ContextUnitSwitchComponent,
    FocusContent,
    Heading,
    Link,
    TransferableProductsIssuingListItemComponent,
    TransferableProductsIssuingProductBrevaltComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    @let plan = product();
    @if (plan.isManagedInternally) {
      <div class="flex flex-wrap items-center justify-between gap-3">
        <app-heading class="min-w-0 flex-1 basis-40 [&>*]:m-0" variant="h2">{{
          '${TEXTS}.select-option' | translate
        }}</app-heading>
        <app-context-unit-switch-component [(unit)]="selectedUnit" />
      </div>
    }
    @if (plan.options?.length) {
      <app-transferable-products-issuing-list-item-component
        [product]="plan"
        [selectedUnit]="selectedUnit()"
        (detailsOptionsNavigate)="detailsOptionsNavigate.emit($event)"
      />
    }
    @if (plan.accountManagerCompanyCode === 'BRV') {
      <app-card>
        <app-transferable-products-issuing-product-brevalt-component
          class="card-text"
          [product]="plan"
          (directedSchemeNavigate)="directedSchemeNavigate.emit()"
        />
      </app-card>
    } @else if (plan.accountManagerCompanyCode === 'BRQ') {
      <app-card>
        <div class="card-text grid grid-cols-1 gap-2">
          <app-link variant="p1" icon="tq5:link" [href]="brqTransferLink()">{{
            '${TEXTS}.brq.action' | translate
          }}</app-link>
          <p class="soft">{{ '${TEXTS}.brq.explanation' | translate }}</p>
        </div>
      </app-card>
    }
    @if (plan.isManagedInternally) {
      <app-focus-content class="mt-2" title="component.common.good-to-know">
        <p>{{ '${TEXTS}.notice' | translate }}</p>
      </app-focus-content>
    }
  `,
})
export class TransferableProductsIssuingComponent {
  /**
   * Required, so it can be read from the template and from computed values, but not while the
   * class is being constructed.
   */
  readonly product = input.required<TransferableProductVM>();
  readonly directedSchemeNavigate = output();
  /**
   * Carries the whole group that was pressed, because the host needs both its ids and its options
   * to decide on a route.
   */
  readonly detailsOptionsNavigate = output<OptionsByDetails>();

  /** Of the figures shown here, not of the transfer. */
  protected readonly selectedUnit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * The configured parts are joined as they stand and must bring their own separators. Only the
   * contract id is encoded: A/12 becomes A%2F12 and cannot add a path segment. The template reads
   * this in the BRQ branch alone, and a computed value is lazy, so other plans do not build the
   * link.
   */
  protected readonly brqTransferLink = computed(() => {
    const { website, brqTransferFluxIframe } = AppEnvironment.config.links;
    return website + brqTransferFluxIframe + encodeURIComponent(this.product().partnerContractId ?? '');
  });
}
