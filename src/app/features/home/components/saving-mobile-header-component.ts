/*
 * Feeds the home page's top band with the external savings and decides whether the button for
 * changing account is offered. The facades' observables are turned into signals for the template,
 * which end with the component. The change of account itself is handed to `AccountChange`, a root
 * service that outlives this component.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { Button } from '@design-system/buttons/button';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { ExternalSavingFacade } from '@features/aggregation/public';
import { EmployeeFacade } from '@features/employee/public';
import { AccountChange } from '../data/account-change';

/** The band at the top of the home page: the total of all savings, and the way to another account. */
@Component({
  selector: 'app-saving-mobile-header-component',
  imports: [
    AmountGainOrLossContextUnitPipe,
    Button,
    ColonPipe,
    ContextUnitPipe,
    Icon,
    LocalDateFormatPipe,
    InSentencePipe,
    ShimmerLoading,
    TranslatePipe,
  ],
  host: {
    class:
      'home-band on-brand grid min-h-36 items-center gap-x-6 gap-y-3 pt-7 md:flex md:justify-between md:py-9',
  },
  templateUrl: './saving-mobile-header-component.html',
})
export class SavingMobileHeaderComponent {
  /** The last load of the total has failed. A total from an earlier one stays. */
  readonly hasFailed = input(false);
  readonly retry = output();

  private readonly accountChange = inject(AccountChange);
  private readonly user = inject(UserProvider);
  protected readonly externalSavings = inject(ExternalSavingFacade);

  /**
   * Undefined until the observable has emitted, so the template has to cope with a missing detail.
   */
  protected readonly savingDetail = toSignal(this.externalSavings.savingDetail$);
  protected readonly hasExternalAccountsAlerts = toSignal(this.externalSavings.hasExternalAccountsAlerts$);
  /**
   * The status itself is ignored: each emission is only the moment to read the connection again,
   * since `getUserConnection` is a plain call that signals nothing. Without a connection the
   * result is undefined, which hides the button just as false does.
   */
  protected readonly showChangeAccountButton = toSignal(
    inject(EmployeeFacade).mobileEmployeeAuthInfoLoadStatus$.pipe(
      map(() => this.user.getUserConnection()?.hasSeveralAccounts),
    ),
  );

  protected changeAccount(): void {
    // Nothing waits for the promise. A second tap while a change is under way has no effect,
    // because `start` returns at once then.
    void this.accountChange.start();
  }
}
