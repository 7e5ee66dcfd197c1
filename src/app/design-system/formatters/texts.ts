import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import type { TextParams } from '@core/helpers/escape-html';
import { ParisTime } from '@core/helpers/paris-time';
import { lookUp } from '@core/i18n/unknown-codes';
import { ContextNumberPipe } from './context-number-pipe';
import { ContextUnitPipe } from './context-unit-pipe';
import { LocalDateFormatPipe } from './local-date-format-pipe';

/** What templates do with pipes, for builders: texts and values in the employee's language. Nothing is escaped. */
@Injectable({ providedIn: 'root' })
export class Texts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly contextNumber = inject(ContextNumberPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  /** A text that is no key comes back as it is. */
  get(key: string, params?: TextParams): string {
    // An empty key would be refused, and one that names a group gives an object.
    const text: unknown = key && this.translate.instant(key, params);
    return typeof text === 'string' ? text : key;
  }

  /** For keys that end in a code of the API, where something else can stand in for an unknown one. */
  find(key: string, params?: TextParams): string | undefined {
    return typeof lookUp(this.translate, key) === 'string' ? this.get(key, params) : undefined;
  }

  /** "a, b and c". Chinese has a comma of its own for it, and no blanks. */
  list(names: readonly string[]): string {
    const [comma, blank] = this.translate.getCurrentLang() === 'zh' ? ['、', ''] : [', ', ' '];
    const and = `${blank}${this.get('component.common.and')}${blank}`;
    return [names.slice(0, -1).join(comma), ...names.slice(-1)].filter(Boolean).join(and);
  }

  /** Capitals as the language writes them: Turkish keeps the dot of its i. */
  inCapitals(text: string): string {
    return text.toLocaleUpperCase(this.translate.getCurrentLang() ?? undefined);
  }

  euros(value: number | string | null | undefined, digits?: string): string {
    return this.contextUnit.transform(value, undefined, undefined, digits);
  }

  number(value: number | null | undefined, digits?: string): string {
    return this.contextNumber.transform(value, digits);
  }

  /** Empty without a readable date. */
  day(value: DateInput): string {
    return this.localDate.transform(value);
  }

  /** The parameters of a text that names a moment of the keeper's day. */
  inParis(moment: DateInput): { date: string; time: string } {
    return { date: ParisTime.format(moment, 'L'), time: ParisTime.format(moment, 'LT') };
  }
}
