import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { forkJoin, map, Observable, take, tap } from 'rxjs';
import { ContextProvider } from '../context/context-provider';
import { StyleProvider } from '../context/style-provider';
import { DateHelper } from '../helpers/date-helper';
import { ObjectUtils } from '../helpers/object-utils';
import { SessionRefreshService } from './session-refresh-service';

/** Waits for what every page shows: texts, dates and colours. Tells whether there are any texts. */
const whenReady = (): Observable<boolean> => {
  const language = inject(ContextProvider).currentLanguage;
  const session = inject(SessionRefreshService);
  return forkJoin({
    texts: inject(TranslateService).use(language).pipe(take(1)),
    // Better English dates than no page.
    dates: DateHelper.locale(language).catch(() => undefined),
    colours: inject(StyleProvider).initDone(),
  }).pipe(
    tap(() => session.refresh()),
    map(({ texts }) => !ObjectUtils.isEmpty(texts)),
  );
};

/** Holds a page back until it can be read. One without texts opens all the same. */
export const AppReadyCanActivate = (): Observable<true> => whenReady().pipe(map(() => true));

/** Holds a feature back until it can be read. */
export const AppReadyCanLoad = (): Observable<boolean> => whenReady();
