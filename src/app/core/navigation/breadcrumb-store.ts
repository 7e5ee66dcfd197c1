import { Injectable } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';
import type { BreadcrumbModel } from './breadcrumb';

/** What the header bar shows; nothing on a page without one. A route gives it first, then the page may. */
@Injectable({ providedIn: 'root' })
export class BreadcrumbStore {
  private readonly breadcrumb = new BehaviorSubject<BreadcrumbModel | null>(null);

  getBreadcrumb(): Observable<BreadcrumbModel | null> {
    return this.breadcrumb.asObservable();
  }

  setBreadcrumb(breadcrumb: BreadcrumbModel | null): void {
    this.breadcrumb.next(breadcrumb);
  }
}
