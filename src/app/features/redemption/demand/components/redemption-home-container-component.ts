/*
 * Opens the redemption pages: it loads the summary of the savings, shows the cards that the
 * amounts and rights allow, and starts the course behind the card that is clicked. The course for
 * available savings must load the redeemable savings first, because the next page depends on who
 * manages them. The course for blocked savings moves on at once, since an early release has to be
 * chosen before anything else. Navigation leaves through the outputs, after the store has been
 * written.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ApiProvider } from '@core/api/api-provider';
import { UserProvider } from '@core/context/user-provider';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { LoadState } from '@design-system/feedback/load-state';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { ChatbotCard } from '@widgets/chatbot/chatbot-card';
import type { ChatbotQuestion } from '@widgets/chatbot/chatbot-question';
import { ChoiceCard } from '../../components/choice-card';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionHomeDonutComponent } from './redemption-home-donut-component';

const TEXTS = 'component.redemption.redemption-home';

/**
 * The names on the left complete the label keys and are translated; the values on the right are
 * passed to the chatbot card as they stand.
 */
const CHATBOT_QUESTIONS: readonly ChatbotQuestion[] = Object.entries({
  'early-release': 'cas-deblocage',
  'eligible-amount': 'montant-eligible-rachat',
  documents: 'justificatifs',
  deadline: 'delais-remboursement',
  tax: 'fiscalite-remboursement',
  retirement: 'retraite-epargne-disponible',
  'leaving-company': 'depart-entreprise-epargne',
}).map(([name, chatbotKey]) => ({ label: `${TEXTS}.more.question.${name}`, chatbotKey, isDisplay: true }));

/** The savings at a glance, and a card for each course that is open to the employee. */
@Component({
  selector: 'app-redemption-home-container-component',
  imports: [
    AlertComponent,
    CapitalizePipe,
    ChatbotCard,
    ChoiceCard,
    LoadState,
    RedemptionHomeDonutComponent,
    TranslatePipe,
  ],
  template: `
    @if (alert(); as alert) {
      <app-alert class="mb-4" [alertType]="alert.alertType" [text]="alert.alertMessages.at(0)?.text" />
    }
    <app-load-state [load]="summary">
      <app-redemption-home-donut-component />
      <h2 class="tq5-component-heading mt-7 mb-3 px-1">{{ '${TEXTS}.savings-choice' | translate }}</h2>
      <div class="grid grid-cols-1 gap-3">
        @if (displayAvailableDemand()) {
          <app-redemption-choice-card
            data-testid="available-savings-card"
            icon="payments"
            [label]="'${TEXTS}.available-savings.label' | translate | capitalize"
            [isBusy]="savingsLoad.pending()"
            (click)="setTypeAsAvailableAndGoToChoice()"
          >
            <p>{{ '${TEXTS}.available-savings.info' | translate }}</p>
          </app-redemption-choice-card>
        }
        @if (displayBlockedDemand()) {
          <app-redemption-choice-card
            data-testid="blocked-savings-card"
            icon="lock_open"
            [label]="'${TEXTS}.blocked-savings.label' | translate | capitalize"
            (click)="setTypeAsBlockedAndAvailableAndGoToChoice()"
          >
            <p>{{ '${TEXTS}.blocked-savings.info' | translate }}</p>
            <p>{{ '${TEXTS}.blocked-savings.info2' | translate }}</p>
          </app-redemption-choice-card>
        } @else if (!displayAvailableDemand()) {
          <app-alert type="info" text="${TEXTS}.no-course" />
        }
      </div>
    </app-load-state>
    <app-chatbot-card class="mt-7" [questions]="questions" />
  `,
})
export class RedemptionHomeContainerComponent {
  readonly goToRedemptionManagerChoice = output();
  readonly goToRedemptionInsurer = output();
  readonly goToRedemptionChoice = output();
  readonly goToRedemptionEarlyReleaseChoice = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly user = inject(UserProvider);
  private readonly pages = inject(PageStack);
  /**
   * Follows the requests reported by the API provider, not just the load started by this page.
   */
  private readonly isPending = toSignal(inject(ApiProvider).isPending());

  protected readonly questions = CHATBOT_QUESTIONS;
  protected readonly alert = toSignal(this.facade.redemptionHomeAlert$);
  protected readonly summary = loadOnVisit(() => this.facade.loadHomeDonut());
  /**
   * Needs both money and the right to ask for it. Until the summary has arrived the amount counts
   * as 0. With 0 available and 1200 blocked, an employee who holds both rights sees the blocked
   * card alone.
   */
  protected readonly displayAvailableDemand = computed(
    () => (this.summary.value()?.availableTotalAmount ?? 0) > 0 && this.user.isAuthorized('EP_OP_RMB_DSP'),
  );
  /**
   * Same rule for the blocked part, under a separate right. When both signals are false, the
   * template shows a message in place of the cards.
   */
  protected readonly displayBlockedDemand = computed(
    () => (this.summary.value()?.blockedTotalAmount ?? 0) > 0 && this.user.isAuthorized('EP_OP_RMB_DEBLO'),
  );
  /**
   * Not forced, so savings already loaded for the same company and early release can serve again.
   * The move comes second, because goToManager reads flags that are written along with the loaded
   * savings.
   */
  protected readonly savingsLoad = createWrite(
    () => this.facade.getRedeemableSavings(false).pipe(this.facade.reportFailure()),
    () => this.goToManager(),
  );

  /**
   * A click is ignored while a request runs or a page is opening, so a double click can't start
   * the course twice. The course is set before the load, which works from the state it finds.
   */
  protected setTypeAsAvailableAndGoToChoice(): void {
    if (this.isPending() || this.pages.pendingMove) return;
    this.facade.startCourse('AVAILABLE');
    this.savingsLoad.run();
  }

  protected setTypeAsBlockedAndAvailableAndGoToChoice(): void {
    // The page that is opening belongs to the other course.
    if (this.pages.pendingMove) return;
    // Pending requests don't hold this card back, unlike the other one: nothing has to be loaded
    // before the early release is chosen.
    this.facade.startCourse('LOCKED');
    this.goToRedemptionEarlyReleaseChoice.emit();
  }

  /**
   * Picks the page by who holds the savings. Without insurer savings there is nothing to choose,
   * so KVO is set and the manager page skipped. With both, the employee chooses; with the insurer
   * alone, the insurer page opens.
   */
  private goToManager(): void {
    const { hasInsurerSavings, hasKvoSavings } = this.facade.getStateSnapshot();
    // The alert is cleared here rather than on the click, so it stays on the page until the
    // savings have been loaded.
    this.facade.setRedemptionHomeAlerts(null);
    if (!hasInsurerSavings) {
      this.facade.setAccountManagerCompany('KVO');
      this.goToRedemptionChoice.emit();
    } else if (hasKvoSavings) this.goToRedemptionManagerChoice.emit();
    else this.goToRedemptionInsurer.emit();
  }
}
