import { inject, type Signal, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { catchError, filter, of, switchMap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { onEachVisit } from '@core/page/on-each-visit';
import { type SavingEvolutionDetail, SavingEvolutionFacade, type SavingsVm } from '@features/savings/public';

export interface HomeEvolution {
  savingEvolutionDetail: Signal<SavingEvolutionDetail | undefined>;
  /** True while it loads. Once hidden, by a failure or for want of a history, the block stays hidden. */
  showEvolution: Signal<boolean>;
}

/** Builds the history for the home page's card at each visit, as soon as the savings are there. */
export function injectHomeEvolution(saving: Signal<SavingsVm | undefined>): HomeEvolution {
  const evolution = inject(SavingEvolutionFacade);
  const saving$ = toObservable(saving).pipe(filter(Boolean));
  const savingEvolutionDetail = signal<SavingEvolutionDetail | undefined>(undefined);
  const showEvolution = signal(true);

  onEachVisit(() =>
    saving$.pipe(
      switchMap((held) => evolution.loadLastYear(held)),
      reportBugs,
      catchError(() => of(undefined)),
    ),
  ).subscribe((detail) => {
    savingEvolutionDetail.set(detail);
    if (!detail) showEvolution.set(false);
  });
  return { savingEvolutionDetail, showEvolution };
}
