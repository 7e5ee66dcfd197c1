/*
 * Backs the wide-screen cards of one composition: it merges alert options into the fund lines and
 * investment options, decides whether gains show, and handles clicks, the donut and the
 * performance period. The template works with options, while sheets and alerts need fund lines, so
 * click handlers go through `lineOf` to match the two by id. Traces and opened panels carry the
 * composition's own `traceOrigin`.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Heading } from '@design-system/text/heading';
import {
  FundAlertsViewModel,
  FundByFcp,
  FundDonutData,
  FundInvestmentOptionVm,
  holdingIn,
  isRiskLevel,
  PerformancePeriod,
} from '@features/funds/public';
import { FundDonut } from '@features/funds/public-ui/fund-donut';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { InvestmentOption } from '@features/funds/public-ui/option/investment-option';
import { InvestmentOptionAmounts } from '@features/funds/public-ui/option/investment-option-amounts';
import { InvestmentOptionFundAlert } from '@features/funds/public-ui/option/investment-option-fund-alert';
import { InvestmentOptionFundAssetClass } from '@features/funds/public-ui/option/investment-option-fund-asset-class';
import { InvestmentOptionFundDetail } from '@features/funds/public-ui/option/investment-option-fund-detail';
import { InvestmentOptionFundLink } from '@features/funds/public-ui/option/investment-option-fund-link';
import { InvestmentOptionFundPerformances } from '@features/funds/public-ui/option/investment-option-fund-performances';
import { InvestmentOptionFundRiskLevel } from '@features/funds/public-ui/option/investment-option-fund-risk-level';
import { InvestmentOptionFundSfdr } from '@features/funds/public-ui/option/investment-option-fund-sfdr';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import { CashCard } from '../../investments/components/cash-card';
import { FundDonutOpener } from '../../investments/components/fund-donut-opener';
import { injectFundAlertOptions } from '../../investments/data/fund-alert-options';
import type { SavingCompositionVm } from '../models/saving-composition';

/** A composition as option cards, for wide screens. */
@Component({
  selector: 'app-saving-composition',
  imports: [
    Button,
    Card,
    CashCard,
    FundDonut,
    Heading,
    InvestmentOption,
    InvestmentOptionAmounts,
    InvestmentOptionFundAlert,
    InvestmentOptionFundAssetClass,
    InvestmentOptionFundDetail,
    InvestmentOptionFundLink,
    InvestmentOptionFundPerformances,
    InvestmentOptionFundRiskLevel,
    InvestmentOptionFundSfdr,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './saving-composition.html',
})
export class SavingComposition {
  readonly composition = input.required<SavingCompositionVm>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);
  /**
   * A parent's veto on gains: `false` hides them, but `true` is not enough alone, as `showsGains`
   * has further conditions.
   */
  readonly showGainOrLoss = input(true);
  readonly hasChangedSelectedOriginFilter = input(false);
  /** Despite its name, `true` shows the heading. */
  readonly hideFundsHeader = input(false);
  // For the donut's traces.
  readonly tealiumLibelle = input<string>();
  readonly currentProductLibelle = input<string>();

  /** From a bell. A fund's sheet opens the alert form by itself. */
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly bus = inject(EventBus);
  private readonly traceTexts = inject(TraceTranslate);
  private readonly sheets = inject(FundSheetOpener);
  private readonly donuts = inject(FundDonutOpener);
  private readonly products = inject(SavingProductViewmodel);
  private readonly alerts = inject(FundAlertsViewModel);
  /**
   * Called in a field initialiser, which is an injection context. The result is read inside the
   * computeds below, not here.
   */
  private readonly alertOptions = injectFundAlertOptions();
  protected readonly media = inject(MediaProvider);

  /**
   * Templates can reach only members of the class, so the imported functions are exposed as
   * fields.
   */
  protected readonly holdingIn = holdingIn;
  protected readonly isRiskLevel = isRiskLevel;
  /**
   * Shared by all cards of this composition: a period picked once applies to the whole list.
   */
  protected readonly performanceUnit = signal<PerformancePeriod>('one');
  /**
   * Fund lines completed with alert options. Sheets and the alert output take their line from here
   * rather than from the raw `byFcp`, so what they receive carries those options.
   */
  private readonly lines = computed(() =>
    this.alerts.fillFundsWithAlertOptions(this.alertOptions(), this.composition().byFcp),
  );
  /**
   * The same alert options applied to the card data, so that cards and lines agree on a fund's
   * alerts.
   */
  protected readonly options = computed(() =>
    this.alerts.fillInvestmentOptionsWithAlertOptions(
      this.composition().investmentOptions,
      this.alertOptions(),
    ),
  );
  /**
   * All three conditions must hold. With `showGainOrLoss` true and the origin filter untouched,
   * gains still stay hidden once `hasInsuranceProduct` answers true for the composition's
   * products.
   */
  protected readonly showsGains = computed(
    () =>
      this.showGainOrLoss() &&
      !this.hasChangedSelectedOriginFilter() &&
      !this.products.hasInsuranceProduct(this.composition().products),
  );
  protected readonly donutData = computed((): FundDonutData => ({
    traceOrigin: FundSheetOrigin.SAVING,
    traceSavingOrigin: this.composition().traceOrigin,
  }));

  protected openDonut(): void {
    // Takes the composition's lines as they came, without the alert options that `lines` adds.
    const { byFcp, byAssetsClass, traceOrigin } = this.composition();
    this.donuts.open(
      { byFcps: byFcp, byAssetClasses: byAssetsClass, traceSavingOrigin: traceOrigin },
      { title: 'component.saving-composition.title', width: '500px' },
    );
  }

  protected fundClick(option: FundInvestmentOptionVm): void {
    const line = this.lineOf(option);
    // An option without a fund line of the same id has no sheet to open, so the click does
    // nothing.
    if (!line) return;
    this.sheets.openLine(line, {
      fundIds: this.lines().map(({ id }) => id),
      fundOrigin: FundSheetOrigin.SAVING,
      savingOrigin: this.composition().traceOrigin,
    });
  }

  protected investmentOptionAlertClick(option: FundInvestmentOptionVm): void {
    const line = this.lineOf(option);
    // The parent gets the matching fund line rather than the option; without a match nothing is
    // emitted.
    if (line) this.createOrUpdateAlert.emit(line);
  }

  /**
   * Updates the shown period, then publishes the choice. The label is looked up from the period
   * itself: 'one' reads the key `component.common.date-range.one`, so each period offered needs a
   * text under that prefix.
   */
  protected onPeriodChange(period: PerformancePeriod): void {
    this.performanceUnit.set(period);
    const trace = SavingTraceBuilder.createSavingContextualTrace(
      this.composition().traceOrigin,
      SavingTraceCode.SAVING_FUND_COMPOSITION_ACTION_PERF_FILTER,
      this.traceTexts.instant(`component.common.date-range.${period}`),
    );
    this.bus.publish('ACTION', trace);
  }

  /**
   * Returns the first line with the option's id. If several lines shared an id, the later ones
   * could not be reached from a card.
   */
  private lineOf({ id }: FundInvestmentOptionVm): FundByFcp | undefined {
    return this.lines().find((line) => line.id === id);
  }
}
