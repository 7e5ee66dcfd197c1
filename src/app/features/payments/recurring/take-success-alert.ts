import { inject, signal, type WritableSignal } from '@angular/core';
import { of } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { InvestmentFacade } from '../data/investment-facade';

/** Takes the pending success alert out of the state each time the page is entered, so that only one visit shows it. */
export function takeSuccessAlert(): WritableSignal<Alert | null> {
  const facade = inject(InvestmentFacade);
  const shown = signal<Alert | null>(null);
  onEachVisit(() => of(facade.getStateSnapshot().successPutAlert)).subscribe((alert) => {
    shown.set(alert);
    facade.updateSuccessAlert(null);
  });
  return shown;
}
