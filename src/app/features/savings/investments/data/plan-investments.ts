/*
 * Turns the saving, the interest detail and the plan named in the route into signals that the
 * investments page reads. One load builds the plan, and the chosen origin, unit and day then only
 * select or filter what is shown. Today's figures come from that build, while those of a past day
 * come from the archives in the saving facade. The facade also holds the chosen day, so picking a
 * date goes through it and returns as `pendingDate` and then `archiveDate`. The origin and the
 * unit live here and are traced when chosen.
 */
import { computed, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { Dayjs } from 'dayjs';
import { filter, finalize, forkJoin, map, NEVER, switchMap, tap } from 'rxjs';
import { SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnit } from '@core/models/context-unit';
import type { BcaDetailRecord } from '@core/models/saving';
import { loadOnVisit, PageLoad } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Texts } from '@design-system/formatters/texts';
import { FundAlertFacade } from '@features/funds/public';
import { ProductHelper } from '@widgets/savings/product-helper';
import { SavingDetailViewModel } from '../../builders/saving-detail-view-model';
import { SavingInvestmentOptionsViewmodel } from '../../builders/saving-investment-options-viewmodel';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import { SavingCompositionViewModel } from '../../composition/builders/saving-composition-view-model';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import { SavingFacade } from '../../data/saving-facade';
import type { SavingsVm } from '../../models/savings';
import {
  ALL_ORIGINS,
  SavingOriginDetailViewModel,
} from '../../origin/builders/saving-origin-detail-view-model';
import { investmentTrace } from '../builders/investment-trace';

