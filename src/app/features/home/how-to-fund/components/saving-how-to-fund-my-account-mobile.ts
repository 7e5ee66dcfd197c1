/*
 * Renders a single button that leads to the ways to fund the account, and passes a tap to the
 * parent as an event; navigating is left to the parent. Whether there is anything to show and
 * which options apply come from the base class. The host element turns to hidden together with the
 * button, so it takes no room while isShown() is false.
 */
import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { HowToFundMyAccountOptions } from '../models/how-to-fund-my-account-options';
import { HowToFundBase } from './how-to-fund-base';

/** A bar on the home page of an empty account that leads to the ways to fund it. */
@Component({
  selector: 'app-saving-how-to-fund-my-account-mobile',
  imports: [TranslatePipe],
  host: { '[class]': "isShown() ? 'block' : 'hidden'" },
  template: `
    @if (isShown()) {
      <button
        type="button"
        class="tq5-component-navigation-card-container grid w-full grid-cols-[minmax(0,4fr)_1fr] items-center p-3"
        (click)="onClickNavList()"
      >
        <span class="text-center font-bold text-primary-600">{{
          'component.saving-how-fund-my-account.title' | translate
        }}</span>
        <img class="size-12 justify-self-end" alt="" [src]="getFabFloatingUrl()" />
      </button>
    }
  `,
})
export class SavingHowToFundMyAccountMobile extends HowToFundBase {
  readonly navList = output<HowToFundMyAccountOptions>();

  protected getFabFloatingUrl(): string {
    return EnvironmentHelper.getImagesUrl('fab-floating.svg');
  }

  protected onClickNavList(): void {
    // Read at the tap, so the parent gets the flags as they are then.
    this.navList.emit(this.options());
  }
}
