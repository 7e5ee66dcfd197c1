/*
 * Lists the open ways of funding an account as buttons and reports the one that is pressed.
 * Boolean inputs decide which entries remain, and the template draws a row for each, with other
 * pictures and a title of its own in the mobile app. A press goes through `onClickItem`, which
 * turns the entry's name into one of three outputs; the navigation is left to the parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';

/** One row for each open way to fund the account. */
@Component({
  selector: 'app-saving-how-to-fund-my-account-list',
  imports: [ExternalLinks, Icon, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (isAppMobile) {
      <h1 class="tq5-component-heading mx-1">
        {{ 'component.saving-how-fund-my-account.title' | translate }}
      </h1>
    }
    @for (entry of entries(); track entry.name) {
      <button
        type="button"
        class="tq5-component-navigation-card-container flex w-full items-center gap-3 py-2 pr-2 pl-4 text-left"
        (click)="onClickItem(entry.name)"
      >
        @if (!isAppMobile) {
          <img class="my-2 size-11" alt="" [src]="getImageUrl(entry.name)" />
        }
        <span
          class="min-w-0 flex-1"
          [appExternalLinks]="'component.saving-how-fund-my-account.labels.' + entry.text | translate"
        ></span>
        @if (isAppMobile) {
          <img width="69" height="69" alt="" [src]="getImageUrl('arrow-open')" />
        } @else {
          <app-icon class="mr-2" color="primary" name="tq5:link" />
        }
      </button>
    }
  `,
})
export class SavingHowToFundMyAccountList {
  readonly hasMandatoryProfitSharing = input(false);
  readonly hasComplementaryProfitSharing = input(false);
  readonly hasAuthorization = input(false);
  readonly hasDayOff = input(false);
  readonly navProfitSharing = output();
  readonly navPayment = output();
  readonly navDaysOff = output();

  /**
   * Read once at creation, so the layout does not change during the life of the component.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  /**
   * The order here is the order on screen. `name` has three uses: it tracks the row, names the
   * picture outside the mobile app, and tells `onClickItem` what was pressed. Renaming an entry
   * therefore touches all three, while `text` is only the end of the translation key.
   */
  protected readonly entries = computed(() =>
    [
      { name: 'participation', text: 'i-put-participation', isOpen: this.hasMandatoryProfitSharing() },
      { name: 'profit-sharing', text: 'i-put-profit-sharing', isOpen: this.hasComplementaryProfitSharing() },
      { name: 'payment', text: 'i-make-payment', isOpen: this.hasAuthorization() },
      { name: 'day-off', text: 'i-invest-day-off', isOpen: this.hasDayOff() },
    ].filter(({ isOpen }) => isOpen),
  );

  /**
   * Both `participation` and `profit-sharing` end in the last branch. A new entry would land there
   * too unless it gets a branch of its own.
   */
  protected onClickItem(name: string): void {
    if (name === 'payment') this.navPayment.emit();
    else if (name === 'day-off') this.navDaysOff.emit();
    else this.navProfitSharing.emit();
  }

  /**
   * Adds the extension itself, so names come without one: `payment` asks for `payment.svg`. The
   * arrow of the mobile rows comes the same way.
   */
  protected getImageUrl(name: string): string {
    return EnvironmentHelper.getImagesUrl(`${name}.svg`);
  }
}
