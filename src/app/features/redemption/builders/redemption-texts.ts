/*
 * Looks up translations and formats amounts, days and Paris times for the builders, delegating to
 * the translation service and the formatting pipes. It keeps no state of its own.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';

/** Translation and formats for the redemption's builders. Parameters are not escaped. */
@Injectable({ providedIn: 'root' })
export class RedemptionTexts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  /**
   * `instant` answers synchronously, so the translations must already be loaded. A key that names
   * a branch of texts yields an object, and the key is returned in its place.
   */
  get(key: string, params?: object): string {
    const text: unknown = this.translate.instant(key, params);
    return typeof text === 'string' ? text : key;
  }

  /**
   * Relies on a missing text coming back as its own key; a text identical to its key therefore
   * counts as missing too.
   */
  existMessage(key: string): boolean {
    return this.get(key) !== key;
  }

  euros(value: number | string | null | undefined, digits?: string): string {
    return this.contextUnit.transform(value, undefined, undefined, digits);
  }

  day(value: DateInput): string {
    return this.localDate.transform(value);
  }

  /** The parameters of a text that says when the keeper registered something. */
  inParis(moment: string): { date: string; time: string } {
    // Both parts are taken in Paris time, so that near midnight the date matches the hour shown
    // with it.
    return { date: ParisTime.format(moment, 'L'), time: ParisTime.format(moment, 'LT') };
  }
}
