/*
 * Backs the first step of a reblocking: it exposes the issuing plans with their totals, the reason
 * to give when there is nothing to show, and the notice after a deletion. Nearly all of its state
 * comes from the facade as signals. Choosing a demand goes through the facade too: its id is
 * stored there, and the event that follows carries none.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, switchMap, take } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EmptyState } from '@design-system/feedback/empty-state';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Icon } from '@design-system/text/icon';
import { InvestmentFacade, InvestmentMessageFacade } from '@features/payments/public';
import { ReblockingFacade } from '../../data/reblocking-facade';
import { ReblockingDemandListComponent } from './reblocking-demand-list-component';

/** What can be reblocked, plan by plan, and the demands that are not carried out yet. */
@Component({
  selector: 'app-reblocking-issuing-component',
  imports: [
    AlertComponent,
    Card,
    CmsMessages,
    ContextUnitPipe,
    CountKeyPipe,
    EmptyState,
    EscapeHtmlPipe,
    ExternalLinks,
    Icon,
    ReblockingDemandListComponent,
    Tooltip,
    TranslatePipe,
  ],
  templateUrl: './reblocking-issuing-component.html',
})
export class ReblockingIssuingComponent {
  /** With the id of the plan. */
  readonly continue = output<string>();
  /**
   * Carries no id: the listener finds the demand through the facade, where onEditInvestmentDemand
   * has put it beforehand.
   */
  readonly demandClick = output();

  private readonly facade = inject(ReblockingFacade);
  private readonly texts = inject(Texts);
  private readonly additionalInformation = toSignal(this.facade.additionalInformation$);
  /**
   * Undefined until the first emission, which emptyReason treats like an empty list.
   */
  private readonly investments = toSignal(this.facade.investments$);

  protected readonly messages = toSignal(inject(InvestmentMessageFacade).getMessages('EP_OP_VLIB_TRB'));
  protected readonly noContribution = toSignal(inject(InvestmentFacade).noContribution$);
  protected readonly products = toSignal(this.facade.issuingProducts$);
  protected readonly total = toSignal(this.facade.totalIssuingProductsAmount$);
  protected readonly optionCount = toSignal(this.facade.totalIssuingProductsOptionCount$);
  /**
   * The block on transfers goes before the demands. With the flag set and two demands the result
   * is 'maximum-transfer'; without the flag, two demands give 'empty-items' and none gives
   * 'empty-demands'.
   */
  protected readonly emptyReason = computed(() => {
    if (this.additionalInformation()?.transferNotAvailable) return 'maximum-transfer';
    return this.investments()?.length ? 'empty-items' : 'empty-demands';
  });

  /**
   * Read once at construction. It is undefined when the user data or a first email is lacking, and
   * the deletion notice then carries an undefined email.
   */
  protected readonly userEmail = inject(UserProvider).getUserData()?.emails?.[0]?.value;
  /** Each deletion is told once, and then stays for as long as the page. */
  readonly deletion = toSignal(
    onEachVisit(() => this.facade.showDeletionAlert$.pipe(filter(Boolean))).pipe(
      switchMap(() => {
        // Lowered as soon as it is seen, so that a later visit does not find it still raised and
        // tell the same deletion again.
        this.facade.updateShowDeletionAlert(false);
        // The date may arrive after the flag, so this waits for the first one that is not empty.
        // Should another deletion be flagged meanwhile, switchMap drops the older wait.
        return this.facade.deletionDate$.pipe(filter(Boolean), take(1));
      }),
      map((date) => ({ ...this.texts.inParis(date), email: this.userEmail })),
    ),
  );

  /**
   * The order matters: the demand has to be in the facade before the event goes out, since the
   * listener gets nothing else to identify it.
   */
  protected onEditInvestmentDemand(id: string): void {
    this.facade.updateModifyInvestmentById(id);
    this.demandClick.emit();
  }
}
