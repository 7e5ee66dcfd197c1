/*
 * Offers two cards, one per account manager, each with its plans and amount. A click records the
 * chosen manager in the facade and then tells the parent to move on. Both handlers do nothing
 * while requests are pending. The amounts shown pass through a filter, so they keep the last value
 * with an insurer share even after the state has been narrowed to one manager.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { PageStack } from '@core/navigation/page-stack';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ChoiceCard } from '../../components/choice-card';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.manager-choice';

/** For savings that are partly the keeper's and partly an insurer's. */
@Component({
  selector: 'app-redemption-manager-choice-component',
  imports: [ChoiceCard, ContextUnitPipe, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let keeper = amounts()?.kvoSavingsAccountManagerCompany;
    @let insurer = amounts()?.insurerSavingsAccountManagerCompany;
    @let asterisk = 'component.common.asterisk' | translate;
    <p class="px-1">{{ '${TEXTS}.intro' | translate }}</p>
    <app-redemption-choice-card
      id="go-to-kvo-manager-page-card-mobile"
      icon="account_balance"
      [label]="keeper?.label ?? ''"
      [isBusy]="isLoading()"
      (click)="goToKvoManagerPage()"
    >
      <p>{{ keeper?.productDisplayableLabels?.join(', ') }}</p>
      <p class="amount text-xl font-semibold text-grey-900">{{ keeper?.amount | contextUnit }}</p>
    </app-redemption-choice-card>
    <app-redemption-choice-card
      id="go-to-insurer-manager-page-card-mobile"
      icon="shield"
      [label]="(insurer?.label ?? '') + ' ' + asterisk"
      [isBusy]="isLoading()"
      (click)="goToInsurerManagerPage()"
    >
      <p>{{ insurer?.productDisplayableLabels?.join(', ') }}</p>
      <p class="amount text-xl font-semibold text-grey-900">{{ insurer?.amount | contextUnit }}</p>
    </app-redemption-choice-card>
    <p class="mt-2 px-1">{{ '${TEXTS}.info' | translate }}</p>
    <p class="px-1">{{ '${TEXTS}.download-insurer-form' | translate: { insurer: insurer?.label ?? '' } }}</p>
    <p class="soft tq5-theme-p2 px-1">{{ asterisk }} {{ '${TEXTS}.asterisk' | translate }}</p>
  `,
})
export class RedemptionManagerChoiceComponent {
  readonly goToKvoManager = output();
  readonly goToInsurerManager = output();

  private readonly facade = inject(RedemptionFacade);
  /**
   * Lets the insurer's handler see whether a page move is already under way.
   */
  private readonly pages = inject(PageStack);

  /** The insurer's card stays while the state holds the keeper's savings alone. */
  protected readonly amounts = toSignal(
    this.facade.redeemableSavingsAmounts$.pipe(
      filter((amounts) => !!amounts?.insurerSavingsAccountManagerCompany?.amount),
    ),
  );
  /** Until the savings have loaded, the next page would find those of the wrong manager. */
  protected readonly isLoading = toSignal(inject(ApiProvider).isPending(), { requireSync: true });

  protected goToKvoManagerPage(): void {
    // `isBusy` is only handed to the card; this test is what stops the handler while loading.
    if (this.isLoading()) return;
    // The manager is set before the event goes out: outputs call their listeners at once, and a
    // parent that opens the next page must find the choice already in the state.
    this.facade.setAccountManagerCompany('KVO');
    this.goToKvoManager.emit();
  }

  protected goToInsurerManagerPage(): void {
    // The page that is opening has loaded the keeper's savings alone.
    if (this.isLoading() || this.pages.pendingMove) return;
    // The insurer comes from the filtered amounts, not straight from the state. `isBRQ` is tested
    // first, so it wins if both flags are set.
    const insurer = this.amounts()?.insurerSavingsAccountManagerCompany;
    if (insurer?.isBRQ) this.facade.setAccountManagerCompany('BRQ');
    else if (insurer?.isBrevalt) this.facade.setAccountManagerCompany('BRV');
    this.goToInsurerManager.emit();
  }
}
