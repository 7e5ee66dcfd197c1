/*
 * Loads the replies on a visit, has the facade prepare the sent one, and shows it through
 * BoSynthesis. The page takes that reply from getBoPlaceEdit$ and not from the result of the load,
 * and a missing one counts as the empty state. The consent output of BoSynthesis is left unbound,
 * since nothing is sent from here.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { tap } from 'rxjs';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import { BoSynthesis } from '../components/bo-synthesis';

/** A reply that was already sent. */
@Component({
  selector: 'app-bo-data-response-page',
  imports: [BoSynthesis, LoadState, PageLayout],
  template: `
    <app-page-layout>
      <app-load-state
        emptyTitle="component.transaction.bo.synthesis.no-reply.title"
        emptyText="component.transaction.bo.synthesis.no-reply.text"
        [load]="replies"
        [isEmpty]="!boPlaceEdit()"
      >
        @if (boPlaceEdit(); as sent) {
          <app-bo-synthesis
            [boPlace]="sent.boPlace"
            [boAmount]="sent.boAmount"
            [boPlaceReply]="sent.boPlaceReply"
            [replyType]="sent.replyType"
            [selectedUnit]="selectedUnit()"
            [showPaymentMethod]="false"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class BoDataResponsePage {
  private readonly facade = inject(BoFacade);

  /**
   * The preparation sits in a tap, so it runs when loadReplies emits and is not reached when the
   * load fails.
   */
  protected readonly replies = loadOnVisit(() =>
    this.facade.loadReplies().pipe(tap(() => this.facade.loadBoPlaceReplyEdit())),
  );
  protected readonly boPlaceEdit = toSignal(this.facade.getBoPlaceEdit$);
  /**
   * Without a sent reply this passes the empty value on. BoSynthesis shows euros when it gets no
   * unit.
   */
  protected readonly selectedUnit = computed(() => {
    const sent = this.boPlaceEdit();
    return sent && BoPlaceUtils.getSelectedUnitByBoPlaceEdit(sent);
  });
}
