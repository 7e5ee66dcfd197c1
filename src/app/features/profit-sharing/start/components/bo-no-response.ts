/*
 * Explains in a tooltip what happens when the employee does not reply. The facade's data takes one
 * of two forms, a single text or a header with a list, and `tooltipType` and `data` must agree on
 * which it is. The kind of profit sharing selects only the title and the trace.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import * as TraceLabels from '@core/analytics/labels';
import { escapeHtml } from '@core/helpers/escape-html';
import { ProfitSharingOptionKind } from '@core/models/profit-sharing-values';
import { Tooltip } from '@design-system/feedback/tooltip';
import { type TooltipExplanation, TooltipType } from '@design-system/feedback/tooltip-content';
import { BoFacade } from '../../data/bo-facade';
import { initClickTrace } from '../builders/bo-start-traces';

/** The line that opens what becomes of the allocation without a reply. */
@Component({
  selector: 'app-bo-no-response',
  imports: [Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-tooltip
      class="flex cursor-pointer items-center justify-between gap-3 py-3"
      [type]="tooltipType()"
      [title]="title()"
      [content]="data()"
      [trace]="trace()"
    >
      <span class="min-w-0">{{ title() | translate }}</span>
    </app-tooltip>
  `,
})
export class BoNoResponse {
  readonly profitSharingType = input.required<ProfitSharingOptionKind>();

  /**
   * The same stream that the start container reads to decide whether this line is drawn at all.
   */
  private readonly noResponse = toSignal(inject(BoFacade).getBoNoResponseData$);

  /**
   * The kind is the last part of the key, so a new kind needs a text of its own under `title`.
   */
  protected readonly title = computed(
    () => `component.transaction.bo.bo-no-response.title.${this.profitSharingType()}`,
  );
  protected readonly trace = computed(() =>
    initClickTrace(
      this.profitSharingType() === ProfitSharingOptionKind.MANDATORY_PROFIT_SHARING,
      TraceLabels.mobile.clic.nonReponseAParticipation,
    ),
  );
  /**
   * Tests the same flag as `data`: TEXT goes with a string, LIST with an object of header and
   * items. Changing one without the other would mismatch type and content.
   */
  protected readonly tooltipType = computed(() =>
    this.noResponse()?.isMonoDetail ? TooltipType.TEXT : TooltipType.LIST,
  );
  protected readonly data = computed((): TooltipExplanation | undefined => {
    const noResponse = this.noResponse();
    // Nothing has been emitted yet; the type is LIST meanwhile, without content.
    if (!noResponse) return undefined;
    const { isMonoDetail, noResponseHeaderLabel: listHeader, noResponseDetails: items } = noResponse;
    // A text is shown as HTML, and this one names a fund.
    return isMonoDetail ? escapeHtml(listHeader) : { listHeader, items };
  });
}
