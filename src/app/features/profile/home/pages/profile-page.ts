/*
 * Shows the employee's name and employers, the cards of the profile sections and an alert when a
 * card has a warning. Each visit resets the profile state, then follows the user record and its
 * warnings; every change of these makes `ProfileFacade` build the cards again, and the page reads
 * them back from the store as a signal. Taps on cards and on the charter link both end in `open`,
 * which moves the page stack forward.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute, type ProfileSection } from '@core/navigation/routes/profile-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { CapitalizeNamePipe } from '@design-system/formatters/capitalize-name-pipe';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { uniq } from 'es-toolkit';
import { combineLatest, switchMap, tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { ManageProfileCardComponent } from '../components/manage-profile-card-component';

@Component({
  selector: 'app-profile-page',
  imports: [
    Alerts,
    CapitalizeNamePipe,
    Heading,
    Link,
    ManageProfileCardComponent,
    PageLayout,
    Paragraph,
    TranslatePipe,
  ],
  template: `
    <app-page-layout>
      <app-heading class="[&>*]:mt-2 [&>*]:mb-1" variant="h2">
        {{ user?.firstName ?? '' | capitalizeName }} {{ user?.lastName ?? '' | capitalizeName }}
      </app-heading>
      @for (employer of employers; track employer) {
        <app-paragraph color="grey">{{ employer }}</app-paragraph>
      }
      <!-- Two columns, or one where large texts need the room. -->
      <div class="mt-5 grid grid-cols-[repeat(auto-fill,minmax(min(max(8rem,40%),100%),1fr))] gap-3">
        @for (card of cards(); track card.link) {
          <app-manage-profile-card-component [card]="card" (navigateTo)="open($event)" />
        }
      </div>
      @if (hasWarning()) {
        <app-alerts class="mt-4" [alerts]="missingInformation" />
      }
      <app-link class="mt-6 block" icon="visibility" (click)="open('CHARTER')">{{
        'page.profile.home.information-usage' | translate
      }}</app-link>
    </app-page-layout>
  `,
})
export class ProfilePage {
  private readonly facade = inject(ProfileFacade);
  private readonly pages = inject(PageStack);

  private readonly userProvider = inject(UserProvider);

  /**
   * Taken once when the page is built, and possibly undefined. A record that replaces it later
   * rebuilds the cards, but not the name or the employers.
   */
  protected readonly user = this.userProvider.getUserData();
  /**
   * The same name for company and organisation is shown once, and a missing one is dropped: `['A',
   * 'A']` and `['A', undefined]` both give `['A']`. The template tracks employers by their text,
   * so it relies on there being no duplicates.
   */
  protected readonly employers = uniq([this.user?.companyLabel, this.user?.organizationLabel]).filter(
    Boolean,
  );
  /**
   * `combineLatest` waits until both the record and the warnings have emitted, and then runs at
   * each change of either. The `tap` stores the cards before `switchMap` subscribes to them, so
   * the new subscription starts with the new list. Until then the signal is undefined, which the
   * template shows as an empty grid.
   */
  protected readonly cards = toSignal(
    // Also on coming back: a change may have lifted a warning, and no return route may outlive its flow.
    onEachVisit(() => {
      // Has to come before the cards are built, as it sets them back to null along with the rest
      // of the state.
      this.facade.init();
      // The record and its warnings may still be loading after that change.
      return combineLatest([this.userProvider.userData$, this.userProvider.profileWarnings$]).pipe(
        tap(() => this.facade.loadManageProfileCards()),
        switchMap(() => this.facade.cards$),
      );
    }),
  );
  /**
   * Undefined while there are no cards, which the template treats as false, so the alert does not
   * appear before the cards do.
   */
  protected readonly hasWarning = computed(() => this.cards()?.some((card) => card.hasWarning));
  protected readonly missingInformation = AlertFactory.warning(['page.profile.home.missing-information']);

  constructor() {
    // Needed only for this call, so the facade is not kept in a field. The messages end up in
    // `ContributionStore`.
    inject(ProfileMessageFacade).initMessages();
  }

  /**
   * Accepts the link of a card as well as the fixed `'CHARTER'` from the template;
   * `ProfileRoute.parse` turns either into the route to open.
   */
  protected open(section: ProfileSection): void {
    void this.pages.forward(ProfileRoute.parse(section));
  }
}
