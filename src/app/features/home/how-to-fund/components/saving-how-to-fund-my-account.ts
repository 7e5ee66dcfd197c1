import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HowToFundBase } from './how-to-fund-base';
import { SavingHowToFundMyAccountList } from './saving-how-to-fund-my-account-list';

/** The ways to fund an empty account below their title, outside the phone app. */
@Component({
  selector: 'app-saving-how-to-fund-my-account',
  imports: [SavingHowToFundMyAccountList, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (isShown()) {
      <h3 class="tq5-component-heading caps">
        {{ 'component.saving-how-fund-my-account.title' | translate }}
      </h3>
      <app-saving-how-to-fund-my-account-list
        [hasMandatoryProfitSharing]="options().hasMandatoryProfitSharing"
        [hasComplementaryProfitSharing]="options().hasComplementaryProfitSharing"
        [hasAuthorization]="options().hasAuthorization"
        [hasDayOff]="hasDayOff()"
        (navProfitSharing)="navProfitSharing.emit()"
        (navPayment)="navPayment.emit()"
        (navDaysOff)="navDaysOff.emit()"
      />
    }
  `,
})
export class SavingHowToFundMyAccount extends HowToFundBase {}
