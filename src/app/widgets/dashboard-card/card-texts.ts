/*
 * Builds the deadline line of a card and looks up message colours, on top of the inherited text
 * lookup. The line mixes finished text and keys: its value is already translated, while the label
 * and the time zone note are keys.
 */
import { inject, Injectable } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { Texts } from '@design-system/formatters/texts';
import type { CardContent } from './dashboard-card';

const COMMON = 'component.transaction.common';

/** What the builders of dashboard cards share. */
@Injectable({ providedIn: 'root' })
export class CardTexts extends Texts {
  private readonly styles = inject(StyleProvider);

  colour(name: 'blue' | 'green' | 'orange' | 'purple'): string | undefined {
    return this.styles.readMessagesColor(name) ?? undefined;
  }

  /** In Paris time; a dash for a missing or unreadable deadline. */
  deadlineLine(deadline?: string, key = `${COMMON}.deadline`): CardContent {
    // An empty deadline skips the conversion, and a result without a date ends in the same dash,
    // without the note.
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
