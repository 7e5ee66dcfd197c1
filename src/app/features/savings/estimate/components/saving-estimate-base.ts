/*
 * Builds the estimate from the held savings, stores it, and reads the stored list back in groups.
 * On init the three collections and the rates go to the builder, and its result goes out through
 * the facade. The signal over the stored items then feeds the groups that a subclass's template
 * walks, so the drawn list and the item view share one source. Clicks pass through here as well,
 * which gives both lists the same traces.
 */
import { computed, Directive, inject, type OnInit, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { SavingFacade } from '../../data/saving-facade';
import { archiveTaxesTrace, estimateItemTrace } from '../builders/estimate-traces';
import { SavingEstimateBuilder } from '../builders/saving-estimate-builder';
import type {
  SavingEstimateItem,
  SavingEstimatePlan,
  SavingEstimatePlanGroup,
} from '../models/saving-estimate';

/**
 * The default covers the time before a list is stored: undefined gives no groups, just as an empty
 * list does.
 */
const buildPlans = (all: readonly SavingEstimateItem[] = []): SavingEstimatePlanGroup[] =>
  Array.from(
    ObjectUtils.groupBy(all, ({ plan }) => plan),
    ([plan, items]) => ({ plan, items }),
  );

/** What both lists of the estimate share. It builds the items once, so create it only when the savings are held. */
@Directive()
export abstract class SavingEstimateBase implements OnInit {
  readonly archiveTaxesClick = output();

  private readonly builder = inject(SavingEstimateBuilder);
  private readonly bus = inject(EventBus);
  private readonly french = inject(TraceTranslate);
  private readonly media = inject(MediaProvider);
  private readonly savings = inject(SavingFacade);

  /**
   * toSignal subscribes while the fields are set up, so a collection that its stream replays at
   * once is there by ngOnInit. Until a stream emits, its signal reads as an empty list.
   */
  private readonly peeCollection = toSignal(this.savings.peeCollection$, { initialValue: [] });
  private readonly percoCollection = toSignal(this.savings.percoCollection$, { initialValue: [] });
  private readonly percolCollection = toSignal(this.savings.percolCollection$, { initialValue: [] });
  private readonly socialContributionRate = this.savings.getSocialContributionRate();
  private readonly incomeTaxesRate = this.savings.getIncomeTaxesRate();
  private readonly items = toSignal(this.savings.savingEstimateItems$);

  protected readonly plans = computed(() => buildPlans(this.items()));

  ngOnInit(): void {
    this.buildItems();
  }

  /**
   * One rate other than 0 is enough: 17.2 and 0 give true, 0 and 0 give false.
   */
  protected getEmployeePayTaxes(): boolean {
    return this.socialContributionRate !== 0 || this.incomeTaxesRate !== 0;
  }

  protected getPlanTitle(plan: SavingEstimatePlan): string {
    return `component.saving-estimate.plans.${plan}`;
  }

  protected onPlanItemClick({ title = '' }: SavingEstimateItem): void {
    this.bus.publish('ACTION', estimateItemTrace(this.media.isAppMobile(), this.french.instant(title)));
  }

  /**
   * The trace goes out before the output, whose listeners run during emit and may leave the page.
   */
  protected onArchiveTaxesClick(): void {
    this.bus.publish('ACTION', archiveTaxesTrace(this.media.isAppMobile()));
    this.archiveTaxesClick.emit();
  }

  private buildItems(): void {
    const items = this.builder.buildItems({
      peeCollection: this.peeCollection(),
      percoCollection: this.percoCollection(),
      percolCollection: this.percolCollection(),
      hasPER: !!this.savings.getHasPER(),
      hasOldVersion: !!this.savings.getHasOldVersion(),
      socialContributionRate: this.socialContributionRate,
      socialContributionStartDate: this.savings.getSocialContributionStartDate(),
      incomeTaxesRate: this.incomeTaxesRate,
      currentYear: DateHelper.createDate().year(),
    });
    this.savings.setSavingEstimateItems(items);
  }
}
