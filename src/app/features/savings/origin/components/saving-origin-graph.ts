import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { union } from 'es-toolkit';
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { MediaProvider } from '@core/context/media-provider';
import { StyleProvider } from '@core/context/style-provider';
import { EventBus } from '@core/events/event-bus';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { PageStack } from '@core/navigation/page-stack';
import { DisableComponent } from '@design-system/directives/disable-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { webChartTrace } from '../../builders/chart-traces';
import { DonutPlaceholder } from '../../components/donut-placeholder';
import { SavingFacade } from '../../data/saving-facade';
import { injectShowsPastSavings } from '../../data/shows-past-savings';
import { buildOriginEntries, compartmentsOfTab, employeeSavingsFamilies } from '../builders/origin-entries';
import { percentOf } from '../builders/shares';
import { SavingOriginDetailViewModel } from '../builders/saving-origin-detail-view-model';
import type { SavingOriginDetail } from '../models/saving-origin';
import { SavingOriginCaption } from './saving-origin-caption';
import { type OriginDonutModel, SavingOriginDonut } from './saving-origin-donut';

const TITLES: Readonly<Record<SavingTraceOrigin, string>> = {
  [SavingTraceOrigin.TOTAL]: 'component.saving-origin-donut.title',
  [SavingTraceOrigin.ENTREPRISE]: 'component.saving-origin-donut.title-pe',
  [SavingTraceOrigin.RETRAITE]: 'component.saving-origin-donut.title-perco',
};

/** The savings by origin as a ring with its captions. */
@Component({
  selector: 'app-saving-origin-graph',
  imports: [
    DisableComponent,
    DonutPlaceholder,
    Link,
    LocalDateFormatPipe,
    SavingOriginCaption,
    SavingOriginDonut,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (showTitle()) {
      <h2 class="tq5-component-heading mb-2" [class.opacity-30]="showsPast()">{{ title() | translate }}</h2>
      @if (showEstimateDate() && (savingOriginDetail()?.validityDate | localDateFormat); as date) {
        <p class="soft mb-3 text-sm">{{ 'component.common.estimated-at' | translate }}{{ date }}</p>
      }
    }
    @let isFramed = displayLayer() && !media.isAppMobile();
    <div
      appDisableComponent
      [componentDisabled]="isFramed && showsPast()"
      [class]="isFramed ? 'tq5-theme-layer-xs p-4' : ''"
    >
      @if (donut(); as model) {
        <div class="flex flex-wrap items-center justify-center gap-x-6 gap-y-4">
          <app-saving-origin-donut
            [donut]="model"
            [style.max-width]="(media.isDesktop() && maxWidth()) || '100%'"
          />
          <app-saving-origin-caption
            class="min-w-0 flex-[1_1_17rem]"
            [datas]="model.datas"
            [hasPer]="savings.getHasPER()"
            [epargneSalarialeOriginFamilies]="epargneSalarialeOriginFamilies()"
          />
        </div>
      } @else {
        <app-donut-placeholder />
      }
      @if (!hideLink() && originHasSaving() && linkNavigation(); as address) {
        <app-link class="mt-3 block" icon="tq5:link" (click)="openLink(address)">{{
          'component.saving-origin-donut.link' | translate
        }}</app-link>
      }
    </div>
  `,
})
export class SavingOriginGraph {
  readonly savingOriginDetail = input<SavingOriginDetail | null>();
  readonly showTitle = input(true);
  readonly showEstimateDate = input(false);
  readonly donutsWidth = input(124);
  readonly donutsWidthTablet = input(124);
  readonly donutsWidthMobile = input(94);
  /** Of the ring, on desktops. */
  readonly maxWidth = input<string>();
  /** Only goes into the ring's model: the list of captions always shows. */
  readonly showCaptions = input(true);
  /** Writes the share of the first origin into the ring. */
  readonly showMiddleLibelle = input(false);
  /** Frames ring and captions, outside the phone app. */
  readonly displayLayer = input(true);
  readonly selectedOrigin = input<SavingTraceOrigin>(SavingTraceOrigin.TOTAL);
  readonly linkNavigation = input<string>();
  readonly hideLink = input(false);

  private readonly bus = inject(EventBus);
  private readonly origins = inject(SavingOriginDetailViewModel);
  private readonly pages = inject(PageStack);
  private readonly styles = inject(StyleProvider);
  private readonly unit = inject(ContextUnitPipe);
  protected readonly media = inject(MediaProvider);
  protected readonly savings = inject(SavingFacade);

  protected readonly showsPast = injectShowsPastSavings();
  protected readonly title = computed(() => TITLES[this.selectedOrigin()]);
  protected readonly originHasSaving = computed(() =>
    this.origins.hasSavingByOrigin(this.savingOriginDetail(), this.selectedOrigin()),
  );
  private readonly compartments = computed(() => {
    const detail = this.savingOriginDetail();
    return detail && compartmentsOfTab(detail, this.selectedOrigin());
  });
  /** Only grows, so the caption keeps naming the first family that it ever met. */
  protected readonly epargneSalarialeOriginFamilies = linkedSignal<string[], string[]>({
    source: () => employeeSavingsFamilies(this.compartments() ?? []),
    computation: (families, previous) => union(previous?.value ?? [], families),
  });
  protected readonly donut = computed((): OriginDonutModel | undefined => {
    const compartments = this.compartments();
    if (!compartments) return undefined;
    const datas = buildOriginEntries(compartments, this.styles.readArrayColors('origin-donuts'));
    const share = percentOf(datas[0]?.amount ?? 0, AmountHelper.sum(datas.map(({ amount }) => amount)));
    return {
      datas,
      showCaptions: this.showCaptions(),
      donutCaptionsPosition: this.media.isMobile() ? 'BOTTOM' : 'RIGHT',
      width: this.donutsWidth(),
      widthTablet: this.donutsWidthTablet(),
      widthMobile: this.donutsWidthMobile(),
      captionMargin: '7.5px',
      innerSizePercent: 85,
      typeUnit: ContextUnit.EUR,
      showMiddleLibelle: this.showMiddleLibelle(),
      middleLibelle: this.unit.transform(share, ContextUnit.PERCENT, '', '1.0-1'),
    };
  });

  protected openLink(address: string): void {
    this.bus.publish('ACTION', webChartTrace('origin epargne en detail', this.savings.getCurrentTab()));
    void this.pages.forward(address);
  }
}
