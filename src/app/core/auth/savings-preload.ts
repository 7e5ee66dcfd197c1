import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

export interface SavingsPreload {
  /** Emits once the savings are there that a deep-linked page needs. */
  load: () => Observable<unknown>;
  /** Asks for the total that home shows, when home is about to open. */
  askForTotal: () => void;
}

export const SAVINGS_PRELOAD = new InjectionToken<SavingsPreload>('savings preload');
