/*
 * Builds the view of a declined demand on top of the view for a demand in progress, then adds the
 * decline reason, the law article and the attachments. The shared builders supply the base view,
 * the reason's wording and the attachment views.
 */
import { inject, Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import { escapeHtml } from '@core/helpers/escape-html';
import type { RedemptionDemand } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import type { NotReceivableDemandVm } from '../models/demand-views';
import { InProgressCompletableDemandViewModel } from './in-progress-completable-demand-view-model';
import { InProgressDemandViewModel } from './in-progress-demand-view-model';

@Injectable({ providedIn: 'root' })
export class RedemptionNotReceivableFactory {
  private readonly texts = inject(Texts);
  private readonly demands = inject(InProgressDemandViewModel);
  private readonly completables = inject(InProgressCompletableDemandViewModel);

  /** Only the first reason is told. */
  buildNotReceivableDemand(demand: RedemptionDemand): NotReceivableDemandVm {
    // A demand without `locked` still builds: the reason and the law label are then empty strings
    // and the attachments undefined.
    const { attachments, decline } = demand.locked ?? {};
    const reasonId = decline?.reasonIds?.[0];
    const reason = isNil(reasonId) ? undefined : this.completables.buildDeclineReason(reasonId);
    const comment = decline?.comment?.comment;
    // The base view is spread first so that the keys below win over its own. The comment is
    // escaped because `<br>` makes the joined reason markup, and filtering out the absent part
    // avoids a stray line break.
    return {
      ...this.demands.buildInProgressDemand(demand, false),
      detailStatus: this.texts.get('component.redemption.not-receivable.status-value'),
      dataTitle: this.buildTitleDetail(demand),
      demandLabel: this.texts.get(
        'component.redemption.not-receivable.label',
        this.texts.inParis(demand.creationDate),
      ),
      declineReason: [reason, comment && escapeHtml(comment)].filter(Boolean).join('<br>'),
      lawLabel: this.texts.find(`component.law-articles.${reasonId ?? ''}`) ?? '',
      attachments: attachments?.map((attachment) => this.completables.buildAttachment(attachment)),
    };
  }

  private buildTitleDetail({ type, inputMode }: RedemptionDemand): string {
    return type === 'LOCKED'
      ? this.texts.get(`component.redemption.not-receivable.title.locked.${inputMode}`)
      : '';
  }
}
