/*
 * Edits the shares of one product, either inside a page through `product` or inside a dialog
 * through `datas`. The product gives rise to a `CetOptionsForm`, whose controls are handed to one
 * option line each. Each key press renews `typed`, from which the total entered, the blocking
 * message, the validity and the submit label are worked out. On submit the controls themselves are
 * emitted, and the component writes nothing to the facade.
 */
import { Component, computed, inject, input, linkedSignal, output, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormArray } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { MediaProvider } from '@core/context/media-provider';
import type { DialogContent } from '@design-system/dialogs/dialog-data';
import { fromControl } from '@design-system/inputs/from-control';
import type { FundByFcp, PerformancePeriod } from '@features/funds/public';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { CetHelper } from '../../builders/cet-helper';
import { CetOptionsForm, type ShareControl } from '../../builders/cet-options-form';
import { CetOptionsFormValidator } from '../../builders/cet-options-form-validator';
import { CetTexts } from '../../builders/cet-texts';
import { hasLine } from '../../builders/product-families';
import { CetFacade } from '../../data/cet-facade';
import { CetTracer } from '../../data/cet-tracer';
import type { CetInterrogationProduct } from '../../models/cet';
import { CetProductsRemainingAmount } from '../cet-products-remaining-amount';
import { CetOptionLine } from './cet-option-line';

