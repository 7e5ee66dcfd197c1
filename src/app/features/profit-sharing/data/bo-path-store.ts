import { Injectable } from '@angular/core';
import { defer, Observable, of } from 'rxjs';
import type { BoModel } from '../models/bo-model';
import { BoPathState, INITIAL_BO_PATH_STATE } from '../models/bo-path-state';
import { OrderedStore } from './ordered-store';

export type BoPathWrite = (changes: Partial<BoPathState>) => void;

/** Holds the reply in progress. `BoFacade` and the services behind it do the work on it. */
@Injectable({ providedIn: 'root' })
export class BoPathStore extends OrderedStore<BoPathState> {
  /** A new object at each opening, also of the same allocation. */
  private opened?: { profitSharingId: string };

  constructor() {
    super(INITIAL_BO_PATH_STATE);
  }

  /** Forgets the last allocation, and the answers that are still on their way for it. */
  open(profitSharingId: string): void {
    this.opened = { profitSharingId };
    this.setState({ ...INITIAL_BO_PATH_STATE, tmi: this.state.tmi });
  }

  /** False once another allocation was opened. */
  accepts(profitSharingId: string): boolean {
    return !this.opened || this.opened.profitSharingId === profitSharingId;
  }

  /** A request for one allocation, sent at each subscription. `write` ignores an answer that is out of date. */
  request<T>(profitSharingId: string, send: (write: BoPathWrite) => Observable<T>): Observable<T> {
    return defer(() => {
      const { opened } = this;
      const write = this.reserveWrite();
      return send((changes) => {
        if (opened === this.opened && this.accepts(profitSharingId)) write(changes);
      });
    });
  }

  /** The same for the allocation being answered; without one, null. */
  requestForBo<T>(send: (bo: BoModel, write: BoPathWrite) => Observable<T>): Observable<T | null> {
    return defer(() => {
      const { bo } = this.state;
      return bo ? this.request(bo.profitSharingId, (write) => send(bo, write)) : of(null);
    });
  }

  getEmployerEstimatedContributionAmount(): number | undefined {
    return this.state.globalContribution?.employerEstimatedAmount;
  }
}
