import type { Dayjs } from 'dayjs';
import type { EnvironmentBlock } from '../config/app-config';
import { AppEnvironment } from '../config/app-environment';
import { DateHelper } from './date-helper';
import { mergeDeep } from './merge-deep';

/** Configuration helpers for pages. */
export class EnvironmentHelper {
  static initEnvironment(overrides?: EnvironmentBlock): void {
    if (overrides) Object.assign(AppEnvironment, mergeDeep<object>(AppEnvironment, overrides));
  }

  static getImagesUrl(fileName: string): string {
    return `${AppEnvironment.config.icons.baseUrl ?? ''}assets/images/${fileName}`;
  }

  /** A document on the savers' web site, by its path there. Whole addresses stay. */
  static getStaticFileUrl(path: string): string {
    return path.startsWith('/') ? AppEnvironment.config.links.website + path : path;
  }

  /** The web API keeps the evolution of savings for a limited time: no earlier start than that. */
  static getSavingEvolutionMinDate(requested?: Dayjs | null): Dayjs {
    const { dateMin, maxMonthToKeep } = AppEnvironment.config.apis.saving.routes.savingEvolution;
    const kept = DateHelper.createDate().subtract(maxMonthToKeep, 'month');
    const earliest = DateHelper.max(DateHelper.createDate(dateMin), kept);
    return requested ? DateHelper.max(requested, earliest) : earliest;
  }

  static isDashboardWithGainOrLoss(): boolean {
    return AppEnvironment.config.featureFlipping.dashboardWithGainOrLoss === 'true';
  }

  static isPaymentInitiationEnabled(): boolean {
    return AppEnvironment.config.featureFlipping.investmentPaymentInitiation === 'true';
  }

  static isErrorsLoggingEnabled(): boolean {
    return AppEnvironment.config.errorsLogging === 'true';
  }
}
