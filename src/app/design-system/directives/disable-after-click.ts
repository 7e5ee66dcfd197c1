import { Directive, effect, inject, input } from '@angular/core';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { Button } from '../buttons/button';

/**
 * Keeps an `app-button` that sends something from sending it twice: it is off as long as a write is under way. The
 * attribute's value switches it off for the page's own reasons.
 */
@Directive({ selector: '[appDisableAfterClick]' })
export class DisableAfterClick {
  readonly appDisableAfterClick = input(false, { transform: (value: boolean | '') => value === true });

  constructor() {
    const button = inject(Button, { self: true });
    const { isWriting } = inject(QueryProgressIndicator);
    effect(() => button.lock(this.appDisableAfterClick() || isWriting()));
  }
}
