import { inject, Injectable } from '@angular/core';
import { isNotNil } from 'es-toolkit';
import { filter, map, merge, type Observable, take, takeUntil } from 'rxjs';
import type { PageUnavailableData } from '@core/events/shell-events';
import { escapeHtml } from '@core/helpers/escape-html';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { Texts } from '@design-system/formatters/texts';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.redemption-in-progress-demand';

/** What the entry page makes of its loads. It stays, and shows the demand, while neither stream emits. */
@Injectable({ providedIn: 'root' })
export class EntryDecision {
  private readonly facade = inject(RedemptionFacade);
  private readonly texts = inject(Texts);

  /** The first reason why the feature is closed to the employee. */
  readonly refusal$: Observable<PageUnavailableData> = merge(
    this.facade.redemptionRetraction$.pipe(
      filter(isNotNil),
      map(({ phoneNumber }) => this.explainRetraction(phoneNumber)),
    ),
    this.facade.blockinJaliosMessage$.pipe(
      filter(isNotNil),
      map(({ title, content }) => ({ title: title ?? 'error.page.not-available-title', message: content })),
    ),
    this.facade.pageUnavailable$.pipe(
      filter(Boolean),
      map(() => ({})),
    ),
  ).pipe(take(1));

  /** The page to open in place of the entry page; none once there is a refusal. */
  readonly nextPage$: Observable<string> = merge(
    this.facade.hasInProgressDemand$.pipe(
      filter(isNotNil),
      take(1),
      filter((hasDemand) => !hasDemand),
      map(() => RedemptionRoute.REDEMPTION_HOME),
    ),
    this.facade.inProgressDemandToBeCompleted$.pipe(
      filter(Boolean),
      map(() => RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_INFO),
    ),
  ).pipe(take(1), takeUntil(this.refusal$));

  private explainRetraction(phoneNumber = ''): PageUnavailableData {
    const message = ['explanation1', 'explanation2', 'note']
      .map((part) => this.texts.get(`${TEXTS}.retraction.${part}`, escapeHtml({ phoneNumber })))
      .join(' ');
    return { title: `${TEXTS}.title`, message };
  }
}