/** The shares of one product. Outside the phone app it can be the content of a dialog. */
@Component({
  selector: 'app-cet-options-component',
  imports: [CetOptionLine, CetProductsRemainingAmount, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    @if (form(); as form) {
      @if (!media.isAppMobile()) {
        <app-cet-products-remaining-amount
          [transferAmount]="totalToTransfer()"
          [totalEntered]="getTotalEntered()"
          [contextUnit]="form.unit"
          [warning]="blockingMessage()"
          [fullWidth]="true"
        />
      }
      @if (!media.isDesktop()) {
        @let count = form.product.options.length;
        <p class="soft px-1">
          {{
            (count > 1 ? 'component.fund.given-funds' : 'component.fund.given-fund')
              | translate: { nbFunds: count }
          }}
        </p>
      }
      @for (option of form.product.options; track option.id) {
        @if (hasLine(option)) {
          <app-cet-option-line
            [option]="option"
            [control]="form.group.at($index)"
            [unit]="form.unit"
            [hasContribution]="!!option.employerContribution && !form.maxCeilingReached"
            [performanceUnit]="performanceUnit()"
            (perfDateUnitChange)="onPerformanceDateUnitChange($event)"
            (fundClick)="onFundClick($event, form.product)"
          />
        }
      }
    }
  `,
})
export class CetOptionsComponent implements DialogContent {
  readonly product = input<CetInterrogationProduct>();
  /** From a dialog, in place of `product`. */
  readonly datas = input<{ product: CetInterrogationProduct }>();
  /** The controls, in the order of the product's options. */
  readonly submitValues = output<readonly ShareControl[]>();
  /**
   * Used in place of `submitValues` when the product came through `datas`.
   */
  readonly performClose = output<readonly ShareControl[]>();

  private readonly facade = inject(CetFacade);
  private readonly formValidator = inject(CetOptionsFormValidator);
  private readonly texts = inject(CetTexts);
  private readonly tracer = inject(CetTracer);
  private readonly sheets = inject(FundSheetOpener);
  protected readonly media = inject(MediaProvider);
  /**
   * Makes the function reachable from the template. An option without a line is skipped there but
   * still counted by `$index`, so the form needs a control for each option, drawn or not.
   */
  protected readonly hasLine = hasLine;
  protected readonly performanceUnit = signal<PerformancePeriod>('one');

  /**
   * Must already hold options when a product arrives. The form reads them untracked, so their
   * arrival alone doesn't build it.
   */
  private readonly options = toSignal(this.facade.cetInterrogationOptions$);
  /**
   * Also read untracked by the form, which keeps the unit it was built with. The code below uses
   * `form.unit` for that reason, so that amounts and their unit agree.
   */
  readonly contextUnit = toSignal(this.facade.placeContextUnit$, { requireSync: true });
  readonly totalToTransfer = toSignal(this.facade.totalToTransfer$, { requireSync: true });

  /** Follows the product alone, which changes when its options are renewed. */
  protected readonly form = linkedSignal<CetInterrogationProduct | undefined, CetOptionsForm | undefined>({
    // The dialog's product wins over the input.
    source: () => this.datas()?.product ?? this.product(),
    // `former` carries the previous form, which is handed to the new one when the product is
    // renewed. Tracking the options or the unit here would rebuild the form on changes that don't
    // concern the product.
    computation: (product, former) => {
      const options = untracked(this.options);
      return (
        product && options && new CetOptionsForm(product, options, untracked(this.contextUnit), former?.value)
      );
    },
  });
  /** A new record at each key press. */
  private readonly typed = fromControl(
    computed(() => this.form()?.group ?? new FormArray<ShareControl>([])),
    ({ valid }) => ({ form: this.form(), valid }),
  );

  /**
   * Goes through `typed` and not `form`: the form object stays the same while its controls change,
   * so reading `form` alone would leave an outdated total.
   */
  readonly getTotalEntered = computed(() => this.typed().form?.totalEntered);
  readonly blockingMessage = computed(() => {
    const { form } = this.typed();
    if (!form) return undefined;
    const { product, options, unit } = form;
    const total = this.totalToTransfer();
    // The overall total is checked first, and the family's limit only if that gives no error, so
    // one message is shown at a time. The first check compares amounts in the form's unit; the
    // second also gets the transferred days, with 0 when there are none.
    return (
      this.formValidator.getAmountExceededTotalError(
        form.totalEntered,
        CetHelper.getTransferableAmountValue(total, unit),
        unit,
      ) ??
      this.formValidator.getAmountExceededForProductError(
        form.familyTotal,
        total.days ?? 0,
        product.family,
        options.additionalInformation ?? [],
        unit,
      )
    );
  });
  /**
   * Joins the validity of each control with the checks across them, which the `FormArray` knows
   * nothing about.
   */
  readonly isValidForm = computed(() => !!this.form() && this.typed().valid && !this.blockingMessage());
  /**
   * Adds to validity that something has changed, so an untouched form leaves the button disabled.
   */
  readonly isSubmitAllowed = computed(() => this.isValidForm() && !!this.typed().form?.hasUpdate);
  /**
   * The form chooses the wording and its counts, and the current amount is added as formatted
   * text. Undefined as long as there is no form.
   */
  readonly getSubmitLabel = computed(() => {
    const { form } = this.typed();
    if (!form) return undefined;
    const { key, counts } = form.submitText;
    return this.texts.get(`option.placement.${key}`, {
      ...counts,
      value: this.texts.amount(form.currentAmount, form.unit),
    });
  });

  isSubmitButtonDisabled(): boolean {
    return !this.isSubmitAllowed();
  }

  /**
   * The live controls, not a copy, including those of options without a line. The receiver can
   * match them by index with the product's options. Without a form the list is empty.
   */
  getCloseResult(): readonly ShareControl[] {
    return this.form()?.group.controls ?? [];
  }

  /**
   * Tests validity again, since it can be called without the button. It doesn't ask for a change,
   * so a valid but untouched form is emitted too.
   */
  onSubmit(): void {
    if (this.isValidForm())
      (this.datas() ? this.performClose : this.submitValues).emit(this.getCloseResult());
  }

  protected onPerformanceDateUnitChange(period: PerformancePeriod): void {
    // One period for the whole product: changing it on one line changes it on the others.
    this.performanceUnit.set(period);
    this.tracer.choice('CET_OPTIONS_PERF_UNIT_CHANGE_ACTION', `component.common.date-range.${period}`);
  }

  protected onFundClick(fund: FundByFcp, product: CetInterrogationProduct): void {
    this.sheets.open(fund.title, {
      fundId: fund.id,
      fundIds: product.options.map(({ fundDetail }) => fundDetail.id),
      fundOrigin: FundSheetOrigin.CET,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(fund),
    });
    this.tracer.action('CET_OPTIONS_FUND_CLICK_ACTION', { product: product.label });
  }
}
