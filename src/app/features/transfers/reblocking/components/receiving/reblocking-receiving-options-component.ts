/*
 * Lets the employee type an amount for each fund of one plan and works out whether, and with which
 * label, that can be submitted. A ReceivingOptionsForm does the arithmetic; it is built from the
 * product and from a snapshot of the demand taken once from the facade. Each key press renews a
 * record around that form, from which the public signals recompute. Submitting only emits the
 * fields: storing them is up to the parent.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormArray } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, take } from 'rxjs';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { fromControl } from '@design-system/inputs/from-control';
import type { FundByFcp, PerformancePeriod } from '@features/funds/public';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { GridAssets } from '@features/funds/public-ui/grid-assets';
import { placementDigits } from '@widgets/placement/placement-digits';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type { AmountControl } from '../../../builders/amount-control';
import { ReceivingOptionsForm } from '../../builders/receiving-options-form';
import { ReblockingFacade } from '../../data/reblocking-facade';
import type { ReblockingReceivingProductVM } from '../../models/reblocking';

/** One amount for each fund of a receiving plan. */
@Component({
  selector: 'app-reblocking-receiving-options-component',
  imports: [Card, FundAssetsLight, GridAssets, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './reblocking-receiving-options-component.html',
})
export class ReblockingReceivingOptionsComponent {
  readonly product = input<ReblockingReceivingProductVM>();
  /** The fields, in the order of the product's options. */
  readonly submitValues = output<readonly AmountControl[]>();

  private readonly facade = inject(ReblockingFacade);
  private readonly amounts = inject(ContextUnitPipe);
  private readonly sheets = inject(FundSheetOpener);
  private readonly texts = inject(Texts);

  /** Taken once: a later change must not empty the fields. */
  private readonly placement = toSignal(
    combineLatest({
      products: this.facade.receivingProducts$,
      totalToTransfer: this.facade.placeMaxValue$,
      transferableUnit: this.facade.placeContextUnit$,
      mutualCeiling: this.facade.globalEmployerContribution$,
    }).pipe(take(1)),
  );
  /**
   * Undefined until the product is set and all four streams of the snapshot have emitted. A
   * different product object builds a new form from its stored values, and what was typed in the
   * former one is gone.
   */
  protected readonly form = computed(() => {
    const [product, placement] = [this.product(), this.placement()];
    return product && placement && new ReceivingOptionsForm(product, placement);
  });
  /** A new record at each key press. */
  private readonly typed = fromControl(
    computed(() => this.form()?.formGroup ?? new FormArray<AmountControl>([])),
    () => ({ form: this.form() }),
  );
  /**
   * Does not follow the unit in which the amounts are typed.
   */
  protected readonly fundAmountUnit = ContextUnit.EUR;
  protected readonly performanceUnit = signal<PerformancePeriod>('one');

  /**
   * Goes through typed, not form: the totals are plain getters on an object that stays the same
   * while typing, so a computed that read form alone would keep its old result.
   */
  readonly getTotalEntered = computed(() => this.typed().form?.totalEntered);
  /**
   * Null also stands for no form yet, so it does not prove that submitting is possible;
   * isValidForm does. The ?? keeps the empty text, which blocks without a message.
   */
  readonly blockingMessage = computed(() => this.typed().form?.blockingMessage ?? null);
  readonly isValidForm = computed(() => !!this.typed().form?.isValid);
  /**
   * Asks for a real change on top of validity. An option stored at 100 and set to 150 allows
   * submitting; typed back to 100, with the others untouched, it no longer does.
   */
  readonly isSubmitAllowed = computed(() => this.isValidForm() && !!this.typed().form?.hasUpdate);
  /**
   * Joins the number of filled options by type with the amount of this plan alone, not the total
   * of the demand. The number of digits depends on the unit.
   */
  readonly getSubmitLabel = computed(() => {
    const { form } = this.typed();
    if (!form) return undefined;
    const { unit } = form.placement.transferableUnit;
    const { key, counts } = form.submitText;
    const value = this.amounts.transform(form.currentAmount, unit, '', placementDigits(unit));
    return this.texts.get(`component.cet.option.placement.${key}`, { ...counts, value });
  });

  /**
   * Checks validity again at the moment of the call, but not whether anything changed: that
   * stricter test is isSubmitAllowed, for the caller to apply.
   */
  onSubmit(): void {
    const form = this.form();
    // Every field goes out, those left at zero too, because the receiver matches them to the
    // options by position.
    if (form?.isValid) this.submitValues.emit(form.controls);
  }

  protected onPerformanceDateUnitChange(period: PerformancePeriod): void {
    this.performanceUnit.set(period);
  }

  /**
   * Opens the sheet of the pressed fund along with the ids of all funds of the plan, in the order
   * of its options and whether or not they hold an amount.
   */
  protected onFundClick(fund: FundByFcp): void {
    this.sheets.open(fund.title, {
      fundId: fund.id,
      fundIds: this.product()?.options.map(({ fundDetail }) => fundDetail.id),
      fundOrigin: FundSheetOrigin.RELOCKING,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(fund),
    });
  }
}
