/*
 * Turns the contribution actions into requests and their answers into success actions for the
 * reducer. The three loads pass the received items through `CmsViewModel` first. Documentation and
 * legal notices are tied to the page that asked and report their failures, while the saver guides
 * fail without telling the user. Their errors are handled inside `switchMap`, so a failed request
 * does not end the effect. The download leaves the state alone: it resolves an address and opens
 * the PDF.
 */
import { inject } from '@angular/core';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { ContributionService } from '@core/api/services/contribution-service';
import { SaverGuideService } from '@core/api/services/saver-guide-service';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { PageStack } from '@core/navigation/page-stack';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  catchError,
  EMPTY,
  exhaustMap,
  map,
  MonoTypeOperatorFunction,
  pipe,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { CmsViewModel } from '../builders/cms-view-model';
import { ContributionActions } from './contribution-slice';

/** A failure goes back one page, so the request must not outlive the page that asked. */
function injectPageLoad(): <T>() => MonoTypeOperatorFunction<T> {
  // Injected while the effect is being created. The returned function runs later, at each action,
  // when `inject` is no longer allowed.
  const requests = inject(Requests);
  const { opening$ } = inject(PageStack);
  // `takeUntil` completes the request without an error, so leaving the page is not reported as a
  // failure. Apply this to the inner request: on the action stream, the first page to open would
  // end the effect for good.
  return () => pipe(takeUntil(opening$), requests.reportFailure('unavailable'));
}

/**
 * Dependencies are default parameters, resolved when the effect is created, but the employee id is
 * read at each action and so follows the current user. Loads use `switchMap`, where the latest
 * request wins; the download uses `exhaustMap`, so repeated taps do not start a second one while
 * the address is being resolved.
 */
export const contributionEffects = {
  loadDocumentation: createEffect(
    (
      actions = inject(Actions),
      service = inject(ContributionService),
      user = inject(UserProvider),
      pageLoad = injectPageLoad(),
    ) =>
      actions.pipe(
        ofType(ContributionActions.loadDocumentation),
        switchMap(() =>
          service.getDocumentations(user.requireEmployeeId()).pipe(
            map(({ items }) => CmsViewModel.buildDocumentationVms(items)),
            pageLoad(),
          ),
        ),
        map((documentation) => ContributionActions.documentationLoadSuccess({ documentation })),
      ),
    { functional: true },
  ),

  loadLegalNotices: createEffect(
    (
      actions = inject(Actions),
      service = inject(ContributionService),
      media = inject(MediaProvider),
      pageLoad = injectPageLoad(),
    ) =>
      actions.pipe(
        ofType(ContributionActions.loadLegalNotices),
        switchMap(() =>
          service.getLegalNotices(media.isAppMobile() ? 'MOBILE' : 'WEB').pipe(
            map(({ items }) => CmsViewModel.buildCmsFromLegalNotices(items)),
            pageLoad(),
          ),
        ),
        map((legalNotices) => ContributionActions.legalNoticesLoadSuccess({ legalNotices })),
      ),
    { functional: true },
  ),

  loadSaverGuides: createEffect(
    (actions = inject(Actions), service = inject(SaverGuideService), user = inject(UserProvider)) =>
      actions.pipe(
        ofType(ContributionActions.loadSaverGuides),
        switchMap(() =>
          service.getSaverGuides(user.requireEmployeeId()).pipe(
            map(({ items }) => CmsViewModel.buildSaverGuideVms(items)),
            reportBugs,
            catchError(() => EMPTY),
          ),
        ),
        map((saverGuides) => ContributionActions.saverGuidesLoadSuccess({ saverGuides })),
      ),
    { functional: true },
  ),

  downloadCurrentSaverGuide: createEffect(
    (
      actions = inject(Actions),
      service = inject(SaverGuideService),
      user = inject(UserProvider),
      pdfs = inject(PdfDownloads),
    ) =>
      actions.pipe(
        ofType(ContributionActions.downloadCurrentSaverGuide),
        exhaustMap(() => pdfs.resolve(service.getCurrentSaverGuideFileUrl(user.requireEmployeeId()))),
        tap((url) => {
          // Without user data or a label the company part is empty, and the name still holds the
          // date.
          const company = user.getUserData()?.companyLabel ?? '';
          // For ACME on 5 March 2024 this passes `Guide épargnant ACME-05032024`; `open` adds the
          // `.pdf`.
          pdfs.open(url, `Guide épargnant ${company}-${DateHelper.createDate().format('DDMMYYYY')}`);
        }),
      ),
    { functional: true, dispatch: false },
  ),
};
