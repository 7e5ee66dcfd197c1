/*
 * Shows savings as a donut, grouped by fund or by asset class, and reports its use as traces on
 * the event bus. The lists come from their own inputs or, failing that, from the data object a
 * dialog passes in. They decide which groupings are offered and which one starts selected; the
 * selection then picks the view model method that builds the chart. The selection is traced once
 * at the start and again after each change, but only when the data object is there.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, linkedSignal, OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import {
  SavingDetailTraceBuilder,
  SavingDetailTraceCode,
} from '@core/analytics/catalogue/saving-detail-traces';
import * as TraceLabels from '@core/analytics/labels';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { DisableComponent } from '@design-system/directives/disable-component';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Donut } from '@widgets/charts/donut';
import type { DonutModel } from '@widgets/charts/donut-model';
import { FundViewModel } from '../builders/fund-view-model';
import { FundCaptionComponent } from '../lines/components/fund-caption-component';
import { FundDonutData, FundDonutType } from '../lines/models/fund-donut';
import type { FundByAssetsClass, FundByFcp } from '../models/fund-by-fcp';

/**
 * The label keys serve the selection trace as well, where they are translated first.
 */
const TYPE_LIST = [
  { value: FundDonutType.FUND, libelle: 'component.common.support' },
  { value: FundDonutType.ASSETS_CLASS, libelle: 'component.common.by-fund-type' },
];

/** The split of savings by fund or by asset class, on a page or as a dialog's content. Without a list nothing shows. */
@Component({
  selector: 'app-fund-donut',
  imports: [
    DisableComponent,
    Donut,
    FundCaptionComponent,
    Heading,
    Link,
    NgTemplateOutlet,
    ToggleButton,
    ToggleButtonGroup,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './fund-donut.html',
})
export class FundDonut implements OnInit {
  /**
   * Takes precedence over the list in the data object, as does the asset class list below.
   */
  readonly byFcps = input<readonly FundByFcp[] | null>();
  readonly byAssetsClasses = input<readonly FundByAssetsClass[] | null>();
  readonly datas = input<FundDonutData>();
  /** Puts the captions beside the donut. */
  readonly isTotalSaving = input(false);
  /** Amounts in the captions instead of tooltips. */
  readonly customCaption = input(false);

  // Only outside the phone app.
  readonly componentDisabled = input(false);
  readonly displayFundsLink = input(false);
  readonly urlFunds = input<string>();

  // For the traces.
  readonly currentTab = input('TOTALE');
  readonly tealiumLibelle = input<string>();
  readonly currentProductLibelle = input<string>();

  private readonly bus = inject(EventBus);
  private readonly traceTexts = inject(TraceTranslate);
  private readonly viewModel = inject(FundViewModel);
  protected readonly media = inject(MediaProvider);

  /**
   * Only null or undefined falls back to the data object. An empty list counts as given and hides
   * the one there.
   */
  private readonly funds = computed(() => this.byFcps() ?? this.datas()?.byFcps);
  private readonly classes = computed(() => this.byAssetsClasses() ?? this.datas()?.byAssetClasses);
  protected readonly isDialog = computed(() => this.datas()?.isDialog === true);

  /**
   * The two groupings are tested differently: a fund list is enough even when empty, while asset
   * classes need at least one entry. Two empty lists therefore leave only the grouping by fund.
   */
  protected readonly filteredTypeList = computed(() =>
    TYPE_LIST.filter(({ value }) => (value === FundDonutType.FUND ? this.funds() : this.classes()?.length)),
  );
  /** New lists start again from the first grouping. */
  protected readonly selectedType = linkedSignal<FundDonutType>(() =>
    this.classes() && !this.funds() ? FundDonutType.ASSETS_CLASS : FundDonutType.FUND,
  );
  /**
   * Recomputed when the lists, the selected grouping or the display inputs change.
   */
  protected readonly donut = computed((): DonutModel | undefined => {
    if (!this.funds() && !this.classes()) return undefined;
    // The order matters, as later properties replace those of the same name from the view model.
    // Spreading false adds nothing, so without isTotalSaving the caption position stays as the
    // view model left it.
    return {
      ...(this.selectedType() === FundDonutType.FUND
        ? this.viewModel.buildDonutDatasByFcp(this.funds())
        : this.viewModel.buildDonutDatasByAssetsClass(this.classes())),
      ...(this.isTotalSaving() && { donutCaptionsPosition: 'RIGHT' }),
      showCaptions: this.media.isAppMobile() && !this.isDialog(),
      enableTooltip: !this.customCaption(),
    };
  });

  /**
   * Runs here and not in a constructor because the inputs have no bound values before
   * initialisation.
   */
  ngOnInit(): void {
    this.traceSelection();
  }

  /**
   * The click label joins its parts with dashes: A, B and the type give "A - B - type". A missing
   * product label is dropped, and without tealiumLibelle the product label is not used at all.
   */
  protected onTypeChange(type: FundDonutType): void {
    const prefix = this.tealiumLibelle() ? [this.tealiumLibelle(), this.currentProductLibelle()] : [];
    this.traceClick([...prefix, type].filter(Boolean).join(' - '));
    this.selectedType.set(type);
    // Has to follow the set above, since it reads the selected type to find the label.
    this.traceSelection();
  }

  protected onClickTealium(): void {
    this.traceClick(TraceLabels.web.clic.ensembleDesFonds);
  }

  /**
   * The tab in the data object goes before the input, and it determines the page named in the
   * trace.
   */
  private traceClick(label: string): void {
    const tab = this.datas()?.currentTab ?? this.currentTab();
    const page = SavingDetailTraceBuilder.getPageNameAndPageSousCategorieFromCurrentSavingTab(tab);
    const code = SavingDetailTraceCode.SAVING_DETAIL_DEFAULT_TAG;
    this.bus.publish('ACTION', SavingDetailTraceBuilder.createSavingDetailContextualTrace(code, label, page));
  }

  private traceSelection(): void {
    const datas = this.datas();
    const type = TYPE_LIST.find(({ value }) => value === this.selectedType());
    // A host that binds the lists directly and no data object gets click traces but no selection
    // trace, as the origins are known only from that object.
    if (!datas || !type) return;
    const origin = {
      isAppMobile: this.media.isAppMobile(),
      fundOrigin: datas.traceOrigin,
      savingOrigin: datas.traceSavingOrigin,
    };
    const label = this.traceTexts.instant(type.libelle);
    this.bus.publish('ACTION', FundSheetTraceBuilder.createFundDonutTrace(origin, label));
  }
}
