/*
 * Lists the funds held under a chosen group, with a unit switch, a donut and access to each fund's
 * sheet. `selection` is the source of truth for group and unit; the form control mirrors it for
 * the select, through an effect in one direction and a `valueChanges` subscription in the other.
 * User choices update `selection` and publish an action trace, while resets caused by new inputs
 * reach the control without one.
 */
import { Component, computed, effect, inject, input, linkedSignal, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceView } from '@core/analytics/directives/trace-view';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import type { Alert } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';
import type { FundByAssetsClass, FundByFcp } from '@features/funds/public';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import { FundAssets } from '@features/funds/public-ui/fund-assets';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { FundDonutOpener } from '../../investments/components/fund-donut-opener';

/**
 * `value` doubles as the key looked up in both maps, so the maps need an 'all' entry for the
 * opening list to show anything.
 */
const allProductsFilter = { label: 'component.saving.composition.all-products', value: 'all' };
const investmentFundsFilter = {
  label: 'component.fund.investment-funds-filter',
  value: 'investmentFundsFilter',
};

/** The employee's funds, all of them or those of one group of plans. */
@Component({
  selector: 'app-saving-composition-fund',
  imports: [
    Alerts,
    Button,
    Card,
    ContextUnitSwitchComponent,
    FundAssets,
    FundAssetsLight,
    Select,
    TraceView,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './saving-composition-fund.html',
})
export class SavingCompositionFund {
  /** Both maps are by filter key. */
  readonly composition = input<ReadonlyMap<string, FundByFcp[]>>();
  readonly compositionsByClass = input<ReadonlyMap<string, FundByAssetsClass[]>>();
  readonly withInvestmentFundsFilter = input(false);
  readonly fundAlertNotifications = input<{ alertMessages?: Alert }>();

  /** From a bell. A fund's sheet opens the alert form by itself. */
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly bus = inject(EventBus);
  private readonly texts = inject(Texts);
  private readonly traceTexts = inject(TraceTranslate);
  private readonly sheets = inject(FundSheetOpener);
  private readonly donuts = inject(FundDonutOpener);
  protected readonly media = inject(MediaProvider);

  /** Any new input starts again from all plans, in euros. */
  protected readonly selection = linkedSignal({
    // The array is new at each evaluation, so it never equals the previous one: a change to any of
    // the four inputs runs the computation again and discards the user's choice.
    source: () => [
      this.composition(),
      this.compositionsByClass(),
      this.withInvestmentFundsFilter(),
      this.fundAlertNotifications(),
    ],
    computation: (): { product: string; unit: ContextUnit } => ({
      product: allProductsFilter.value,
      unit: ContextUnit.EUR,
    }),
  });
  /**
   * Non-nullable, so the value stays a string and can serve directly as a map key.
   */
  protected readonly product = new FormControl(allProductsFilter.value, { nonNullable: true });
  protected readonly productFilters = computed(() => {
    // Groups without lines are dropped, and so are the two special keys, which get translated
    // labels below. With 'all', 'A' (2 lines) and 'B' (none), just 'A' remains. Order follows the
    // map's insertion order.
    const groups = [...(this.composition() ?? [])]
      .filter(
        ([key, lines]) =>
          lines.length && key !== allProductsFilter.value && key !== investmentFundsFilter.value,
      )
      .map(([key]) => ({ label: key, value: key }));
    const named = ({ label, value }: typeof allProductsFilter) => ({
      label: this.texts.get(label),
      value,
    });
    return [
      named(allProductsFilter),
      ...groups,
      ...(this.withInvestmentFundsFilter() ? [named(investmentFundsFilter)] : []),
    ];
  });
  /**
   * Undefined when there is no map yet or it lacks the selected key; callers have to cope with
   * that.
   */
  protected readonly selectedFunds = computed(() => this.composition()?.get(this.selection().product));
  protected readonly distributionTrace = SavingTraceBuilder.createSavingMobileTrace(
    SavingTraceCode.SAVING_FUND_COMPOSITION,
  );

  constructor() {
    // `setValue` emits on `valueChanges`, so this comes back to `selectedProductChanged`, where
    // the equality check ends the loop. The effect also runs after a change of unit alone, with
    // the same harmless result.
    effect(() => this.product.setValue(this.selection().product));
    this.product.valueChanges.pipe(takeUntilDestroyed()).subscribe((key) => this.selectedProductChanged(key));
  }

  protected selectedUnitChanged(unit: ContextUnit): void {
    this.selection.update((selection) => ({ ...selection, unit }));
    this.trace(SavingTraceCode.SAVING_FUND_ACTION_CURRENCY_FILTER, this.traceTexts.instant(unit));
  }

  /**
   * The ids of the whole filtered list go along with the clicked one, so the sheet knows the funds
   * of the current group and not those of the others.
   */
  protected fundClick(line: FundByFcp): void {
    this.sheets.open(line.title, {
      fundId: line.id,
      fundIds: this.selectedFunds()?.map(({ id }) => id),
      fundOrigin: FundSheetOrigin.SAVING,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(line),
    });
  }

  protected openDonut(): void {
    // Read with the same key as `selectedFunds`, so both breakdowns in the donut describe the same
    // group.
    const byAssetClasses = this.compositionsByClass()?.get(this.selection().product);
    this.donuts.open({ byFcps: this.selectedFunds(), byAssetClasses });
  }

  private selectedProductChanged(product: string): void {
    // Tells a user's choice from an echo of the effect. After a reset `selection` already says
    // 'all' when the control is set to 'all', so nothing is traced; a pick of another group
    // differs from `selection` and passes. Without this check each reset would count as a user
    // action.
    if (product === this.selection().product) return;
    // Copies the rest of the selection, so changing group keeps the chosen unit.
    this.selection.update((selection) => ({ ...selection, product }));
    this.trace(SavingTraceCode.SAVING_FUND_ACTION_PRODUCT_FILTER, product);
  }

  private trace(code: SavingTraceCode, label: string): void {
    this.bus.publish('ACTION', SavingTraceBuilder.createSavingMobileTrace(code, label));
  }
}
