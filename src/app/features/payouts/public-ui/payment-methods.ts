/*
 * Shows one payout: a title, a text above the card, the card with address, account, buttons and
 * alerts, and the fee footnotes below. Clicks on buttons and alert links run through one handler,
 * which starts the action and, if that returns a request, hands it to the shared write. When it
 * succeeds, the host is asked to load the methods again; nothing is changed in place. Texts may be
 * keys or already translated, since the translate pipe by default gives back what it has no
 * translation for.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ApiProvider } from '@core/api/api-provider';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { createWrite } from '@core/page/create-write';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { AddressComponent } from '../components/address-component';
import { BankAccountComponent } from '../components/bank-account-component';
import type { PaymentMethodAction, PaymentMethodsVm } from '../models/payment-methods';

/** How the money will be paid, where to and at what cost, with what the employee can change about it. */
@Component({
  selector: 'app-payment-methods',
  imports: [
    AddressComponent,
    AlertComponent,
    BankAccountComponent,
    Button,
    Heading,
    Link,
    Paragraph,
    TranslatePipe,
  ],
  host: { class: 'block empty:hidden' },
  template: `
    @if (shouldBeDisplayed() && paymentMethods(); as payout) {
      @if (displayTitle()) {
        <app-heading class="[&>*]:mb-1" variant="h3">{{
          'component.payment-methods.title' | translate
        }}</app-heading>
      }
      @if (payout.headerText; as text) {
        <app-paragraph class="mb-3" color="grey">{{ text | translate }}</app-paragraph>
      }
      <div class="tq5-theme-layer-xs grid grid-cols-1 gap-4 p-4">
        @if (payout.innerText; as text) {
          <app-paragraph>{{ text | translate }}</app-paragraph>
        }
        @if (payout.address || payout.bankAccount) {
          <div class="flex flex-col gap-4 md:flex-row md:items-start">
            @if (payout.address; as address) {
              <app-address-component class="min-w-0 flex-1" [address]="address" />
            }
            @if (payout.bankAccount; as account) {
              <app-bank-account-component class="min-w-0 flex-1" [bankAccount]="account" />
            }
            <div class="flex flex-col gap-2.5 empty:hidden">
              @for (action of payout.actions; track action.label) {
                <app-button
                  variant="outline"
                  iconPlace="right"
                  [label]="action.label"
                  [icon]="action.icon"
                  [disabled]="isBusy()"
                  (click)="handleClick(action.onClick)"
                />
              }
            </div>
          </div>
        }
        @for (alert of payout.alerts; track alert.text) {
          <app-alert [type]="alert.type" [text]="alert.text" [additionalContent]="true">
            @if (alert.action; as action) {
              @if (action.text; as text) {
                <app-paragraph class="mt-2" color="darkgrey">{{ text | translate }}</app-paragraph>
              }
              <app-link
                class="mt-2 block"
                variant="p1"
                [icon]="action.icon"
                (click)="handleClick(action.onClick)"
              >
                {{ action.label | translate }}
              </app-link>
            }
          </app-alert>
        }
      </div>
      @for (fee of payout.fees; track $index) {
        <app-paragraph class="mt-2 px-1" variant="p2" color="grey">{{ fee }}</app-paragraph>
      }
    }
  `,
})
export class PaymentMethods {
  /**
   * May be null or absent, for example while the host has nothing to show yet; the component then
   * stays empty.
   */
  readonly paymentMethods = input<PaymentMethodsVm | null>();
  readonly displayTitle = input(true);
  /** An action has changed the payout: the host loads the methods again. */
  readonly loadPaymentMethods = output();

  /**
   * `requireSync` makes the signal a plain boolean from the start, but throws at creation if the
   * stream does not emit on subscription.
   */
  private readonly isPending = toSignal(inject(ApiProvider).isPending(), { requireSync: true });
  private readonly isWriting = inject(QueryProgressIndicator).isWriting;
  /**
   * The request is built by the action, so it is passed through unchanged. The second function
   * runs the reload and gets no use of the response.
   */
  private readonly change = createWrite(
    (request: Observable<unknown>) => request,
    () => this.loadPaymentMethods.emit(),
  );

  /**
   * Covers calls to the API in general, not only this component's own, so the buttons are also
   * disabled while something else is under way.
   */
  protected readonly isBusy = computed(() => this.isPending() || this.isWriting());
  /**
   * A header text or a fee alone is not enough, as it would stand around an empty card. The length
   * is taken because an empty array counts as true: a payout with `alerts: []` and no other
   * content gives only falsy values and stays hidden.
   */
  protected readonly shouldBeDisplayed = computed(() => {
    const { innerText, bankAccount, address, alerts } = this.paymentMethods() ?? {};
    return [innerText, bankAccount, address, alerts?.length].some(Boolean);
  });

  protected handleClick(onClick: PaymentMethodAction['onClick']): void {
    // The buttons are disabled while busy, but the alert links are not, so the check must stand
    // here. It comes before `onClick`, which may already open a dialog or publish events.
    if (this.isBusy()) return;
    const request = onClick();
    // An action that only publishes events, such as the one leading to the bank details, returns
    // undefined. There is then nothing to wait for and no reload.
    if (request) this.change.run(request);
  }
}
