/*
 * Lets the user enter amounts for the funds of the selected compartment. Whenever the facade emits
 * a selected compartment, it is wrapped in a new CompartmentForm that the template edits. Two
 * effects keep that form in line with the option limit and the floor value switch. The edited
 * compartment reaches the facade when updateCompartmentAndGoToPreviousStep is called, which also
 * picks the step to go back to.
 */
import { Component, computed, effect, inject, output, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import { Texts } from '@design-system/formatters/texts';
import {
  BottomSheetManagementOptions,
  type BottomSheetManagementOptionsData,
} from '@design-system/pickers/bottom-sheet-management-options';
import { Icon } from '@design-system/text/icon';
import { RedemptionFacade } from '../../data/redemption-facade';
import {
  isFilledOptionLimitReached,
  isPartOfAvailableSavingsForCompartmentPlaced,
} from '../../rules/placement-rules';
import { injectAskLabel } from '../data/ask-label';
import { CompartmentForm } from '../data/compartment-form';
import { isAllAsked, isRedeemable } from '../data/whole-selection';
import { OptionLimitAlert } from './option-limit-alert';
import { RedemptionFundPlaceOptionComponent } from './redemption-fund-place-option-component';
import { SelectionBox } from './selection-box';

const TEXTS = 'component.redemption.fund-place';
/**
 * The floor value texts sit under the keys of the product page, so this page draws on two groups
 * of keys.
 */
const FLOOR = 'component.redemption.product-place';

/** Where the amounts of a detailed demand are entered, one origin at a time. */
@Component({
  selector: 'app-redemption-fund-place-component',
  imports: [Icon, OptionLimitAlert, RedemptionFundPlaceOptionComponent, SelectionBox, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-redemption-option-limit-alert [filledOptionCount]="filledOptionCountForOptions()" />
    <p class="px-1">{{ '${TEXTS}.info' | translate }}</p>
    @if (form(); as form) {
      <div class="tq5-theme-layer-xs px-4 py-1">
        @if (redemptionType() === 'AVAILABLE') {
          <div class="@container mb-1 flex items-center border-b border-(--app-line) pb-1 text-primary-600">
            <button
              type="button"
              class="flex min-h-12 min-w-0 flex-1 cursor-pointer items-center gap-3 text-left font-bold"
              (click)="facade.toggleFloorValueManagement()"
            >
              <app-icon
                class="@max-[14rem]:hidden"
                [name]="hasFloorValues() ? 'do_not_disturb_on' : 'add_circle'"
              />
              <span class="min-w-0">{{
                (hasFloorValues() ? '${FLOOR}.remove-floor-value-button' : '${FLOOR}.add-floor-value-button')
                  | translate
              }}</span>
            </button>
            <button
              type="button"
              class="-mr-3 grid size-12 flex-none cursor-pointer place-items-center"
              aria-haspopup="dialog"
              [attr.aria-label]="'${FLOOR}.floor-value-management' | translate"
              (click)="openBottomSheet()"
            >
              <app-icon name="info" />
            </button>
          </div>
        }
        <app-redemption-selection-box
          class="font-semibold"
          [isAll]="isAllAsked([form.localCompartment()])"
          [isPart]="isPartAsked(form.localCompartment())"
          [disabled]="!isRedeemable(form.localCompartment())"
          (toggled)="form.toggleSelectAllSavingsForCompartment($event)"
        >
          {{ '${TEXTS}.select-all' | translate }}
        </app-redemption-selection-box>
      </div>
      <h2 class="tq5-component-heading mt-3 mb-0 px-1">
        {{
          (form.options.length === 1 ? '${TEXTS}.one-fund' : '${TEXTS}.n-funds')
            | translate: { count: form.options.length }
        }}
      </h2>
      @for (option of form.options; track option) {
        <app-redemption-fund-place-option-component [form]="option" [hasFloorValues]="hasFloorValues()" />
      }
    }
  `,
})
export class RedemptionFundPlaceComponent {
  readonly goToOriginPlace = output();
  readonly goToProductPlace = output();
  readonly goToFloorValueAbout = output();

  protected readonly facade = inject(RedemptionFacade);
  private readonly texts = inject(Texts);
  private readonly sheets = inject(MatBottomSheet);
  private readonly askLabel = injectAskLabel();

  /**
   * A template reaches members of its class and not imports, so these rules are exposed as fields.
   */
  protected readonly isRedeemable = isRedeemable;
  protected readonly isAllAsked = isAllAsked;
  protected readonly isPartAsked = isPartOfAvailableSavingsForCompartmentPlaced;
  protected readonly redemptionType = toSignal(this.facade.redemptionType$);
  /**
   * With requireSync the signal has a value from the start and throws if the stream does not emit
   * on subscription. Otherwise a missing value would read as switched off, and the second effect
   * below would clear the floor values.
   */
  protected readonly hasFloorValues = toSignal(this.facade.enableFloorValueManagement$, {
    requireSync: true,
  });
  protected readonly filledOptionCountForOptions = toSignal(this.facade.filledOptionCountForOptions$);
  /**
   * The form is built once per emission and not per read, so the template, the effects and the
   * submit share one instance. Without a selected compartment the falsy value passes through, and
   * the template shows just the limit alert and the info text.
   */
  protected readonly form = toSignal(
    this.facade.selectedCompartment$.pipe(map((origin) => origin && new CompartmentForm(origin))),
  );

  /**
   * False while there is no form, so a missing compartment cannot be submitted as valid.
   */
  readonly isPlacementValid = computed(() => !!this.form()?.isPlacementValid());
  readonly submitLabel = computed(() => {
    // An amount of 0 is handed on as null, so the label is asked for without an amount; 25 is
    // handed on as 25.
    const amount = this.form()?.askedAmount() ?? 0;
    return this.askLabel(amount > 0 ? amount : null);
  });

  constructor() {
    // Runs when the form or the count changes. The call is untracked so that signals read inside
    // the form do not become dependencies, which could make the effect rerun because of its own
    // changes.
    effect(() => {
      const form = this.form();
      const isReached = isFilledOptionLimitReached(this.filledOptionCountForOptions() ?? 0);
      untracked(() => form?.manageFilledOptionLimit(isReached));
    });
    // This depends on the form as well as on the switch, so a compartment selected while the
    // switch is off also has its floor values cleared.
    effect(() => {
      const form = this.form();
      if (!this.hasFloorValues()) untracked(() => form?.clearFloorValues());
    });
  }

  /**
   * Stores the edited compartment in the selected plan, then goes back to the origins or straight
   * to the plans, depending on whether the plan has an origin step.
   */
  updateCompartmentAndGoToPreviousStep(): void {
    const form = this.form();
    if (form) this.facade.updateCompartmentOnSelectedRedeemableSaving(form.localCompartment());
    // Read after the update above, so that the plan includes the compartment just stored. A
    // snapshot taken earlier would send the old amounts to the list of plans in the second branch.
    const plan = this.facade.getStateSnapshot().selectedRedeemableSaving;
    if (plan?.requireOriginSelectionStep) {
      // The plan is not written to the list of plans here, because the origin page does that when
      // it is left.
      this.goToOriginPlace.emit();
    } else {
      // Without an origin step no later page would write the plan back, so it is done before
      // leaving.
      if (plan) this.facade.updateRedeemableSaving(plan);
      this.goToProductPlace.emit();
    }
  }

  protected openBottomSheet(): void {
    const title = this.texts.get(`${FLOOR}.floor-value-management`);
    const options = [{ value: true, label: this.texts.get(`${FLOOR}.floor-value-management-about`) }];
    // The sheet has one option, whose value is true. Closing it without a choice yields undefined,
    // which the filter drops, so navigation follows a real choice. The afterDismissed stream
    // completes after the sheet closes, so the subscription needs no cleanup.
    this.sheets
      .open<unknown, BottomSheetManagementOptionsData<boolean>, boolean>(BottomSheetManagementOptions, {
        data: { title, options },
        ariaLabel: title,
      })
      .afterDismissed()
      .pipe(filter(Boolean))
      .subscribe(() => this.goToFloorValueAbout.emit());
  }
}
