import { inject, Injectable } from '@angular/core';
import { map, Observable, of, repeat, Subject, Subscription, tap } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { CetService } from '@core/api/services/cet-service';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import type { DaysInterrogationOptions } from '@core/models/time-savings';
import { fresh } from '@core/store/held';
import { latest } from '@core/store/latest';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { CetFactory } from '../builders/cet-factory';
import { CetHelper } from '../builders/cet-helper';
import { CetReplyFactory } from '../builders/cet-reply-factory';
import { CetSimulationFactory } from '../builders/cet-simulation-factory';
import {
  findProduct,
  withEntriesOf,
  withEstimatesOf,
  withGivenDates,
  withoutComputedEstimates,
} from '../builders/product-families';
import type { CetInterrogationOptions } from '../models/cet';
import { type CetState, NO_OPTIONS, NO_REPLY, totalOf } from './cet-state';

const LOADS = ['interrogation', 'options', 'replies', 'global', 'computed'] as const;
type Load = (typeof LOADS)[number];

/** The interrogation that the employee works on. A failed load shows in the flags only: the pages decide what to say. */
@Injectable({ providedIn: 'root' })
export class CetStore extends ObservableStore<CetState> {
  private readonly user = inject(UserProvider);
  private readonly service = inject(CetService);
  private readonly investments = inject(InvestmentService);
  private readonly factory = inject(CetFactory);
  private readonly replyFactory = inject(CetReplyFactory);
  private readonly simulationFactory = inject(CetSimulationFactory);
  private readonly dropped = new Subject<Load>();
  private readonly optionsOutdated$ = injectOutdated('leave days');
  /** Open while the options are on their way, and then as long as they are renewed by themselves. */
  private optionsLoad = Subscription.EMPTY;
  /** A reply or its deletion failed, perhaps only for want of an answer: the interrogation's status may be wrong. */
  private isStatusUnsure = false;

  constructor() {
    super({ ...NO_REPLY, initInterrogationDone: false, initInterrogationFailed: false });
  }

  /** After a failure, a given id stays as a placeholder whose reply can still be loaded. */
  initCetInterrogation(id?: number): void {
    const former = this.state.cetInterrogation;
    if (former && !this.isStatusUnsure) return;
    if (!former) this.patchState({ initInterrogationDone: false, initInterrogationFailed: false });
    const request = this.service.getCetInterrogations(this.user.requireEmployeeId());
    this.load(
      'interrogation',
      request,
      ({ items }) => {
        this.isStatusUnsure = false;
        return {
          cetInterrogation: this.factory.buildInterrogation(items, former?.id ?? id),
          initInterrogationDone: true,
        };
      },
      () =>
        former
          ? {}
          : {
              cetInterrogation: id === undefined || Number.isNaN(id) ? undefined : { id, status: 'CREATED' },
              initInterrogationDone: true,
              initInterrogationFailed: true,
            },
    );
  }

  /** Former options stay until newer ones arrive, also when these fail: the next call then asks again. */
  initCetInterrogationOptions(): void {
    if (!this.optionsLoad.closed) return;
    const held = this.state.cetInterrogation;
    if (!this.hasOptions) this.patchState({ initInterrogationOptionsDone: !held });
    if (!held) return;
    const ended = { ...NO_OPTIONS, initInterrogationOptionsDone: true };
    const request = (): Observable<DaysInterrogationOptions> =>
      this.service.getCetInterrogationOptions(this.user.requireEmployeeId(), held.id);
    this.optionsLoad = this.load(
      'options',
      fresh(request, this.optionsOutdated$).pipe(repeat({ delay: () => this.optionsOutdated$ })),
      (answer) => {
        const options = CetHelper.sortCetInterrogationOptions(this.factory.buildInterrogationOptions(answer));
        if (this.hasOptions) return this.renewOptions(options);
        const { cetInterrogation = held, cetInterrogationReplies: reply, placeContextUnit } = this.state;
        const loaded = {
          cetInterrogation: this.factory.aggregateBuildInterrogationOptions(cetInterrogation, answer.type),
          cetInterrogationOptions: this.replyFactory.aggregateInterrogationOptionsWithReplies(options, reply),
          placeContextUnit: reply?.contextUnit ?? placeContextUnit,
        };
        return { ...ended, ...loaded, splitTotal: totalOf(loaded) };
      },
      () => (this.hasOptions ? {} : ended),
    );
  }

  /** In modify mode the reply takes the place of the options, until their next load lays it over fresh ones. */
  initCetInterrogationReplies(): void {
    const held = this.state.cetInterrogation;
    this.patchState({ initInterrogationRepliesDone: held?.status !== 'CREATED' });
    if (held?.status !== 'CREATED') return;
    this.load(
      'replies',
      this.service.getCetInterrogationReplies(this.user.requireEmployeeId(), held.id),
      ({ items }) => {
        const reply = this.replyFactory.buildInterrogationReplies(items);
        const loaded = { cetInterrogationReplies: reply, initInterrogationRepliesDone: true };
        if (!reply || !this.state.modifyMode) return loaded;
        this.dropLoads(['options', 'global', 'computed']);
        return {
          ...loaded,
          ...NO_OPTIONS,
          initInterrogationOptionsDone: false,
          cetInterrogationOptions: reply.options,
          placeContextUnit: reply.contextUnit,
        };
      },
      () => ({ cetInterrogationReplies: undefined, initInterrogationRepliesDone: true }),
    );
  }

