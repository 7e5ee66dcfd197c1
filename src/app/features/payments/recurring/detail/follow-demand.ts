/*
 * Finds one recurring payment in the facade's list and keeps following it.
 */
import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { InvestmentFacade } from '../../data/investment-facade';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';

/** The stored recurring payment with this id, through its changes. */
export function followDemand(id: Signal<string | null>): Signal<RecurringInvestmentVm | undefined> {
  // `inject` and `toSignal` need an injection context, so call this from a field initializer or
  // constructor.
  const demands = toSignal(inject(InvestmentFacade).recurringWithdrawalInvestmentDemandsVM$);
  return computed(() => demands()?.find((demand) => demand.id === id()));
}
