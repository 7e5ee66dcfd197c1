import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

/** Loads the savings before a deep-linked page opens; emits once they are there. */
export const SAVINGS_PRELOAD = new InjectionToken<() => Observable<unknown>>('savings preload');
