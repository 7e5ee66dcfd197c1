import { Injectable } from '@angular/core';
import { BehaviorSubject, map, Observable } from 'rxjs';

/** Tracks pending requests by name, as a flag: concurrent calls are not counted. */
@Injectable({ providedIn: 'root' })
export class ApiProvider {
  private readonly pending = new BehaviorSubject<ReadonlySet<string>>(new Set());

  pend(key = ''): void {
    this.pending.next(new Set(this.pending.value).add(key));
  }

  complete(key = ''): void {
    this.pending.next(new Set([...this.pending.value].filter((other) => other !== key)));
  }

  isPending(key = ''): Observable<boolean> {
    return this.pending.pipe(map((keys) => keys.has(key)));
  }
}
