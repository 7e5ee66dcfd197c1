/*
 * Lets the employee divide an allocation between payout and investment, in euros or percent.
 * Leaving a field writes the complement into the other one and sends the invested part, in euros,
 * to the facade for a contribution estimate. Form values and terms flow through signals into one
 * verdict, which drives the error message and decides whether `submitForm` may store the split. A
 * change of unit starts over: new fields, and the amounts and placement reply held by the facade
 * are reset.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { distinctUntilChanged, startWith, Subject, switchMap } from 'rxjs';
import { ContextUnit } from '@core/models/context-unit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { fromControl } from '@design-system/inputs/from-control';
import { UnitSelect } from '@widgets/placement/unit-select';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import type { BoModel } from '../../models/bo-model';
import type { BoPlace } from '../../models/bo-place';
import type { BoUnit } from '../../models/bo-reply';
import {
  type BoSplitTerms,
  checkSplit,
  complementOf,
  partValidators,
  wholeOf,
  worthOf,
} from '../builders/bo-split';
import { BoPlaceTracer } from '../data/bo-place-tracer';
import { BoMixedRepartition } from './bo-mixed-repartition';

const TEXTS = 'component.transaction.bo';

type Part = FormControl<number | null>;

/** Splits the allocation in two. Leaving one field completes the other. */
@Component({
  selector: 'app-bo-mixed-container',
  imports: [AlertComponent, BoMixedRepartition, ContextUnitPipe, TranslatePipe, UnitSelect],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (maxRegulationErrorMessage(); as message) {
      <app-alert type="error" [text]="message" />
    }
    @if (netAmount() !== undefined) {
      <p class="grid py-2 text-center">
        <span class="soft">{{ '${TEXTS}.choice.bonus-amount' | translate }}</span>
        <b class="amount amount-lg brand">{{ netAmount() | contextUnit }}</b>
      </p>
    }
    @if (availableUnits().length > 1) {
      <app-unit-select
        label="${TEXTS}.place.unit"
        [units]="availableUnits()"
        [selected]="selectedUnit()"
        (unitChange)="onUnitChange($event)"
      />
    }
    @if (isWholeUnknown()) {
      <app-alert type="info" text="${TEXTS}.place.amount-unknown" />
    }
    <!-- New fields for each unit: a text that is no number would otherwise stay in the old one. -->
    @for (unit of [selectedUnit()]; track unit) {
      <app-bo-mixed-repartition
        label="${TEXTS}.mixed.regulation-label"
        iconValue="tq5:wallet"
        [control]="form().controls.regulation"
        [selectedUnit]="unit"
        [netAmount]="netAmount()"
        [tmi]="tmi()"
        (changeField)="updatePlacement()"
        (updateSimulation)="updateSimulation.emit()"
      />
      <app-bo-mixed-repartition
        label="${TEXTS}.mixed.placement-label"
        iconValue="tq5:eurohand"
        [control]="form().controls.placement"
        [selectedUnit]="unit"
        [netAmount]="netAmount()"
        [isPlacementBlock]="true"
        [donationAvailable]="bo().donationAvailable"
        [globalContribution]="globalContribution()"
        (changeField)="updateRegulation()"
      />
    }
    @if (hasEmptyPart()) {
      <app-alert type="info" text="${TEXTS}.mixed.both-parts" />
    }
    @if (globalContribution()) {
      <p class="soft tq5-theme-p2 px-1">{{ '${TEXTS}.mixed.explanation' | translate }}</p>
    }
  `,
})
export class BoMixedContainer {
  readonly bo = input.required<BoModel>();
  readonly boOption = input.required<BoPlace>();
  readonly tmi = input.required<number>();
  readonly validateInput = output();
  readonly updateSimulation = output();

  private readonly facade = inject(BoFacade);
  private readonly tracer = inject(BoPlaceTracer);
  private readonly texts = inject(Texts);

  // A tax simulation rebuilds the model: the form depends on plain values only, so that it outlives that.
  protected readonly netAmount = computed(() => this.bo().netAmount);
  /**
   * While `allocationUnit` keeps its value, this signal does not notify its readers, so a new
   * `boOption` leaves the list of units and the chosen unit alone.
   */
  private readonly inputMode = computed(() => this.boOption().allocationUnit);
  protected readonly availableUnits = computed(() => BoPlaceUtils.getAvailableUnits(this.inputMode()));
  /**
   * Writable, yet it falls back to the first unit whenever the list of units is computed anew.
   */
  protected readonly selectedUnit = linkedSignal(() => this.availableUnits()[0]);
  /**
   * Another unit or net amount yields a new group with empty fields, since the validators are
   * built from both; whatever was typed is gone.
   */
  protected readonly form = computed(() => {
    const validators = partValidators({ unit: this.selectedUnit(), netAmount: this.netAmount() });
    const part = (): Part => new FormControl<number | null>(null, validators);
    return new FormGroup({ regulation: part(), placement: part() });
  });

  /**
   * The maximum payment is kept out of the form on purpose of lifetime: a new maximum changes the
   * verdict without emptying the fields.
   */
  private readonly terms = computed<BoSplitTerms>(() => ({
    unit: this.selectedUnit(),
    netAmount: this.netAmount(),
    maximumPayment: this.boOption().maximumPayment,
  }));
  /**
   * A control's value is no signal, so the computed values below read this copy instead of the
   * controls.
   */
  private readonly parts = fromControl(this.form, (form) => ({
    ...form.getRawValue(),
    areValid: form.valid,
  }));
  private readonly verdict = computed(() =>
    checkSplit(this.parts().regulation, this.parts().placement, this.terms()),
  );
  /**
   * Both checks are needed. 30.5 and 69.5 percent add up to 100, but the field validators refuse
   * decimals in percent; 60 and 30 pass the validators, but not the sum.
   */
  readonly isFormInvalid = computed(() => !this.verdict().isValid || !this.parts().areValid);
  protected readonly isWholeUnknown = computed(() => wholeOf(this.terms()) === undefined);
  /**
   * `required` already refuses null, so with valid fields this means a part of 0: 100 percent on
   * one side completes the other to 0, which `checkSplit` rejects without a message.
   */
  protected readonly hasEmptyPart = computed(() => {
    const { regulation, placement, areValid } = this.parts();
    return areValid && (!regulation || !placement);
  });
  /**
   * An empty text hides the alert in the template.
   */
  protected readonly maxRegulationErrorMessage = computed(() => {
    const { exceededMaximum: maximum } = this.verdict();
    if (maximum === undefined) return '';
    const amount = this.texts.number(maximum, Number.isInteger(maximum) ? '1.0-0' : '1.2-2');
    const unit = this.selectedUnit() === ContextUnit.EUR ? 'eur' : 'per';
    return this.texts.get(`${TEXTS}.errors.maximum-repartition.${unit}`, { amount });
  });

  /** The invested part in euros, as far as it is known. */
  private readonly placements = new Subject<number | undefined>();
  /**
   * Leaving a field with the same worth asks nothing again. A new amount drops the pending answer,
   * and the leading null removes the old estimate until the next one arrives.
   */
  protected readonly globalContribution = toSignal(
    this.placements.pipe(
      distinctUntilChanged(),
      switchMap((amount) =>
        this.facade
          .updateGlobalContributionSimulation(this.bo().profitSharingId, amount, false)
          .pipe(startWith(null)),
      ),
    ),
  );

  submitForm(): void {
    const { regulation, placement } = this.parts();
    // The verdict already refuses an empty part; the two extra tests narrow the types to numbers
    // for `setSplit`.
    if (this.isFormInvalid() || !regulation || !placement) return;
    // Handed over before `validateInput` is emitted, so that a listener acts after the facade has
    // received the split.
    this.facade.setSplit(this.selectedUnit(), regulation, placement);
    this.validateInput.emit();
  }

  protected updatePlacement(): void {
    const { regulation, placement } = this.form().controls;
    this.complete(regulation, placement);
  }

  protected updateRegulation(): void {
    const { regulation, placement } = this.form().controls;
    this.complete(placement, regulation);
  }

  protected onUnitChange(unit: BoUnit): void {
    this.selectedUnit.set(unit);
    // Also resets the comparison with the last amount: 700 euros, then 70 percent of 1000, is
    // asked again although the worth is equal.
    this.placements.next(undefined);
    this.facade.resetBoAmount(unit);
    this.facade.resetBoPlaceReply();
    this.tracer.traceSplitUnitChange(unit);
  }

  private complete(left: Part, other: Part): void {
    // With an invalid entry, or euros without a net amount, there is no rest, and both the other
    // field and the estimate stay as they are.
    const rest = left.valid ? complementOf(left.value ?? 0, this.terms()) : undefined;
    if (rest === undefined) return;
    other.setValue(rest);
    // Must follow `setValue`, because the placement may be the field just completed. 70 percent of
    // 1000.3 is sent as 700.21, and a percent without a net amount as undefined.
    this.placements.next(worthOf(this.form().controls.placement.value ?? 0, this.terms()));
  }
}
