/*
 * Gives code outside templates the same translations and number formats as the pipes, by calling
 * `transform` directly. It adds no fallback of its own.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { TextParams } from '@core/helpers/escape-html';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** Translations and amounts for the builders, in the current language. Nothing is escaped. */
@Injectable({ providedIn: 'root' })
export class BoTexts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly contextNumber = inject(ContextNumberPipe);

  /**
   * `instant` answers synchronously and can return an object when the key names a group of texts;
   * `String` keeps the declared return type.
   */
  get(key: string, params?: TextParams): string {
    return String(this.translate.instant(key, params));
  }

  euros(amount: number | undefined): string {
    return this.contextUnit.transform(amount);
  }

  number(value: number, digits: string): string {
    return this.contextNumber.transform(value, digits);
  }
}
