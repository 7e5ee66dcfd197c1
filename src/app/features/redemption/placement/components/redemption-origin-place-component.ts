/*
 * Lists the origins of the selected plan with their tallies, and lets the user select everything
 * in the plan at once. Opening an origin records it in the facade for the fund page. Changes made
 * here or there come back through the selected plan, from which the list is derived, and leaving
 * through updateRedeemAbleSavingAndGoToProductPlace hands that plan to the list of plans.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { RedeemableSavingCompartment } from '../../models/redeemable-savings';
import * as rules from '../../rules/placement-rules';
import { isAllAsked, isRedeemable } from '../data/whole-selection';
import { OptionLimitAlert } from './option-limit-alert';
import { RedemptionPlaceComponent } from './redemption-place-component';
import { SelectionBox } from './selection-box';

const TEXTS = 'component.redemption.origin-place';
/**
 * The texts that count origins are shared with the product page, so they come from its keys.
 */
const COUNTS = 'component.redemption.product-place';

/** The origins of the selected plan. Changes stay in its working copy until that is validated. */
@Component({
  selector: 'app-redemption-origin-place-component',
  imports: [OptionLimitAlert, RedemptionPlaceComponent, SelectionBox, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-redemption-option-limit-alert [filledOptionCount]="filledOptionCountForCompartments()" />
    <p class="px-1">{{ '${TEXTS}.info' | translate }}</p>
    <app-redemption-selection-box
      class="tq5-theme-layer-xs px-4 py-1 font-semibold"
      [isAll]="isAllAsked()"
      [isPart]="rules.isPartOfAvailableSavingsForRedeemableSavingPlaced(selectedRedeemableSaving())"
      [disabled]="!origins().some(isRedeemable)"
      (toggled)="toggleSelectAll($event)"
    >
      {{ '${TEXTS}.select-all' | translate }}
    </app-redemption-selection-box>
    <h2 class="tq5-component-heading mt-3 mb-0 px-1">
      {{
        (origins().length === 1 ? '${COUNTS}.one-origin' : '${COUNTS}.n-origins')
          | translate: { count: origins().length }
      }}
    </h2>
    @for (origin of origins(); track origin.id) {
      <app-redemption-place-component
        [title]="origin.title"
        [availableAmount]="origin.referenceAmount"
        [filledOptionCount]="rules.getFilledOptionCountForCompartment(origin)"
        [totalOptionCount]="rules.getTotalOptionCountForCompartment(origin)"
        [askedAmount]="rules.getAskedAmountForCompartment(origin)"
        (click)="selectCompartmentAndGoToFundPlace(origin)"
      />
    }
  `,
})
export class RedemptionOriginPlaceComponent {
  readonly goToFundPlace = output();
  readonly goToProductPlace = output();

  private readonly facade = inject(RedemptionFacade);
  protected readonly rules = rules;
  protected readonly isRedeemable = isRedeemable;
  protected readonly selectedRedeemableSaving = toSignal(this.facade.selectedRedeemableSaving$);
  protected readonly filledOptionCountForCompartments = toSignal(
    this.facade.filledOptionCountForCompartments$,
  );
  /**
   * Empty until a plan is selected. The page then shows a count of 0 and a disabled box, since
   * some() on an empty list is false.
   */
  protected readonly origins = computed(() => this.selectedRedeemableSaving()?.compartments ?? []);
  /**
   * The call inside reaches the imported function, not this field; the field of the same name is
   * reached through this or from the template.
   */
  protected readonly isAllAsked = computed(() => isAllAsked(this.origins()));

  /**
   * Called to leave the page. The step is emitted even without a selected plan, so going back does
   * not depend on having something to store.
   */
  updateRedeemAbleSavingAndGoToProductPlace(): void {
    const plan = this.selectedRedeemableSaving();
    if (plan) this.facade.updateRedeemableSaving(plan);
    this.goToProductPlace.emit();
  }

  protected toggleSelectAll(selected: boolean): void {
    // The rule below changes the plan it is given, so it works on a deep copy. Changing the object
    // in place would alter the value the signal already holds, and since signals compare by
    // reference, storing the same object again would not refresh the page.
    const plan = structuredClone(this.selectedRedeemableSaving());
    // Cloning undefined gives undefined, so one check after the clone is enough.
    if (!plan) return;
    rules.toggleSelectAllSavingsForRedeemableSaving(selected, plan);
    // Replaces the selected plan but not its entry in the list of plans; that happens on leaving.
    this.facade.updateSelectedRedeemableSaving(plan);
  }

  protected selectCompartmentAndGoToFundPlace(origin: RedeemableSavingCompartment): void {
    // Must come before the emit, because the fund page builds its form from the selected
    // compartment.
    this.facade.updateSelectedCompartment(origin);
    this.goToFundPlace.emit();
  }
}
