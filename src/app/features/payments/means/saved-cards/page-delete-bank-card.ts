/*
 * Opens on an event, asks for confirmation and deletes the chosen saved cards. The cards signal
 * drives it all: filling it opens the overlay, and emptying it closes the overlay again.
 * Confirming sends one deletion per card and waits for all the outcomes before a single result is
 * reported.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, forkJoin, map, type Observable, of } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { createWrite } from '@core/page/create-write';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { InvestmentUtils } from '../../builders/investment-utils';
import { InvestmentFacade } from '../../data/investment-facade';
import type { BankCardVm } from '../../models/payment-mode';

const TEXTS = 'component.investment.bank-card-delete';

/** Asks before the ticked cards are deleted. */
@Component({
  selector: 'app-page-delete-bank-card',
  imports: [Button, ConfirmationOverlay, TranslatePipe],
  template: `
    @if (cards().length) {
      <app-confirmation-overlay
        icon="delete"
        title="${TEXTS}.alert-title"
        [open]="true"
        [busy]="deletion.pending()"
        (dismissed)="close()"
      >
        <p>
          @if (cards().length === 1) {
            {{ 'component.investment.payment-option.bank-card.delete.info' | translate: cards()[0] }}
          } @else {
            {{ '${TEXTS}.alert-info' | translate }}
          }
        </p>
        <app-button label="${TEXTS}.confirm-button" (click)="deletion.run()" />
        <app-button variant="outline" label="${TEXTS}.cancel-button" (click)="close()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageDeleteBankCard {
  private readonly facade = inject(InvestmentFacade);
  private readonly notices = inject(PageNotificationHelper);

  /**
   * A non-empty list is what keeps the overlay open, so there is no separate flag to keep in step.
   */
  protected readonly cards = signal<readonly BankCardVm[]>([]);
  /**
   * The deletions run side by side and forkJoin emits one array of outcomes once all have
   * completed. With no cards it would complete without emitting, but the confirm button exists
   * only while there are some.
   */
  protected readonly deletion = createWrite(
    () => forkJoin(this.cards().map((card) => this.tryToDelete(card))),
    (outcomes) => {
      this.close();
      // A single failure decides the message, even if other cards were deleted: true and false
      // lead to the notice to try later. If all succeed, the flag tells one card from several, so
      // one outcome gives true and two give false.
      if (outcomes.includes(false)) this.notices.tryLater();
      else this.facade.manageBankCardDeleteAlert(outcomes.length === 1);
    },
  );

  constructor() {
    // Takes the cards from the facade's state at the moment of the event, which relies on the
    // publisher having stored them first. The subscription is made in the constructor because
    // takeUntilDestroyed without an argument needs an injection context.
    inject(EventBus)
      .of(InvestmentUtils.DELETE_BANK_CARD)
      .pipe(takeUntilDestroyed())
      .subscribe(() =>
        this.cards.set(
          this.facade.getStateSnapshot().bankCardInvestmentOptionToDelete.map(({ bankCard }) => bankCard),
        ),
      );
  }

  protected close(): void {
    this.cards.set([]);
  }

  /** Never fails, so that one failure does not end the wait for the other cards. */
  private tryToDelete(card: BankCardVm): Observable<boolean> {
    // The error is caught inside each request; caught after forkJoin, the first failure would
    // already have cancelled the wait for the rest.
    return this.facade.deleteSavedBankCard(card).pipe(
      map(() => true),
      catchError(() => of(false)),
    );
  }
}
