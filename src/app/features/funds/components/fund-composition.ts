/*
 * Shows the funds of one plan filter, as a list or as a chart, and reports the user's choices to
 * the event bus. The choice is stored as a key, and the matching entry is looked up again in each
 * new `detail`, so a late answer brings fresh funds without losing the filter. The form control
 * and that key follow each other: an effect writes the entry into the control, and the control's
 * changes write the key. Each visit puts the filter and the unit back to what `detail` proposes.
 */
import { Component, computed, effect, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { FundSheetOrigin, FundTraceCode } from '@core/analytics/catalogue/fund-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { onEachVisit } from '@core/page/on-each-visit';
import type { AlertNotifications } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Select } from '@design-system/pickers/select';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import type { PerformancePeriod } from '../lines/models/performance-period';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundGroupKey, FundSynthesisDetailData } from '../models/fund-synthesis';
import { ContextUnitSwitchComponent } from '../public-ui/context-unit-switch-component';
import { FundOptionCard } from '../public-ui/fund-option-card';
import { FundSheetOpener } from '../public-ui/fund-sheet-opener';
import { FundSynthesisChart } from '../public-ui/fund-synthesis-chart';

/** The list of funds, with its plan filter and unit switch. Both choices last for one visit of the page. */
@Component({
  selector: 'app-fund-composition',
  imports: [
    Alerts,
    ContextUnitSwitchComponent,
    FundOptionCard,
    FundSynthesisChart,
    Icon,
    Select,
    ToggleButton,
    ToggleButtonGroup,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './fund-composition.html',
})
export class FundComposition {
  readonly detail = input.required<FundSynthesisDetailData>();
  readonly fundAlertNotifications = input<AlertNotifications>();
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly bus = inject(EventBus);
  private readonly traceTexts = inject(TraceTranslate);
  private readonly sheets = inject(FundSheetOpener);
  protected readonly media = inject(MediaProvider);

  // Kept apart from `detail`, which every late answer replaces.
  private readonly chosenKey = signal<string | undefined>(undefined);
  /**
   * Holds EUR only until the first visit sets the unit that `detail` proposes.
   */
  protected readonly selectedUnit = signal<ContextUnit>(ContextUnit.EUR);
  protected readonly performanceUnit = signal<PerformancePeriod>('one');
  protected readonly showList = signal<boolean | undefined>(true);

  /**
   * The lookups below pass this entry itself to `fundsByFilter` and `fundSynthesisChartDatas`, so
   * it has to come from the same `detail` as they do; an entry kept from a former answer might not
   * be found. When no filter has the chosen key, as before the first visit or after a plan has
   * gone, the entry proposed by `detail` takes over.
   */
  private readonly selectedProduct = computed(() => {
    const { productFilters, selectedProduct } = this.detail();
    return productFilters.find(({ key }) => key === this.chosenKey()) ?? selectedProduct;
  });
  protected readonly productFilterControl = new FormControl<FundGroupKey | null>(null);
  protected readonly selectedFunds = computed(() => this.detail().fundsByFilter.get(this.selectedProduct()));
  protected readonly selectedChart = computed(
    () => this.detail().fundSynthesisChartDatas.get(this.selectedProduct()) ?? [],
  );
  protected readonly hasChartData = computed(() => this.selectedChart().length > 0);

  /**
   * The effect and `takeUntilDestroyed()` without an argument both need an injection context, so
   * they are set up here.
   */
  constructor() {
    effect(() => this.productFilterControl.setValue(this.selectedProduct()));
    this.productFilterControl.valueChanges.pipe(takeUntilDestroyed()).subscribe((product) => {
      // The effect's own `setValue` also arrives here. Comparing keys drops it, so that only a
      // real change of plan is stored and traced; a cleared control (null) is dropped too.
      if (product && product.key !== this.selectedProduct().key) this.selectedProductChanged(product);
    });
    // `detail` is a required input that cannot be read while the constructor runs, hence the
    // function. `of` emits a single value, so an answer that replaces `detail` during the visit
    // does not undo the user's choice.
    onEachVisit(() => of(this.detail())).subscribe(({ selectedProduct, selectedUnit }) => {
      this.chosenKey.set(selectedProduct.key);
      this.selectedUnit.set(selectedUnit);
    });
  }

  protected selectedUnitChanged(unit: ContextUnit): void {
    this.selectedUnit.set(unit);
    this.trace(FundTraceCode.FUND_ACTION_CURRENCY_FILTER, this.traceTexts.instant(unit));
  }

  protected goToFundDetail(fund: FundByFcp): void {
    // Hands over the ids of the whole filtered list in its order, or undefined when the filter has
    // no funds.
    const fundIds = this.selectedFunds()?.map(({ id }) => id);
    this.sheets.openLine(fund, { fundIds, fundOrigin: FundSheetOrigin.FUND });
  }

  private selectedProductChanged({ key, label }: FundGroupKey): void {
    this.chosenKey.set(key);
    // An entry without a label still changes the filter, but leaves no trace.
    if (label) this.trace(FundTraceCode.FUND_ACTION_PRODUCT_FILTER, label);
  }

  private trace(code: FundTraceCode, label: string): void {
    this.bus.publish(
      'ACTION',
      FundSheetTraceBuilder.createFundCompleteTrace(this.media.isAppMobile(), code, label),
    );
  }
}
