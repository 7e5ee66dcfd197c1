import { InjectionToken } from '@angular/core';
import type { FeatureCode } from '@core/models/feature-code';
import type { Observable } from 'rxjs';
import type { ContributionAlerts } from './contribution-alerts';

/** Gives the keeper's messages about a feature, and loads them when nobody has. */
export const CMS_MESSAGES = new InjectionToken<
  (code: FeatureCode) => Observable<ContributionAlerts | null | undefined>
>('CMS messages');
