import { inject, Injectable } from '@angular/core';
import { type MonoTypeOperatorFunction, Subject, takeUntil } from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { latest } from '@core/store/latest';
import { ObservableStore } from '@core/store/observable-store';
import { initialRedemptionState, type RedemptionState } from '../models/redemption-state';

type Load =
  | 'savings'
  | 'attestations'
  | 'simulation'
  | 'families'
  | 'payout'
  | 'demand'
  | 'timeline'
  | 'donut'
  | 'declined';

/** The state of the redemption pages, from one opening of the entry page to the next. Pages use the facade. */
@Injectable({ providedIn: 'root' })
export class RedemptionStore extends ObservableStore<RedemptionState> {
  private readonly traces = inject(TraceService);
  private readonly resets = new Subject<void>();
  private readonly drops = new Subject<Load>();

  constructor() {
    super(initialRedemptionState());
  }

  /** Also drops every load under way. Writes run on. */
  reset(): void {
    this.resets.next();
    this.setState({
      ...initialRedemptionState(),
      inProgressDemandAlertMessage: this.state.nextEntryAlertMessage,
    });
  }

  /** A dropped load completes without a value. */
  drop(...loads: Load[]): void {
    for (const load of loads) this.drops.next(load);
  }

  /** Drops the load of this kind that is under way; the next one, or a reset, drops this one. */
  latest<T>(load: Load): MonoTypeOperatorFunction<T> {
    return (request) => request.pipe(latest(load, this.drops), this.untilReset());
  }

  untilReset<T>(): MonoTypeOperatorFunction<T> {
    return takeUntil(this.resets);
  }

  setPageUnavailable(pageUnavailable: boolean): void {
    this.patchState({ pageUnavailable });
    this.traceError();
  }

  traceError(): void {
    this.traces.trace({ analyticsData: RedemptionTraces.REDEMPTION_ERROR_LOAD });
  }
}
