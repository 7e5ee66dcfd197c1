import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { ParisTime } from '@core/helpers/paris-time';
import { SavingFacade } from './saving-facade';

/** Whether the employee has chosen another day than today: figures that exist for today only are dimmed then. */
export function injectShowsPastSavings(): Signal<boolean> {
  const isPast$ = inject(SavingFacade).currentSavingsDate$.pipe(
    map((date) => !date.isSame(ParisTime.today(), 'day')),
  );
  return toSignal(isPast$, { initialValue: false });
}
