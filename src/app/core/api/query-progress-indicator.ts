import { computed, Injectable, signal, untracked } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Counts the writes in flight, so that the buttons on screen stay locked until the last one is answered. */
@Injectable({ providedIn: 'root' })
export class QueryProgressIndicator {
  private readonly count = signal(0);
  private readonly progress = new BehaviorSubject(false);
  private releaseManualLock?: () => void;

  readonly isWriting = computed(() => this.count() > 0);
  /** The current state, then again whenever a write begins or ends. */
  readonly isWriteQueryInProgress = this.progress.asObservable();

  /** Returns the function that ends this write. `createWrite` and `Requests.write` call both. */
  begin(): () => void {
    this.add(1);
    return () => this.add(-1);
  }

  /** A lock set by hand. `false` never releases a write in flight. */
  setWriteQueryInProgress(isInProgress: boolean): void {
    const release = this.releaseManualLock ?? this.begin();
    this.releaseManualLock = isInProgress ? release : undefined;
    if (!isInProgress) release();
  }

  private add(change: number): void {
    this.count.update((count) => count + change);
    this.progress.next(untracked(this.isWriting));
  }
}
