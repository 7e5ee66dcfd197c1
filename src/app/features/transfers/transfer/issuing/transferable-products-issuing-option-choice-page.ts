/*
 * Runs the option step for one plan, on two routes that differ by the options parameter. Without
 * it the page shows the whole plan; with it, the parts of one group. Products come from the facade
 * and are narrowed by the route parameters, while the cards below write the selection to the same
 * facade. The page reads that selection back to enable the continue button, to offer the floor
 * value checkbox and to pick the next page. Going on either keeps the floor values or empties them
 * first.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute as Route } from '@core/navigation/routes/transferable-products-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { LoadState } from '@design-system/feedback/load-state';
import { ProductCompartmentComponent } from '@design-system/links/product-compartment-component';
import { PageLayout } from '@design-system/page/page-layout';
import type { IssuingOption } from '../../models/transfer-options';
import { ProductAvailabilityComponent } from '../components/product-availability-component';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';
import {
  getOptionsByAvailability,
  getOptionsByCompartment,
  type OptionsByDetails,
} from './options-by-details';
import { TransferableProductsFloorValueCheckboxComponent } from './transferable-products-floor-value-checkbox-component';
import { TransferableProductsIssuingComponent } from './transferable-products-issuing-component';
import { TransferableProductsOptionsByDetailsComponent } from './transferable-products-options-by-details-component';

/** The one option that savings leave: whole, or on the detailed route one of its parts. */
@Component({
  selector: 'app-transferable-products-issuing-option-choice-page',
  imports: [
    LoadState,
    PageLayout,
    ProductAvailabilityComponent,
    ProductCompartmentComponent,
    TransferableProductsFloorValueCheckboxComponent,
    TransferableProductsIssuingComponent,
    TransferableProductsOptionsByDetailsComponent,
  ],
  template: `
    <app-page-layout
      messagesFeatureCode="EC_EP_OP_DMDTRF_02"
      [steps]="steps"
      [currentStep]="currentStep"
      [primaryAction]="product()?.isManagedInternally ? footerAction : undefined"
      [stickyFooterContent]="floorValueCheckboxVisible() ? floorValue : undefined"
    >
      @if (optionsByDetails(); as group) {
        @if (getOptionsByCompartment(group); as part) {
          <app-product-compartment-component class="mt-1 mb-4" [type]="part.compartmentType" />
        }
        @if (getOptionsByAvailability(group); as part) {
          <h2 class="tq5-component-heading mt-1 mb-4">
            <app-product-availability-component [available]="part.isAvailable" [date]="part.date" />
          </h2>
        }
        <app-transferable-products-options-by-details-component [optionsByDetails]="group" />
      } @else {
        <app-load-state [load]="load">
          @if (product(); as product) {
            <app-transferable-products-issuing-component
              [product]="product"
              (directedSchemeNavigate)="onNavigateToDirectedSchemePage()"
              (detailsOptionsNavigate)="onNavigateToDetailsOptionsPage($event)"
            />
          }
        </app-load-state>
      }
    </app-page-layout>
    <ng-template #floorValue>
      <app-transferable-products-floor-value-checkbox-component
        (goToFloorValueMoreInfo)="onGoToFloorValueMoreInfo()"
      />
    </ng-template>
  `,
})
export class TransferableProductsIssuingOptionChoicePage {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly pages = inject(PageStack);
  /**
   * A snapshot, read once: the page does not follow a parameter that changes while it is alive.
   */
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  private readonly selection = toSignal(this.facade.selectedIssuingOptions$, { requireSync: true });
  /**
   * Undefined until the facade emits, which onNextStepButtonClick treats like an unticked box.
   */
  private readonly floorValueEnabled = toSignal(this.facade.floorValueEnabled$);
  /**
   * Emits undefined when no product has the id in the route; the constructor then leaves the page.
   * It uses the facade in its initializer, so it must stay declared after it.
   */
  private readonly product$ = this.facade.transferableProducts$.pipe(
    map((products) => products.find(({ id }) => id === this.params.get('product'))),
  );

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.CHOICE;
  /**
   * Templates can reach only members of the class, so the two helper functions are held as fields.
   */
  protected readonly getOptionsByAvailability = getOptionsByAvailability;
  protected readonly getOptionsByCompartment = getOptionsByCompartment;
  protected readonly load = loadOnVisit(() => this.product$);
  protected readonly product = this.load.value;
  /**
   * Without the options parameter, get returns null, which equals no group id, and the template
   * falls back to the whole plan. The same happens until the product is loaded, so the load state
   * covers the detailed route too.
   */
  protected readonly optionsByDetails = computed(() =>
    this.product()?.optionsByDetails?.find(({ id }) => id === this.params.get('options')),
  );
  /** The parts of a group are chosen among themselves: a whole fund chosen before has no card here. */
  private readonly chosen = computed(() => {
    const parts: IssuingOption[] | undefined = this.optionsByDetails()?.options;
    // With no group, parts is undefined and the whole selection passes. With parts p1 and p2 and a
    // selection of f9, nothing passes, so the page does not go on with an option it does not show.
    return this.selection().filter(
      ({ selectionId }) => !parts || parts.some((part) => part.selectionId === selectionId),
    );
  });
  /**
   * One chosen option that allows a floor value is enough. An empty choice gives false, so the
   * checkbox stays away until something is selected.
   */
  protected readonly floorValueCheckboxVisible = computed(() =>
    this.chosen().some(({ forbiddenFloorValue }) => !forbiddenFloorValue),
  );
  protected readonly footerAction = new ButtonConfig({
    label: 'component.common.i-continue',
    // A function and not a value, so that the state can be worked out again after each selection.
    disabled: () => this.chosen().length === 0,
    onClick: () => this.onNextStepButtonClick(),
  });

  /**
   * The breadcrumb is set on each visit, since a page opened in between may have put its own title
   * there. A product that is not found has nothing to show, so the employee goes back to the
   * product choice.
   */
  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    onEachVisit(() => this.product$).subscribe((product) => {
      if (product) breadcrumbs.setBreadcrumb(header({ title: product.title }));
      else void this.pages.backTo(Route.ISSUING_PRODUCT_CHOICE_FULL);
    });
  }

  protected onNavigateToDirectedSchemePage(): void {
    void this.pages.forward(Route.DIRECTED_SCHEME_FULL);
  }

  /**
   * An empty group is ignored, as its page would have nothing to choose from.
   */
  protected onNavigateToDetailsOptionsPage({ productId, id, options }: OptionsByDetails): void {
    if (options.length === 0) return;
    // Each id is encoded before the slash is added, so the route keeps two segments: A/1 and g 2
    // become A%2F1/g%202.
    const group = [productId, id].map(encodeURIComponent).join('/');
    void this.pages.forward(`${Route.ISSUING_DETAILS_OPTION_CHOICE_FULL}/${group}`);
  }

  protected onGoToFloorValueMoreInfo(): void {
    void this.pages.forward(Route.FLOOR_VALUE_ABOUT_FULL);
  }

  private onNextStepButtonClick(): void {
    // The flag alone is not enough: it can still be true from an option chosen earlier. If the
    // present option forbids a floor value, the checkbox is not visible, this is false, and the
    // receiving product page comes next.
    const wantsFloorValue = this.floorValueCheckboxVisible() && this.floorValueEnabled();
    // One may have been set before the employee came back and unticked the box.
    if (!wantsFloorValue) this.facade.setOptionFloorValues(new Map());
    void this.pages.forward(wantsFloorValue ? Route.FLOOR_VALUE_FULL : Route.RECEIVING_PRODUCT_CHOICE_FULL);
  }
}
