/*
 * Shows the list of ways to fund an account from four flags in the route's parameters, and answers
 * the list's events by moving on the page stack. The flags are written into the address by the
 * dashboard page, in the order of HOW_TO_FUND_FLAGS, and are read back here by name. The route
 * therefore has to name its parameters exactly like the flags.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { PageLayout } from '@design-system/page/page-layout';
import { CetFacade } from '@features/time-savings/public';
import { SavingHowToFundMyAccountList } from '../components/saving-how-to-fund-my-account-list';
import type { HowToFundMyAccountOptions } from '../models/how-to-fund-my-account-options';

/** The ways to fund an empty account that the home page has found; it checks none of them again. */
@Component({
  selector: 'app-saving-how-to-fund-my-account-page',
  imports: [PageLayout, SavingHowToFundMyAccountList, TranslatePipe],
  template: `
    <div class="h-[env(safe-area-inset-top)] flex-none bg-primary-600"></div>
    <app-page-layout>
      <app-saving-how-to-fund-my-account-list
        class="pb-24"
        [hasMandatoryProfitSharing]="getBooleanValue('hasMandatoryProfitSharing')"
        [hasComplementaryProfitSharing]="getBooleanValue('hasComplementaryProfitSharing')"
        [hasAuthorization]="getBooleanValue('hasAuthorization')"
        [hasDayOff]="getBooleanValue('hasDayOff')"
        (navProfitSharing)="onNavigateToProfitSharings()"
        (navPayment)="onNavigateToPayment()"
        (navDaysOff)="onNavigateToDayOff()"
      />
    </app-page-layout>
    <button
      type="button"
      class="absolute right-[calc(var(--app-column-inset)+1rem)] bottom-[max(1rem,env(safe-area-inset-bottom))] cursor-pointer rounded-full"
      [attr.aria-label]="'component.common.close' | translate"
      (click)="onNavigateBack()"
    >
      <img width="69" height="69" alt="" [src]="closeImage" />
    </button>
  `,
})
export class SavingHowToFundMyAccountPage {
  private readonly cet = inject(CetFacade);
  private readonly pages = inject(PageStack);
  /**
   * A snapshot: it holds the parameters from the moment the page was created and does not follow
   * later changes of the address.
   */
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;

  protected readonly closeImage = EnvironmentHelper.getImagesUrl('fab-close.svg');

  protected getBooleanValue(flag: keyof HowToFundMyAccountOptions): boolean {
    // An address carries text, so the comparison is with the word 'true'. 'false' as well as a
    // missing parameter, for which get() returns null, both give false; a plain truth test would
    // take 'false' for a yes.
    return this.params.get(flag) === 'true';
  }

  protected onNavigateToProfitSharings(): void {
    void this.pages.forward(OperationsRoute.ROOT);
  }

  protected onNavigateToPayment(): void {
    void this.pages.forward(InvestmentsRoute.HOME_FULL);
  }

  protected onNavigateToDayOff(): void {
    // The address comes from startReply(), so that call runs at the tap and not while the page is
    // being built.
    void this.pages.forward(this.cet.startReply());
  }

  protected onNavigateBack(): void {
    void this.pages.back();
  }
}