/** What the investments page shows of the plan in its address, for the chosen origin, day and unit. One per page. */
@Injectable()
export class PlanInvestments {
  private readonly savings = inject(SavingFacade);
  private readonly alerts = inject(FundAlertFacade);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);
  private readonly texts = inject(Texts);
  private readonly compositions = inject(SavingCompositionViewModel);
  private readonly details = inject(SavingDetailViewModel);
  private readonly origins = inject(SavingOriginDetailViewModel);
  private readonly products = inject(SavingProductViewmodel);
  private readonly options = inject(SavingInvestmentOptionsViewmodel);

  /**
   * Read once from the snapshot, so an instance stays with the same plan for its whole life.
   */
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  private readonly family = this.params.get('family') ?? '';
  private readonly productId = this.params.get('productId') ?? '';

  /** The first build cannot wait for the reload flag: the page of another plan may lower it first. */
  private isBuilt = false;
  /** Coming back to the page rebuilds only when a fund alert has raised the flag. */
  private readonly plan = loadOnVisit(() =>
    forkJoin([this.savings.getSaving(true), this.savings.getBcaDetail()]).pipe(
      this.requests.reportFailure('unavailable'),
      switchMap(([saving, bcaDetails]) =>
        this.alerts.reloadCompositions$.pipe(
          filter((reload) => reload || !this.isBuilt),
          map(() => this.buildPlan(saving, bcaDetails)),
          tap(() => {
            // Has to be set before the flag is lowered. If `false` came through the filter's
            // source while `isBuilt` was still false, it would pass and build the plan a second
            // time.
            this.isBuilt = true;
            this.alerts.setReloadComposition(false);
          }),
        ),
      ),
    ),
  );
  private readonly origin = signal(ALL_ORIGINS);
  private readonly unit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * Set while the savings of another day are being fetched. Until then the previous day's amounts
   * remain in `archiveDate`.
   */
  private readonly pendingDate = toSignal(this.savings.pendingSavingsDate$);
  private readonly archiveDate = toSignal(this.savings.currentSavingsDate$);

  /**
   * The plan's own load, except that its status also reads as loading while a day is pending, even
   * though the plan itself has long been built.
   */
  readonly load: PageLoad<unknown> = {
    ...this.plan,
    status: computed(() => (this.pendingDate() ? 'loading' : this.plan.status())),
  };
  readonly filterOptions = computed(() => this.plan.value()?.filterOptions ?? []);
  readonly selectedUnit = this.unit.asReadonly();
  /** The day that is loading, else the day whose amounts are shown. */
  readonly chosenDate = computed(() => this.pendingDate() ?? this.archiveDate());
  /** The day shown, unless it is today. */
  readonly showAt = computed(() => {
    const date = this.archiveDate();
    return date && !isToday(date) ? date : undefined;
  });

  /** Today's money of the chosen origin. */
  readonly filteredComposition = computed(() => {
    const plan = this.plan.value();
    // Without a chosen origin the composition from the build is returned as it is, or undefined
    // before the first build. Filtering is done only for a real origin.
    if (!plan || !this.hasOrigin()) return plan?.composition;
    const { saving, plans, detail } = plan;
    return this.find(
      this.compositions.buildSavingCompositionFilteredByOrigin(saving, plans, detail, this.origin()),
    );
  });
  readonly composition = computed((): SavingCompositionVm | undefined => {
    const day = this.showAt();
    // The archives are looked up by day and plan only, so a chosen origin has no effect on a past
    // day.
    const shown = day ? this.archiveOf(day) : this.filteredComposition();
    if (!shown) return undefined;
    const { ds } = this.options.fillMapProductsAndDirectedSchemeList(shown.products);
    // Spread into a new object because the composition found may be held elsewhere, and the
    // savings are never written into.
    return { ...shown, showDirectedScheme: ds.length > 0 };
  });

  readonly showShares = computed(() => this.unit() === ContextUnit.PART);
  /** Where there are fund lines, their list shows the cash. */
  readonly showCash = computed(() => this.filteredComposition()?.byFcp.length === 0 && !this.hasOrigin());
  /**
   * Needs all three conditions: amounts in euros, no single origin chosen, and no insurance
   * product among today's plans of this composition.
   */
  readonly showGainOrLoss = computed(
    () =>
      !this.showShares() &&
      !this.hasOrigin() &&
      !this.products.hasInsuranceProduct(this.filteredComposition()?.products),
  );
  /**
   * Declared below the signals that use it, which works because a computed runs only when it is
   * first read, after all the fields are set.
   */
  private readonly hasOrigin = computed(() => this.origin() !== ALL_ORIGINS);

  /**
   * Starts from the current savings, so that a day left in the facade does not carry over to this
   * page. `NEVER` neither emits nor completes, so its `finalize` runs only when the subscription
   * is dropped.
   */
  constructor() {
    this.savings.setCurrentSavings();
    // The failure of a day that was still loading must not be announced over another page.
    onEachVisit(() => NEVER.pipe(finalize(() => this.savings.abandonPendingDate()))).subscribe();
  }

  /**
   * A value that is not among the options, or that is already chosen, changes nothing and leaves
   * no trace.
   */
  chooseOrigin(value: string): void {
    const option = this.filterOptions().find((candidate) => candidate.value === value);
    if (!option || value === this.origin()) return;
    this.origin.set(value);
    this.trace(this.texts.get(option.displayName));
  }

  /**
   * The unit is set before the trace, because `showShares` is derived from it: choosing `PART`
   * must trace 'parts', not the unit being left.
   */
  chooseUnit(unit: ContextUnit): void {
    this.unit.set(unit);
    this.trace(this.showShares() ? 'parts' : 'euros');
  }

  /**
   * Today is served by the current savings and not by an archive, which also brings `showAt` back
   * to undefined.
   */
  chooseDate(date: Dayjs): void {
    if (isToday(date)) this.resetDate();
    else this.savings.loadArchivesSavings(date);
  }

  resetDate(): void {
    this.savings.setCurrentSavings();
  }

  /**
   * The order matters: for a PER the origin detail is looked up by the title of the composition
   * found just before, and for other families by the product id. A PEE uses the company detail and
   * any other family the retirement one. Only PER and PEE get origin filters; other families get
   * an empty list.
   */
  private buildPlan(saving: SavingsVm, bcaDetails: BcaDetailRecord) {
    const isPER = this.family === ProductHelper.PER;
    const plans = this.compositions.findPlans(saving.items, this.family, this.productId);
    const composition = this.find(this.compositions.buildCompositions(saving, plans));
    const detail =
      this.family === ProductHelper.PEE
        ? this.details.buildSavingCompany(saving, bcaDetails)
        : this.details.buildSavingRetired(saving);
    const savingOriginDetail = this.origins.buildSavingOriginDetailForOneProduct(
      saving,
      this.family,
      isPER ? (composition?.title ?? '') : this.productId,
    );
    const filterOptions =
      isPER || this.family === ProductHelper.PEE
        ? this.origins.getOriginFilterOptions(
            saving.additionalInformation.hasPER,
            detail,
            savingOriginDetail,
            true,
          )
        : [];
    return { saving, plans, detail, composition, filterOptions };
  }

  private archiveOf(day: Dayjs): SavingCompositionVm | undefined {
    const isPER = this.family === ProductHelper.PER;
    return this.find(this.savings.getArchiveCompositionsForDate(DateHelper.formatYYYYMMDD(day), isPER));
  }

  /**
   * Today's, filtered and archived compositions all go through this one match, so they show the
   * same plan.
   */
  private find(compositions: readonly SavingCompositionVm[]): SavingCompositionVm | undefined {
    return this.compositions.findComposition(compositions, this.family, this.productId);
  }

  /**
   * Describes the plan as built, whatever origin or day is on screen.
   */
  private trace(label: string): void {
    const code = SavingTraceCode.SAVING_FUND_COMPOSITION_ACTION_MOB;
    this.bus.publish('ACTION', investmentTrace(this.plan.value()?.composition, code, label));
  }
}

/**
 * Compares calendar days and ignores the time, with today taken from Paris time and not from the
 * device.
 */
const isToday = (date: Dayjs): boolean => date.isSame(ParisTime.today(), 'day');
