/*
 * Holds the state of one time-savings interrogation and runs the requests that fill it: the
 * interrogation, its options, the recorded reply and two employer contribution estimates. The
 * later loads read what the earlier ones left in the state, so the interrogation comes first, then
 * the options, then the estimates. Loads go through one helper that turns an answer or a failure
 * into a state patch, and they can be cancelled by name. Sending or deleting a reply instead
 * returns a stream to the caller and updates the state on the way.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  forkJoin,
  map,
  Observable,
  of,
  repeat,
  Subject,
  Subscription,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { CetService } from '@core/api/services/cet-service';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import { fresh } from '@core/store/held';
import { latest } from '@core/store/latest';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { CetFactory } from '../builders/cet-factory';
import { CetHelper } from '../builders/cet-helper';
import { CetReplyFactory } from '../builders/cet-reply-factory';
import { CetSimulationFactory } from '../builders/cet-simulation-factory';
import { hasReply } from '../builders/has-reply';
import {
  findProduct,
  withEntriesOf,
  withEstimatesOf,
  withGivenDates,
  withoutComputedEstimates,
} from '../builders/product-families';
import type { CetInterrogationOptions, CetInterrogationReplies } from '../models/cet';
import { type CetState, NO_OPTIONS, NO_REPLY, totalOf } from './cet-state';

/**
 * The names under which loads are cancelled. A new kind of load has to be added here, or a full
 * drop would miss it.
 */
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
  /**
   * Signals that the leave days held here may be out of date. It drives the renewal of the
   * options.
   */
  private readonly optionsOutdated$ = injectOutdated('leave days');
  /** Open while the options are on their way, and then as long as they are renewed by themselves. */
  private optionsLoad = Subscription.EMPTY;

  constructor() {
    super({
      ...NO_REPLY,
      initInterrogationDone: false,
      initInterrogationFailed: false,
      isStatusUnsure: false,
    });
  }

  /** After a failure, a given id stays as a placeholder whose reply can still be loaded. */
  initCetInterrogation(id?: number): void {
    // A held interrogation is asked for again only when its status is unsure. The id it was first
    // asked by is then reused and the argument ignored, so a refresh cannot switch to another
    // interrogation.
    const former = this.state.cetInterrogation;
    if (former && !this.state.isStatusUnsure) return;
    const askedId = former ? this.state.askedId : id;
    this.patchState({ askedId, initInterrogationDone: false, initInterrogationFailed: false });
    const request = this.service.getCetInterrogations(this.user.requireEmployeeId());
    // When a refresh fails, the former interrogation stays and its status stays unsure, so the
    // next call asks again. On a first load the failure flag is set, and a placeholder is made
    // only from a usable id: undefined and NaN leave none.
    this.load(
      'interrogation',
      request,
      ({ items }) => {
        const cetInterrogation = this.factory.buildInterrogation(items, askedId);
        // Options belong to one interrogation. They go when the answer brings another id or none,
        // and stay when a refresh finds the same one.
        if (cetInterrogation?.id !== former?.id) this.dropOptions();
        return { cetInterrogation, initInterrogationDone: true, isStatusUnsure: false };
      },
      () =>
        former
          ? { initInterrogationDone: true }
          : {
              cetInterrogation: id === undefined || Number.isNaN(id) ? undefined : { id, status: 'CREATED' },
              initInterrogationDone: true,
              initInterrogationFailed: true,
            },
    );
  }

  /**
   * Begins with the recorded reply, and fails without it. Former options stay until newer ones arrive, also when these
   * fail: the next call then asks again.
   */
  initCetInterrogationOptions(): void {
    // The initial empty subscription is closed, so the first call passes. While a load runs or
    // waits to renew, further calls do nothing.
    if (!this.optionsLoad.closed) return;
    const held = this.state.cetInterrogation;
    // Without an interrogation there is nothing to wait for, so the load counts as done at once,
    // with no options.
    if (!this.hasOptions) this.patchState({ initInterrogationOptionsDone: !held });
    if (!held) return;
    const ended = { ...NO_OPTIONS, initInterrogationOptionsDone: true };
    // The recorded reply is fetched only while no offered options are held. On a renewal the
    // employee's own entries are in the state and take precedence over it.
    const request = () =>
      forkJoin([
        this.service.getCetInterrogationOptions(this.user.requireEmployeeId(), held.id),
        this.hasOptions || !hasReply(held) ? of(undefined) : this.getReply(held.id),
      ]);
    // After each completed round, repeat waits for the next outdated signal and asks again, which
    // keeps the subscription open. An error ends it.
    this.optionsLoad = this.load(
      'options',
      fresh(request, this.optionsOutdated$).pipe(repeat({ delay: () => this.optionsOutdated$ })),
      ([answer, reply]) => {
        const options = CetHelper.sortCetInterrogationOptions(this.factory.buildInterrogationOptions(answer));
        if (this.hasOptions) return this.renewOptions(options);
        // Read again because the interrogation may have been replaced in the state while the
        // request ran, for instance with a new status.
        const { cetInterrogation = held } = this.state;
        const loaded = {
          cetInterrogation: this.factory.aggregateBuildInterrogationOptions(cetInterrogation, answer.type),
          cetInterrogationOptions: this.replyFactory.aggregateInterrogationOptionsWithReplies(options, reply),
          placeContextUnit: reply?.contextUnit ?? ended.placeContextUnit,
        };
        // The loaded values must come after the defaults they override. Recording the total here
        // lets the recorded shares survive the confirmation of the days as long as the total is
        // unchanged.
        return { ...ended, ...loaded, splitTotal: totalOf(loaded) };
      },
      () => (this.hasOptions ? {} : ended),
    );
  }

  /** In modify mode the reply takes the place of the options, until their next load lays it over fresh ones. */
  initCetInterrogationReplies(): void {
    const held = this.state.cetInterrogation;
    const isRecorded = hasReply(held);
    this.patchState({ initInterrogationRepliesDone: !isRecorded });
    if (!held || !isRecorded) return;
    this.load(
      'replies',
      this.getReply(held.id),
      (reply) => {
        // The options are dropped before the returned changes are patched; the other way round,
        // the reply's options would be wiped. The done flag of the options stays false, so they do
        // not count as those on offer.
        const loaded = { cetInterrogationReplies: reply, initInterrogationRepliesDone: true };
        if (!this.state.modifyMode) return loaded;
        this.dropOptions();
        return { ...loaded, cetInterrogationOptions: reply.options, placeContextUnit: reply.contextUnit };
      },
      () => ({ cetInterrogationReplies: undefined, initInterrogationRepliesDone: true }),
    );
  }

  initCetInterrogationGlobalEmployerContributionSimulation(): void {
    const { cetInterrogation: held, cetInterrogationOptions: options } = this.state;
    // The ceiling type marks that the estimate is there, so a second call sends nothing until that
    // type is reset.
    if (!held || !options || this.state.globalEmployerContributionSimulationType) return;
    const request = this.service.postCetInterrogationGlobalEmployerContributionSimulations(
      this.user.requireEmployeeId(),
      held.id,
      this.simulationFactory.buildInterrogationPostGlobalEmployerContributionSimulation(
        held.isGatewayTwoOrFour,
        options,
      ),
    );
    // The answer is merged into the options held on arrival, not those sent, so entries made
    // meanwhile are kept. A failure changes nothing in the state.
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
    // Also true while the type is still undefined; the check for a determinable amount then stops
    // the request.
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
    // One usable estimate is enough, on the options or on a family. With two families, one
    // indeterminable and one not, the result is true.
    return [options, ...(options?.productFamilies ?? [])]
      .map((holder) => holder?.globalEmployerContributionSimulation)
      .some((estimate) => estimate && !estimate.indeterminableAmount);
  }

  /** Gives the id of the reply, if the answer has one. */
  postCetInterrogation(): Observable<string | undefined> {
    const { cetInterrogation: held, cetInterrogationOptions: options, placeContextUnit } = this.state;
    if (!held || !options) return of(undefined);
    const reply = this.replyFactory.buildInterrogationPostReply(options, placeContextUnit);
    // Taken from the state before the answer arrives, so the interrogation later shows what was
    // sent even if the entries change meanwhile.
    const posted = {
      daysToInvest: reply.totalDaysToInvest,
      amountToInvest: totalOf(this.state).valorization,
    };
    return this.service.postCetInterrogation(this.user.requireEmployeeId(), held.id, reply).pipe(
      acceptUnreadableAnswer,
      tap({
        next: () => {
          if (!this.holds(held.id)) return;
          this.dropOlderList();
          this.patchState({ cetInterrogation: { ...held, ...posted, status: 'CREATED' } });
        },
        error: () => {
          // A failed request may still have been recorded. The unsure flag makes the next
          // initialisation ask for the status again.
          if (this.holds(held.id)) this.dropOlderList();
          this.patchState({ isStatusUnsure: true });
        },
      }),
      map((answer) => answer?.id),
    );
  }

  deleteCetInterrogation(): Observable<unknown> {
    const held = this.state.cetInterrogation;
    if (!held) return of(undefined);
    return this.service.deleteCetInterrogation(this.user.requireEmployeeId(), held.id).pipe(
      acceptDeletion,
      tap({ error: () => this.patchState({ isStatusUnsure: true }) }),
      tap(() => {
        if (!this.holds(held.id)) return;
        // Cancelling comes first, so that no late answer brings back the reply or options cleared
        // by the patch.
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

  /** The next load begins anew. */
  dropOptions(): void {
    this.dropLoads(['options', 'global', 'computed']);
    this.patchState(NO_OPTIONS);
  }

  /** Cancels requests whose answers would be about something that is no longer held. */
  dropLoads(loads: readonly Load[] = LOADS): void {
    for (const load of loads) this.dropped.next(load);
  }

  /** Fails when there is none. After a failure, the interrogation's status has to be asked for again. */
  private getReply(id: number): Observable<CetInterrogationReplies> {
    // An empty answer is turned into a 404 error, so it takes the same path as a failed request
    // and marks the status unsure.
    return this.service.getCetInterrogationReplies(this.user.requireEmployeeId(), id).pipe(
      map(({ items }) => this.replyFactory.buildInterrogationReplies(items)),
      switchMap((reply) => (reply ? of(reply) : throwError(() => new HttpErrorResponse({ status: 404 })))),
      tap({ error: () => this.patchState({ isStatusUnsure: true }) }),
    );
  }

  /** One that was asked for before a reply may not know of it. */
  private dropOlderList(): void {
    // The cancelled load can no longer set its done flag, so it is set here; otherwise those
    // waiting for it would stay blocked.
    this.dropLoads(['interrogation']);
    this.patchState({ initInterrogationDone: true });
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
    // Works from the inside out on the new offer: entries first, then dates, then estimates, each
    // copied from the held options.
    const options = withEstimatesOf(held, withGivenDates(held, withEntriesOf(held, offered)));
    // The computed estimate was made for the former split. If 100 was entered and only 60 is left
    // after the renewal, it no longer applies and a request still running for it is cancelled.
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
    // The changes are built inside the pipe, so an exception thrown there also ends in the error
    // branch. The failure changes are built only then, from the state of that moment.
    return request.pipe(latest(name, this.dropped), map(changesOf), reportBugs).subscribe({
      next: (changes) => this.patchState(changes),
      error: () => changesOnFailure && this.patchState(changesOnFailure()),
    });
  }
}
