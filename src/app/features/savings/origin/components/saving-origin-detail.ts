import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  type OnChanges,
  output,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  SavingTraceBuilder,
  SavingTraceCode,
  SavingTraceOrigin,
} from '@core/analytics/catalogue/saving-traces';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { Button } from '@design-system/buttons/button';
import { Icon } from '@design-system/text/icon';
import { ViewToggles } from '../../components/view-toggles';
import { SavingFacade } from '../../data/saving-facade';
import { amountOfLines } from '../builders/origin-groups';
import { SavingOriginDetailViewModel } from '../builders/saving-origin-detail-view-model';
import { percentOf } from '../builders/shares';
import { ORIGIN_TABS, originTitle, type SavingOriginChange } from '../models/origin-tabs';
import type { SavingOriginDetail } from '../models/saving-origin';
import { SavingOriginDetailItemContainer } from './saving-origin-detail-item-container';

/** The lines of each origin: one origin at a time, or on desktops side by side. */
@Component({
  selector: 'app-saving-origin-detail',
  imports: [Button, Icon, SavingOriginDetailItemContainer, TranslatePipe, ViewToggles],
  host: { class: 'block' },
  templateUrl: './saving-origin-detail.html',
})
export class SavingOriginDetailComponent implements OnChanges {
  readonly savingOriginDetail = input<SavingOriginDetail | null>();
  readonly hasPer = input<boolean>();
  readonly showToggleGroups = input(true);
  /** Where the button below the lines leads back to. */
  readonly linkNavigation = input<string>();
  /** At each selection of a tab, the first one included. */
  readonly originChange = output<SavingOriginChange>();

  private readonly bus = inject(EventBus);
  private readonly french = inject(TraceTranslate);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly origins = inject(SavingOriginDetailViewModel);
  protected readonly media = inject(MediaProvider);
  protected readonly pages = inject(PageStack);
  protected readonly savings = inject(SavingFacade);

  private readonly lines = computed(() => this.origins.buildMergedOriginLines(this.savingOriginDetail()));
  private readonly blocks = computed(() =>
    ORIGIN_TABS.map((tab) => ({
      ...tab,
      title: originTitle(tab.origin),
      lines: this.lines().filter(({ type }) => type === tab.origin),
    })),
  );
  private readonly tabs = computed(() => this.blocks().filter(({ lines }) => lines.length));
  private readonly index = signal(0);

  protected readonly displayFunds = signal(true);
  protected readonly displayEuros = signal(true);
  protected readonly showComponent = computed(() => this.lines().length > 0);
  protected readonly currentSaving = computed(() => this.tabs().at(this.index()));
  protected readonly isFirstOrigin = computed(() => this.index() === 0);
  protected readonly isLastOrigin = computed(() => this.index() >= this.tabs().length - 1);
  /** On desktops the voluntary investments show even when empty, to invite a payment. */
  protected readonly shownBlocks = computed(() =>
    this.media.isDesktop()
      ? this.blocks().filter(({ origin, lines }) => lines.length || origin === 'VOLUNTARY_INVESTMENT')
      : this.tabs().slice(this.index(), this.index() + 1),
  );

  ngOnChanges(): void {
    if (!this.savingOriginDetail()) return;
    this.onTypeOrderChange(this.displayFunds());
    this.tabClick(0);
  }

  protected onTypeOrderChange(byFund: boolean): void {
    this.displayFunds.set(byFund);
    this.displayEuros.set(true);
    this.traceChoice(
      SavingTraceCode.SAVING_ORIGIN_ACTION_PLACEMENT_FILTER,
      byFund ? 'by-fund' : 'by-product',
    );
  }

  protected onUnitChange(inEuros: boolean): void {
    this.displayEuros.set(inEuros);
    this.traceChoice(SavingTraceCode.SAVING_ORIGIN_ACTION_CURRENCY_FILTER, inEuros ? 'euros' : 'parts');
  }

  protected previousTab(): void {
    this.tabClick(this.index() - 1);
    if (this.isFirstOrigin()) this.focusOtherArrow();
  }

  protected nextTab(): void {
    this.tabClick(this.index() + 1);
    if (this.isLastOrigin()) this.focusOtherArrow();
  }

  private tabClick(index: number): void {
    const tab = this.tabs()[index];
    if (!tab) return;
    const code = SavingTraceCode.SAVING_ORIGIN;
    this.bus.publish(
      'VIEW',
      SavingTraceBuilder.createSavingMobileTrace(code, undefined, undefined, tab.origin),
    );
    this.index.set(index);
    const percent = percentOf(amountOfLines(tab.lines), amountOfLines(this.lines()));
    this.originChange.emit({ percent, color: tab.color });
  }

  /** The pressed arrow goes away at either end, and would take the focus with it. */
  private focusOtherArrow(): void {
    afterNextRender(() => this.host.querySelector<HTMLElement>('nav button')?.focus(), {
      injector: this.injector,
    });
  }

  private traceChoice(code: SavingTraceCode, choice: string): void {
    const trace = SavingTraceBuilder.createSavingCompleteTrace(this.media.isAppMobile(), code, {
      clicLabel: this.french.instant(`component.common.${choice}`),
      savingOrigin: SavingTraceOrigin.TOTAL,
    });
    this.bus.publish('ACTION', trace);
  }
}
