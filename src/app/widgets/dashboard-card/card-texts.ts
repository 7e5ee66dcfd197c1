import { inject, Injectable } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { CardContent } from './dashboard-card';

const COMMON = 'component.transaction.common';

/** What the builders of dashboard cards share. */
@Injectable({ providedIn: 'root' })
export class CardTexts extends Texts {
  private readonly countKey = inject(CountKeyPipe);
  private readonly styles = inject(StyleProvider);

  /** The singular or the plural of a text with the parameter `days`. */
  days(key: string, days: number): string {
    return this.get(this.countKey.transform(key, days), { days: this.number(days) });
  }

  colour(name: 'blue' | 'green' | 'orange' | 'purple'): string | undefined {
    return this.styles.readMessagesColor(name) ?? undefined;
  }

  /** In Paris time; a dash for a missing or unreadable deadline. */
  deadlineLine(deadline?: string, key = `${COMMON}.deadline`): CardContent {
    const moment = deadline ? this.inParis(deadline) : undefined;
    const value = moment?.date ? this.get(key, moment) : '-';
    return {
      label: `${COMMON}.deadline-label`,
      showLabelXs: true,
      primaryValue: value,
      primaryValueXs: value,
      secondaryValue: moment?.date ? `${COMMON}.paris-time` : undefined,
    };
  }
}
