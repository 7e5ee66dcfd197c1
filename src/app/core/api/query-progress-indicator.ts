import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Tells the buttons on screen that a write has begun or ended. */
@Injectable({ providedIn: 'root' })
export class QueryProgressIndicator {
  private readonly progress = new Subject<boolean>();
  readonly isWriteQueryInProgress = this.progress.asObservable();

  setWriteQueryInProgress(isInProgress: boolean): void {
    this.progress.next(isInProgress);
  }
}
