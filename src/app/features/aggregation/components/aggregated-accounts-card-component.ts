/*
 * Presents one linked account with its value, its current alert if there is one, and a button to
 * remove it. The account comes in as an input, and its id selects the matching alert from the
 * facade. Removal goes through a confirmation dialog, and only a confirmed answer reaches the
 * facade.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap } from 'rxjs';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { AggregatorFacade } from '../data/aggregator-facade';
import type { ExternalAccount } from '../models/aggregation';
import { AccountAlertLink } from './account-alert-link';
import { AggregatedAccountsDeleteAccountDialogComponent } from './aggregated-accounts-delete-account-dialog-component';

/**
 * The alert label is bound as markup through the external links directive, whereas the action
 * label inside the link component is plain text.
 */
@Component({
  selector: 'app-aggregated-accounts-card-component',
  imports: [AccountAlertLink, Button, Card, ContextUnitPipe, DisableAfterClick, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card class="h-full" shadow="line"
      ><div class="card-text">
        <div class="flex items-start justify-between gap-2">
          <div class="min-w-0">
            <p class="font-bold">{{ account().accountManagerCompanyLabel }}</p>
            <p class="soft">
              ({{ account().companyLabel }} -
              <span class="amount">{{ account().totalValue | contextUnit }}</span>)
            </p>
          </div>
          <app-button
            class="-mr-3 flex-none"
            variant="ghost"
            icon="delete"
            [appDisableAfterClick]="false"
            [ariaLabel]="'component.aggregator.account-manager-list.delete' | translate: { name: name() }"
            (click)="askToDelete()"
          />
        </div>
        @if (alert(); as alert) {
          <div class="mt-3 rounded-md bg-warning-200 p-3 text-sm text-warning-700">
            <p [appExternalLinks]="alert.label"></p>
            <app-account-alert-link [alert]="alert" />
          </div>
        }</div
    ></app-card>
  `,
})
export class AggregatedAccountsCardComponent {
  readonly account = input.required<ExternalAccount>();

  private readonly aggregator = inject(AggregatorFacade);
  private readonly dialogs = inject(DialogHelper);

  /**
   * switchMap drops the alert stream of the previous account when the input changes, so a reused
   * card cannot show another account's trouble. The conversion to an observable also delays
   * reading the required input until it has been set.
   */
  protected readonly alert = toSignal(
    toObservable(this.account).pipe(switchMap(({ id }) => this.aggregator.accountAlert$(id))),
  );
  /**
   * Joins the labels that exist: "A" and "B" give "A - B", while a missing company gives just "A"
   * with no dangling dash. It serves both the button's accessible name and the dialog.
   */
  protected readonly name = computed(() =>
    [this.account().accountManagerCompanyLabel, this.account().companyLabel].filter(Boolean).join(' - '),
  );

  protected askToDelete(): void {
    // Read once, so the account named in the dialog is also the one deleted, even if the input
    // changes while the dialog is open.
    const account = this.account();
    // Cancel answers false and submit true. The Boolean filter lets only true through, so
    // cancelling, or a dialog that ends without a result, deletes nothing. The dialog receives an
    // empty string for a missing manager label, because its input requires a string.
    this.dialogs
      .showUnClosableDialog<boolean>({
        component: AggregatedAccountsDeleteAccountDialogComponent,
        title: 'component.aggregator.account-manager-list.delete-dialog.title',
        datas: {
          products: account.products,
          company: account.accountManagerCompanyLabel ?? '',
          name: this.name(),
        },
        actions: [
          {
            name: 'component.aggregator.account-manager-list.delete-dialog.buttons.cancel',
            actionResult: false,
          },
          {
            name: 'component.aggregator.account-manager-list.delete-dialog.buttons.submit',
            actionResult: true,
            raised: true,
          },
        ],
      })
      .pipe(filter(Boolean))
      .subscribe(() => this.aggregator.deleteAggregatedAccount(account));
  }
}
