/*
 * Closes the view of a declined demand with a link to early release, the call centre's number and,
 * if there is one, the law label. The link does not navigate by itself here: its click is emitted
 * through `goToEarlyRelease`, which the container passes up to the page.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { NavigationLink } from '@design-system/links/navigation-link';
import { NavigationLinkComponent } from '@design-system/links/navigation-link-component';
import type { NotReceivableDemandVm } from '../../models/demand-views';

const TEXTS = 'component.redemption.not-receivable';

/** Where to go from a declined demand: the legal cases, or the call centre. */
@Component({
  selector: 'app-redemption-not-receivable-early-release',
  imports: [NavigationLinkComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-2' },
  template: `
    <hr class="divider" />
    <p class="font-semibold">{{ '${TEXTS}.early-release-part1' | translate }}</p>
    <app-navigation-link [navigationLink]="earlyReleaseLink" (navigationClick)="goToEarlyRelease.emit()" />
    <p>{{ '${TEXTS}.early-release-part2' | translate }}</p>
    <p class="mt-2">{{ '${TEXTS}.questions' | translate: { phone } }}</p>
    @if (data().lawLabel; as law) {
      <p class="soft tq5-theme-p2">{{ law }}</p>
    }
  `,
})
export class RedemptionNotReceivableEarlyRelease {
  readonly data = input.required<NotReceivableDemandVm>();
  readonly goToEarlyRelease = output();

  /**
   * Read once at creation, so a number that changes later is not picked up. The fallback gives the
   * translation a string in every case.
   */
  protected readonly phone = inject(UserProvider).getCallCenterPhone() ?? '';
  /**
   * The label is a translation key, built from the same prefix as the template's texts.
   */
  protected readonly earlyReleaseLink = new NavigationLink(`${TEXTS}.early-release-link`, '');
}
