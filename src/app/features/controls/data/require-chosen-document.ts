import { inject } from '@angular/core';
import { requirePrepared } from '@core/navigation/require-prepared';
import { ControlsStore } from './controls-store';

/** For the pages that upload an identity document, which is chosen on the page `choice`. */
export const requireChosenDocument = (choice: string) =>
  requirePrepared(choice, () => inject(ControlsStore).state.selectedIdentityDocument);
