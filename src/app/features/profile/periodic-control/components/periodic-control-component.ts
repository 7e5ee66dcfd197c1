/*
 * Builds the list of cards once, in the constructor, from what the user is authorized to see, and
 * shows them read-only. Contact and address cards are ready at once from the user data. The bank
 * card depends on `EmployeeDetailsFacade`, which may deliver later, so it is added by a
 * subscription whenever the details arrive. If loading completes with no details held, a retry
 * alert takes the place of that card, and a retry feeds the same subscription.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { AddressFactory, EmployeeDetailsFacade } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { take } from 'rxjs';
import { PeriodicControlCardKind } from '../../models/contact';
import { PeriodicControlCardFactory } from '../builders/periodic-control-card-factory';
import type { PeriodicControlCard } from '../models/periodic-control-card';

/** What the keeper holds of the employee and they may change, read-only. */
@Component({
  selector: 'app-periodic-control-component',
  imports: [AlertComponent, Card, Heading, Paragraph, RetryAlert, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-paragraph>{{ 'component.profile.periodic-control.explanation' | translate }}</app-paragraph>
    <div class="mt-4 grid grid-cols-1 gap-3" data-testid="card-container">
      @for (card of cards(); track card) {
        <app-card data-testid="card">
          <div class="px-2 pt-2">
            <app-heading class="[&>*]:m-0 [&>*]:text-lg" variant="h2">{{
              card.title | translate
            }}</app-heading>
            @if (card.warningMessage; as warning) {
              <app-alert class="my-2" type="warning" [text]="warning" />
            }
            <div class="divide-y divide-(--app-line)">
              @for (section of card.sections; track section) {
                <div class="py-2 empty:hidden">
                  @if (section.title; as title) {
                    <app-paragraph class="soft" variant="p2">{{ title | translate }}</app-paragraph>
                  }
                  @for (line of section.lines; track $index) {
                    <p class="font-semibold">{{ line }}</p>
                  }
                </div>
              }
            </div>
          </div>
        </app-card>
      }
      @if (hasFailed()) {
        <app-retry-alert title="page.profile.home.bank-details" (retry)="loadBankDetails()" />
      }
    </div>
  `,
})
export class PeriodicControlComponent {
  private readonly factory = inject(PeriodicControlCardFactory);
  private readonly destroyRef = inject(DestroyRef);
  private readonly details = inject(EmployeeDetailsFacade);

  /**
   * Cards appear in the order in which they were added, so the order of the calls in the
   * constructor is the order on the screen.
   */
  protected readonly cards = signal<readonly PeriodicControlCard[]>([]);
  /** Who confirms the data has to know that the bank details are not among them. */
  protected readonly hasFailed = signal(false);

  /**
   * The bank card is asked for first: details that are emitted during the subscription put it
   * ahead of the others. Each card has its own authorization, except that the two e-mails share
   * one. The address card also needs an address, as the user data may have none.
   */
  constructor() {
    const user = inject(UserProvider);
    const address = inject(AddressFactory).buildAddressVM(user.getUserData()?.address);
    if (user.isAuthorized(FeatureCode.EP_OP_RIB)) this.addBankCard();
    if (user.isAuthorized(FeatureCode.EP_OP_MOBILE)) {
      this.add(this.factory.buildCard(PeriodicControlCardKind.PERSONAL_MOBILE_PHONE));
    }
    if (user.isAuthorized(FeatureCode.EP_OP_ADRMAIL)) {
      this.add(this.factory.buildCard(PeriodicControlCardKind.PERSONAL_EMAIL));
      this.add(this.factory.buildCard(PeriodicControlCardKind.RESCUE_EMAIL));
    }
    if (user.isAuthorized(FeatureCode.EP_OP_ADR) && address) this.add(this.factory.buildAddressCard(address));
  }

  /** Comes first when the details are already held, else last, where it moves nothing that is being read. */
  private addBankCard(): void {
    // Subscribes before the load starts, so that details delivered by it are not missed. `take(1)`
    // keeps a later emission from adding a second bank card. `takeUntilDestroyed()` has no
    // argument here and so needs an injection context, which is there because the constructor
    // makes the call.
    this.details.bankDetails$
      .pipe(take(1), takeUntilDestroyed())
      .subscribe((details) => this.add(this.factory.buildBankDetailsCard(details)));
    this.loadBankDetails();
  }

  /**
   * Serves both the first load and the retry button. A tap runs outside an injection context,
   * hence the explicit `destroyRef`.
   */
  protected loadBankDetails(): void {
    // Takes the alert away while the new attempt runs.
    this.hasFailed.set(false);
    // Success is judged on completion by whether the facade holds details, not by what the stream
    // emitted. The card itself comes from the subscription in `addBankCard`, so nothing is added
    // here.
    this.details
      .loadBankDetails()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({ complete: () => this.hasFailed.set(!this.details.getBankDetails()) });
  }

  /**
   * Makes a new array, because a signal given the same reference would not notify. The card
   * objects stay the same, so the template, which tracks them by identity, keeps what it has
   * already drawn.
   */
  private add(card: PeriodicControlCard): void {
    this.cards.update((cards) => [...cards, card]);
  }
}
