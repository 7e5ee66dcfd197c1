/*
 * Turns aggregated accounts from the API into flat records, and words the message that confirms an
 * added or deleted account. Neither method changes what it is given; both return new objects, and
 * the only outside help is the lookup of translated texts.
 */
import { inject, Injectable } from '@angular/core';
import type { AggregatedAccountCode } from '@core/models/aggregation-values';
import type { AggregatedAccount } from '@core/models/distribution';
import type { Alert } from '@design-system/alerts/alert';
import { Texts } from '@design-system/formatters/texts';
import type { ExternalAccount } from '../models/aggregation';

@Injectable({ providedIn: 'root' })
export class AggregatedAccountsFactory {
  private readonly texts = inject(Texts);

  /**
   * A missing list gives an empty one, a missing amount counts as 0 and missing products as none,
   * while missing company labels stay undefined.
   */
  buildAggregatedAccounts(items: readonly AggregatedAccount[] | null | undefined): ExternalAccount[] {
    return (items ?? []).map(({ id, amount, products, accountManagerCompany, company, lastUpdate }) => ({
      id,
      totalValue: amount?.value ?? 0,
      products: (products ?? []).map(({ label }) => label),
      accountManagerCompanyLabel: accountManagerCompany?.label,
      companyLabel: company?.label,
      lastUpdate,
    }));
  }

  /** Confirms, in plain text, that an account was deleted or added: as one more message of `alert`, if given. */
  buildAccountManagementNotificationAlerts(
    type: AggregatedAccountCode | undefined,
    accountManagerLabel: string | undefined,
    companyLabel?: string,
    alert: Alert = { alertType: 'VALID', icon: 'check', alertMessages: [] },
  ): Alert | null {
    // Null even when an `alert` was passed in, so a caller that gathers messages has to hold on to
    // its own.
    if (!type || !accountManagerLabel) return null;
    // A type other than `ACCOUNT_DELETED` gets the wording for an addition.
    const key =
      type === 'ACCOUNT_DELETED'
        ? 'component.aggregator.alert-messages.account-manager.account-deleted'
        : 'component.aggregator.alert-messages.account-manager.account-added';
    // Dropping empty parts avoids a dangling dash: `A` and `B` give `A - B`, `A` alone stays `A`.
    const accountId = [accountManagerLabel, companyLabel].filter(Boolean).join(' - ');
    const text = this.texts.get(key, { accountId, accountManagerLabel });
    // The copy leaves `alert` and its list of messages untouched, so the result can be passed in
    // again to add a further message.
    return { ...alert, alertMessages: [...alert.alertMessages, { text }] };
  }
}
