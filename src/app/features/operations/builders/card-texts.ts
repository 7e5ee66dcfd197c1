/*
 * Turns translation keys, amounts, counts and deadlines into the strings that cards show. The
 * methods that translate share one lookup, and numbers pass through a formatting pipe before they
 * enter a text, so the texts receive them as strings. A result is in the language of the moment of
 * the call and does not follow a later switch.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { StyleProvider } from '@core/context/style-provider';
import type { TextParams } from '@core/helpers/escape-html';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import type { CardContent } from '@widgets/dashboard-card/dashboard-card';

const COMMON = 'component.transaction.common';

/** What the card builders share, in the current language. Nothing is escaped. */
@Injectable({ providedIn: 'root' })
export class CardTexts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly contextNumber = inject(ContextNumberPipe);
  private readonly countKey = inject(CountKeyPipe);
  private readonly styles = inject(StyleProvider);

  get(key: string, params?: TextParams): string {
    // The lookup may give back something other than a string, for example an object for a key that
    // names a group of texts; String keeps the return type true.
    return String(this.translate.instant(key, params));
  }

  /** The singular or the plural of a text with the parameter `days`. */
  days(key: string, days: number): string {
    // The raw count picks the key, while the text gets the formatted number.
    return this.get(this.countKey.transform(key, days), { days: this.number(days) });
  }

  euros(amount: number): string {
    return this.contextUnit.transform(amount);
  }

  number(value: number): string {
    return this.contextNumber.transform(value);
  }

  colour(name: 'blue' | 'green' | 'orange' | 'purple'): string | undefined {
    // Turns null into undefined, so that callers deal with one kind of absence.
    return this.styles.readMessagesColor(name) ?? undefined;
  }

  /** In Paris time; a dash for a missing or unreadable deadline. */
  deadlineLine(deadline?: string, key = `${COMMON}.deadline`): CardContent {
    // A missing or empty deadline is not formatted. Any falsy date leads to the dash and also
    // drops the note on Paris time.
    const date = deadline && ParisTime.format(deadline, 'L');
    const value = date ? this.get(key, { date, time: ParisTime.format(deadline, 'LT') }) : '-';
    return {
      label: `${COMMON}.deadline-label`,
      showLabelXs: true,
      primaryValue: value,
      primaryValueXs: value,
      secondaryValue: date ? `${COMMON}.paris-time` : undefined,
    };
  }
}
