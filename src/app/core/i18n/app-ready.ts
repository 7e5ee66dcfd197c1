import { inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { delay, filter, forkJoin, map, Observable, take, tap } from 'rxjs';
import { ContextProvider } from '../context/context-provider';
import { StyleProvider } from '../context/style-provider';
import { DateHelper } from '../helpers/date-helper';
import { Dictionaries } from './dictionaries';
import { SessionRefreshService } from './session-refresh-service';

/** Waits for what every page shows: texts, dates and colours. Tells whether there are any texts. */
const whenReady = (step: 'useSignInTexts' | 'useAllTexts'): Observable<boolean> => {
  const language = inject(ContextProvider).currentLanguage;
  const session = inject(SessionRefreshService);
  return forkJoin({
    texts: inject(Dictionaries)[step](language),
    // Better English dates than no page.
    dates: DateHelper.locale(language).catch(() => undefined),
    colours: inject(StyleProvider).initDone(),
  }).pipe(
    tap(() => session.refresh()),
    map(({ texts }) => texts),
  );
};

/** Delays a page until texts, dates and colours are loaded. It also opens when the texts fail. */
export const AppReadyCanActivate = (): Observable<true> => whenReady('useAllTexts').pipe(map(() => true));

/** Delays a feature's routes until texts, dates and colours are loaded. */
export const AppReadyCanLoad = (): Observable<boolean> => whenReady('useAllTexts');

/** Milliseconds in which the identity service's page comes up, undisturbed. */
const SIGN_IN_OPENS = 2000;

/** As `AppReadyCanActivate`, for the pages before the sign-in: the other texts load while a password is typed. */
export const SignInReadyCanActivate = (): Observable<true> => {
  const dictionaries = inject(Dictionaries);
  const language = inject(ContextProvider).currentLanguage;
  inject(Router)
    .events.pipe(
      filter((event) => event instanceof NavigationEnd),
      take(1),
      delay(SIGN_IN_OPENS),
    )
    .subscribe(() => void dictionaries.useAllTexts(language));
  return whenReady('useSignInTexts').pipe(map(() => true));
};