  initCetInterrogationGlobalEmployerContributionSimulation(): void {
    const { cetInterrogation: held, cetInterrogationOptions: options } = this.state;
    if (!held || !options || this.state.globalEmployerContributionSimulationType) return;
    const request = this.service.postCetInterrogationGlobalEmployerContributionSimulations(
      this.user.requireEmployeeId(),
      held.id,
      this.simulationFactory.buildInterrogationPostGlobalEmployerContributionSimulation(
        held.isGatewayTwoOrFour,
        options,
      ),
    );
    this.load('global', request, (answer) => ({
      globalEmployerContributionSimulationType: answer.ceilingType,
      cetInterrogationOptions:
        this.simulationFactory.aggregateInterrogationOptionsWithGlobalEmployerContributionSimulation(
          this.state.cetInterrogationOptions,
          answer,
        ),
    }));
  }

  initCetInterrogationComputedEmployerContributionSimulation(): void {
    const { cetInterrogation, cetInterrogationOptions: options, placeContextUnit } = this.state;
    const isMatched = this.state.globalEmployerContributionSimulationType !== 'NO_CONTRIBUTION';
    if (!cetInterrogation || !options || !isMatched || !this.isDeterminableAmount()) return;
    const request = this.investments.postEmployerContribution(
      this.user.requireEmployeeId(),
      this.simulationFactory.buildInterrogationPostComputedEmployerContributionSimulation(
        options.productFamilies,
        totalOf(this.state),
        placeContextUnit,
      ),
    );
    this.load('computed', request, (answer) => ({
      cetInterrogationOptions:
        this.simulationFactory.aggregateInterrogationOptionsWithComputedEmployerContributionSimulation(
          this.state.cetInterrogationOptions,
          answer,
        ),
    }));
  }

  /** False until there is a global estimate. */
  isDeterminableAmount(): boolean {
    const options = this.state.cetInterrogationOptions;
    return [options, ...(options?.productFamilies ?? [])]
      .map((holder) => holder?.globalEmployerContributionSimulation)
      .some((estimate) => estimate && !estimate.indeterminableAmount);
  }

  /** Gives the id of the reply, if the answer has one. */
  postCetInterrogation(): Observable<string | undefined> {
    const { cetInterrogation: held, cetInterrogationOptions: options, placeContextUnit } = this.state;
    if (!held || !options) return of(undefined);
    const reply = this.replyFactory.buildInterrogationPostReply(options, placeContextUnit);
    const posted = {
      daysToInvest: reply.totalDaysToInvest,
      amountToInvest: totalOf(this.state).valorization,
    };
    return this.service.postCetInterrogation(this.user.requireEmployeeId(), held.id, reply).pipe(
      acceptUnreadableAnswer,
      tap({
        next: () => {
          if (this.holds(held.id))
            this.patchState({ cetInterrogation: { ...held, ...posted, status: 'CREATED' } });
        },
        error: () => (this.isStatusUnsure = true),
      }),
      map((answer) => answer?.id),
    );
  }

  deleteCetInterrogation(): Observable<unknown> {
    const held = this.state.cetInterrogation;
    if (!held) return of(undefined);
    return this.service.deleteCetInterrogation(this.user.requireEmployeeId(), held.id).pipe(
      acceptDeletion,
      tap({ error: () => (this.isStatusUnsure = true) }),
      tap(() => {
        if (!this.holds(held.id)) return;
        this.dropLoads();
        this.patchState({
          ...NO_REPLY,
          cetInterrogation: {
            ...held,
            status: 'DELETED',
            daysToInvest: undefined,
            amountToInvest: undefined,
          },
          deletionDate: this.factory.buildDisplayedDate(new Date(), false),
        });
      }),
    );
  }

  /** Cancels requests whose answers would be about something that is no longer held. */
  dropLoads(loads: readonly Load[] = LOADS): void {
    for (const load of loads) this.dropped.next(load);
  }

  /** A write outlives its page, and the history may have opened another interrogation meanwhile. */
  private holds(id: number): boolean {
    return this.state.cetInterrogation?.id === id;
  }

  /** The held options are those on offer, and not just the recorded reply's. */
  private get hasOptions(): boolean {
    return !!this.state.cetInterrogationOptions && this.state.initInterrogationOptionsDone;
  }

  /** All that was typed and estimated stays, as far as it still fits. */
  private renewOptions(offered?: CetInterrogationOptions): Partial<CetState> {
    const { cetInterrogationOptions: held, placeProduct } = this.state;
    if (!held || !offered) return {};
    const options = withEstimatesOf(held, withGivenDates(held, withEntriesOf(held, offered)));
    const isWhole = CetHelper.getTotalEntered(options) === CetHelper.getTotalEntered(held);
    if (!isWhole) this.dropLoads(['computed']);
    return {
      cetInterrogationOptions: isWhole ? options : withoutComputedEstimates(options),
      placeProduct: placeProduct && findProduct(options, placeProduct),
    };
  }

  /** An answer that cannot be read counts as a failure. */
  private load<T>(
    name: Load,
    request: Observable<T>,
    changesOf: (answer: T) => Partial<CetState>,
    changesOnFailure?: () => Partial<CetState>,
  ): Subscription {
    return request.pipe(latest(name, this.dropped), map(changesOf), reportBugs).subscribe({
      next: (changes) => this.patchState(changes),
      error: () => changesOnFailure && this.patchState(changesOnFailure()),
    });
  }
}
