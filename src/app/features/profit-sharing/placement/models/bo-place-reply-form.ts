import type { Signal } from '@angular/core';

/** What the fund page asks of the form it shows: that of a plan's funds, or that of the charities. */
export interface BoPlaceReplyForm {
  /** Why the button is off, in a form so long that its error may be off the screen. */
  readonly hint?: Signal<string | undefined>;
  /** Writes the entered amounts into the reply, if they are valid. */
  validateControls(): void;
}
