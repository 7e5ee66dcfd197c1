/*
 * Lays out the products open to a placement and judges whether that placement may be submitted.
 * The option, the reply, the amounts and the unit come in as inputs; the computed values compare
 * them and drive both the alert and canContinue. Choices made in the lists and the unit selector
 * go back out as outputs, so the reply changes only through the parent. One alert is shown at a
 * time: a broken rule comes before a missing interest choice, and that before an unknown amount.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { UnitSelect } from '@widgets/placement/unit-select';
import { BoPlaceFormValidationHelper } from '../../builders/bo-place-form-validation-helper';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoComputedContribution } from '../../models/bo-contribution';
import type { BoPlace, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply, BoUnit } from '../../models/bo-reply';
import { lacksInterestChoice } from '../builders/bo-interest-choice';
import { BoPlaceTracer } from '../data/bo-place-tracer';
import { BoPlaceProductComputedContribution } from './bo-place-product-computed-contribution';
import { BoPlaceProductGlobalContribution } from './bo-place-product-global-contribution';
import { BoPlaceProductList } from './bo-place-product-list';

const TEXTS = 'component.transaction.bo';

/** Where the invested part may go, and whether the placement is complete. */
@Component({
  selector: 'app-bo-place-product-container',
  imports: [
    AlertComponent,
    BoPlaceProductComputedContribution,
    BoPlaceProductGlobalContribution,
    BoPlaceProductList,
    Card,
    EscapeHtmlPipe,
    TranslatePipe,
    UnitSelect,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let computed = computedContribution();
    @if (productToCorrect(); as product) {
      <app-alert
        type="error"
        [text]="'${TEXTS}.place.rule-broken' | translate: ({ product: product.title } | escapeHtml)"
      />
    } @else if (isAllPlaced() && lacksInterestChoice()) {
      <app-alert type="info" text="${TEXTS}.place.interest-missing" />
    } @else if (amountToPlace() === undefined) {
      <app-alert type="info" text="${TEXTS}.place.amount-unknown" />
    }
    <app-unit-select
      label="${TEXTS}.place.unit"
      [units]="availableUnits()"
      [selected]="selectedUnit()"
      (unitChange)="unitChange.emit($event)"
    />
    @if (boOption().donationProduct; as donation) {
      <h3 class="tq5-component-heading mt-2 mb-0">{{ '${TEXTS}.donation.place.title' | translate }}</h3>
      <app-bo-place-product-list
        [products]="[donation]"
        [replies]="reply()?.products"
        [amountUnit]="selectedUnit()"
        [forceEuro]="true"
        (selectProduct)="selectProductWithUnit($event)"
      />
      <h3 class="tq5-component-heading mt-4 mb-0">
        {{ '${TEXTS}.choice.invest-all.action-label' | translate }}
      </h3>
    }
    @if (boOption().contribution; as contribution) {
      <app-card backgroundColor="blue" shadow="none">
        <app-bo-place-product-global-contribution [contribution]="contribution" />
      </app-card>
    }
    @for (group of groups(); track $index) {
      <app-bo-place-product-list
        [products]="group"
        [replies]="reply()?.products"
        [amountUnit]="selectedUnit()"
        [computedContribution]="computed"
        (selectProduct)="selectProductWithUnit($event)"
        (navigateToDirectedScheme)="navigateToDirectedScheme.emit($event)"
        (infoClick)="tracer.traceInfoClick()"
      />
    }
    @if (computed && computed.mutual) {
      <app-card backgroundColor="blue" shadow="none">
        <app-bo-place-product-computed-contribution
          class="card-text"
          [employerContribution]="computed.employerAmount"
          [shareHoldingContribution]="computed.shareHoldingAmount"
        />
      </app-card>
    }
  `,
})
export class BoPlaceProductContainer {
  readonly boOption = input.required<BoPlace>();
  readonly boAmount = input<BoAmount>();
  readonly reply = input<BoPlaceReply>();
  /**
   * Must be in the selected unit, since it is compared directly with the amount to place in that
   * unit.
   */
  readonly totalEntered = input.required<number>();
  readonly availableUnits = input.required<readonly BoUnit[]>();
  readonly selectedUnit = input.required<BoUnit>();
  /**
   * Each plan list receives it, but the summary card at the bottom appears only when its mutual
   * flag is set.
   */
  readonly computedContribution = input<BoComputedContribution | null>();
  /**
   * Carries a copy of the product stamped with the selected unit, not the object from the option;
   * compare by code or content, not by identity.
   */
  readonly selectProduct = output<BoPlaceProduct>();
  readonly navigateToDirectedScheme = output<string>();
  readonly unitChange = output<BoUnit>();

  private readonly rules = inject(BoPlaceFormValidationHelper);
  protected readonly tracer = inject(BoPlaceTracer);

  /**
   * Empty groups are left out so that no list without products is rendered.
   */
  protected readonly groups = computed(() =>
    this.boOption().productsGroupByCode.filter(({ length }) => length),
  );
  /**
   * Undefined while the amount isn't known in this unit. The template tests for exactly that
   * value, so an amount of 0 doesn't raise the notice about an unknown amount.
   */
  protected readonly amountToPlace = computed(() =>
    BoPlaceUtils.getAmountToPlace(this.boAmount(), this.selectedUnit()),
  );
  /**
   * Strict equality: with 1000 to place, both 999.99 and 1000.01 count as incomplete. An undefined
   * amount never equals the total, so an unknown amount also blocks completion, and so does a
   * missing reply.
   */
  protected readonly isAllPlaced = computed(
    () => !!this.reply() && this.totalEntered() === this.amountToPlace(),
  );
  /**
   * The template reports this only once everything is placed, so the user isn't asked about
   * interest halfway through; canContinue tests it in any case.
   */
  protected readonly lacksInterestChoice = computed(() => lacksInterestChoice(this.reply()));
  /** A plan's rules are shares of the invested part, which a new split changes. */
  protected readonly productToCorrect = computed(() =>
    this.rules.findProductBreakingRules(this.boOption(), this.reply(), this.boAmount()),
  );
  /**
   * Public so that a parent holding the component can read it. It mirrors the alerts: each of the
   * three situations they report makes it false. It is also false, with no alert, while a known
   * amount is only partly placed.
   */
  readonly canContinue = computed(
    () => this.isAllPlaced() && !this.lacksInterestChoice() && !this.productToCorrect(),
  );

  /**
   * Spreads into a new object because the product belongs to the option passed in and must not be
   * changed here. The unit is read at the moment of the click, so a later switch doesn't reach a
   * product already emitted.
   */
  protected selectProductWithUnit(product: BoPlaceProduct): void {
    this.selectProduct.emit({ ...product, unit: this.selectedUnit() });
  }
}
