import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';
import type { FeatureCode } from '../models/feature-code';

/** The alerts that close a feature for now; nothing when it is open. */
export const BLOCKING_ALERTS = new InjectionToken<
  (code: FeatureCode) => Observable<readonly unknown[] | null | undefined>
>('blocking alerts');
