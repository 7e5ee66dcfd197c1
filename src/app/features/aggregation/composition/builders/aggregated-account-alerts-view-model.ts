/*
 * Turns the alerts on outside accounts into two displays: blocks of messages grouped by title, and
 * one dated line per account. Both paths drop excluded types and login problems that cannot be
 * renewed, then build a text and a link for what remains. Along the way, an alert whose type has
 * no known text is published as a trace, so building has a side effect and building twice
 * publishes twice. No state is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { partition } from 'es-toolkit';
import {
  AggregatorTraceBuilder,
  type AggregatorTraceView,
} from '@core/analytics/catalogue/aggregator-traces';
import { EventBus } from '@core/events/event-bus';
import { ObjectUtils } from '@core/helpers/object-utils';
import { StringHelper } from '@core/helpers/string-helper';
import type { AggregatedAccountCode } from '@core/models/aggregation-values';
import type { AccountAlertItem } from '@core/models/distribution';
import type { Alert, AlertMessage } from '@design-system/alerts/alert';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { NavigationLink } from '@design-system/links/navigation-link';
import { AggregatorHelper } from '@widgets/savings/aggregator-helper';
import { AggregatedAccountsFactory } from '../../builders/aggregated-accounts-factory';
import { isWebAddress } from '../../builders/addresses';
import { ALERT_TEXTS, unavailableText } from '../../builders/alert-texts';
import type { AccountInlineAlert } from '../models/account-inline-alert';
import { NavigationUrl } from '../models/navigation-url';

const TEXTS = 'component.aggregator.alert-messages';

/**
 * Types that have a text or a block of their own but no place among the single lines.
 */
const WITHOUT_INLINE_ALERT = ['ONGOING_SYNCHRONISATION', 'ACCOUNT_DELETED', 'SYNCHRONIZATION_ERROR'];
const WITHOUT_MESSAGE = ['SYNCHRONIZATION_ERROR'];

/** What the shorter lists of alerts leave out. */
const MORE_TEXTS = new Map([
  ['ACCOUNT_DELETED', `${TEXTS}.account-deleted.label`],
  ['ACCOUNT_WITHOUT_SAVINGS', `${TEXTS}.account-without-savings.label`],
  ['ONGOING_SYNCHRONISATION', `${TEXTS}.ongoing-synchronisation.label`],
]);

/**
 * Undefined marks a type as unknown, which leads both to the fallback message and to a trace.
 */
const textOf = ({ type }: AccountAlertItem): string | undefined =>
  ALERT_TEXTS.get(type)?.label ?? MORE_TEXTS.get(type);

/**
 * Title and icon for the levels missing from TITLES. Warnings and errors both land here, and this
 * shared title is what merges their blocks.
 */
const OUTDATED = [`${TEXTS}.common.savings-outdated-title`, 'warning'] as const;
/** With their icons. */
const TITLES: Partial<Record<AccountAlertItem['level'], readonly [string, string]>> = {
  VALID: [`${TEXTS}.ongoing-synchronisation.title`, 'check'],
  INFO: [`${TEXTS}.common.accounts-info-title`, 'info'],
};

/** Login details that are no longer valid are worth a word only together with the way to renew them. */
const isWorthTelling = ({ type, url }: AccountAlertItem): boolean =>
  (type !== 'WRONG_PASSWORD' && type !== 'SCA_REQUIRED') || isWebAddress(url);

type Items = readonly AccountAlertItem[] | null | undefined;

/** What the keeper reports of the accounts held elsewhere, as blocks of messages and as one line per account. */
@Injectable({ providedIn: 'root' })
export class AggregatedAccountAlertsViewModel {
  private readonly accounts = inject(AggregatedAccountsFactory);
  private readonly bus = inject(EventBus);
  private readonly dates = inject(LocalDateFormatPipe);
  private readonly texts = inject(Texts);

  buildAggregatedAccountInlineAlerts(
    items: Items,
    view: AggregatorTraceView,
    excludedTypes: readonly string[] = [],
  ): AccountInlineAlert[] {
    // The caller's exclusions add to the fixed ones and cannot bring a type back.
    const excluded = [...excludedTypes, ...WITHOUT_INLINE_ALERT];
    return (items ?? [])
      .filter((item) => !excluded.includes(item.type) && isWorthTelling(item))
      .map((item) => {
        // The one type shown as information; the alert's own level plays no part in a line.
        const isInformation = item.type === 'ACCOUNT_WITHOUT_SAVINGS';
        this.traceUnknownTrouble(item, view);
        return {
          id: item.id,
          text: this.buildDate(item),
          alertType: isInformation ? 'INFO' : 'WARNING',
          icon: isInformation ? 'info' : 'warning',
          navigationLink: this.buildLink(item, view),
        };
      });
  }

  /** Warnings and errors share a title, and so a block. */
  buildAggregatedAccountAlerts(
    items: Items,
    view: AggregatorTraceView,
    excludedTypes: readonly string[] = [],
  ): Alert[] {
    const excluded = [...excludedTypes, ...WITHOUT_MESSAGE];
    const kept = (items ?? []).filter(({ type }) => !excluded.includes(type));
    const blocks = new Map<string | undefined, Alert>();
    // Groups are handled one level at a time, and those that end up with the same title are merged
    // below.
    for (const [level, group] of ObjectUtils.groupBy(kept, (item) => item.level)) {
      const alert = this.buildAccountAlerts(group, level, view);
      // A group can lose its last message, for instance a lone WRONG_PASSWORD without a web
      // address.
      if (!alert) continue;
      const earlier = blocks.get(alert.title);
      // Deleted first, so that the block moves to the end.
      blocks.delete(alert.title);
      // Messages of the later group go before those already collected.
      const messages = [...alert.alertMessages, ...(earlier?.alertMessages ?? [])];
      // Messages with a link come first, and the order within each half is kept. With A and C
      // linked, A, B, C becomes A, C, B.
      const alertMessages = partition(messages, ({ navigationLink }) => !!navigationLink).flat();
      // Type and icon come from the latest group, while the messages come from all groups merged
      // so far.
      blocks.set(alert.title, { ...alert, alertMessages });
    }
    return [...blocks.values()];
  }

  buildAccountAlerts(
    items: Items,
    level: AccountAlertItem['level'],
    view: AggregatorTraceView,
  ): Alert | null {
    const alertMessages = this.buildAccountAlertsMessages(items, view);
    // Null rather than an empty alert, so that no title appears without a message.
    if (!alertMessages.length) return null;
    const [title, icon] = TITLES[level] ?? OUTDATED;
    // Errors are displayed as warnings; the other levels pass unchanged.
    const alertType = level === 'ERROR' ? 'WARNING' : level;
    return { alertType, icon, title, titleBottomSheet: title, alertMessages };
  }

  /**
   * Applies only the check on renewable logins. Excluding types is up to the caller.
   */
  buildAccountAlertsMessages(items: Items, view: AggregatorTraceView): AlertMessage[] {
    return (items ?? []).filter(isWorthTelling).map((item) => {
      this.traceUnknownTrouble(item, view);
      return { text: this.buildMessage(item), navigationLink: this.buildLink(item, view) };
    });
  }

  buildAccountManagementNotificationAlerts(
    type: AggregatedAccountCode | undefined,
    accountManagerLabel: string | undefined,
    companyLabel?: string,
    alert?: Alert,
  ): Alert | null {
    return this.accounts.buildAccountManagementNotificationAlerts(
      type,
      accountManagerLabel,
      companyLabel,
      alert,
    );
  }

  /**
   * A type without a text of its own gets the fallback, which is chosen with the formatted date.
   * The label defaults to an empty string so that the text parameter is never undefined.
   */
  private buildMessage(item: AccountAlertItem): string {
    const lastUpdate = this.dates.transform(item.lastUpdate);
    const accountManagerLabel = item.accountManagerCompany?.label ?? '';
    return this.texts.get(textOf(item) ?? unavailableText(lastUpdate), { accountManagerLabel, lastUpdate });
  }

  private buildDate({ lastUpdate: time }: AccountAlertItem): string {
    const lastUpdate = this.dates.transform(time);
    const lastUpdateHour = this.dates.transform(time, '', 'LTS');
    // An empty formatted date is returned as it is, which avoids a sentence with a hole in it.
    return lastUpdate && this.texts.get(`${TEXTS}.common.inline-label`, { lastUpdate, lastUpdateHour });
  }

  private buildLink(item: AccountAlertItem, view: AggregatorTraceView): NavigationLink | undefined {
    const { type, url, accountManagerCompany } = item;
    const manager = accountManagerCompany?.label;
    // This case and the next lead inside the application, so they are settled before the web
    // address is checked: such alerts may come without one.
    if (type === 'ONGOING_SYNCHRONISATION')
      return new NavigationLink(
        `${TEXTS}.ongoing-synchronisation.link`,
        NavigationUrl.AGGREGATOR_SAVING_DETAIL,
        false,
        '_self',
        'autorenew',
      );
    if (type === 'ACCOUNT_WITHOUT_SAVINGS')
      return new NavigationLink(
        `${TEXTS}.account-without-savings.link`,
        NavigationUrl.AGGREGATOR_ACCOUNT_MANAGER,
        false,
        '_self',
        undefined,
        AggregatorTraceBuilder.createAggregatorAlertDeleteAccountTrace(view, manager),
      );
    // Types with no link text get no link, even when they carry a valid address.
    const key = ALERT_TEXTS.get(type)?.link;
    // Only web addresses become links. A "javascript:" address on ACTION_REQUIRED leaves the
    // message in place without a link.
    if (!key || !isWebAddress(url)) return undefined;
    const label = this.texts.get(key, { accountManagerLabel: manager ?? '' });
    // ACTION_REQUIRED opens the given address untouched. The other types receive the current page
    // as return address, encoded so that its own "&" and "=" are not read as parameters of the
    // outer address.
    const [address, trace] =
      type === 'ACTION_REQUIRED'
        ? [url, AggregatorTraceBuilder.createAggregatorAlertGoToManagerTrace(view, manager)]
        : [
            AggregatorHelper.buildModificationUrl(url, encodeURIComponent(location.href)),
            AggregatorTraceBuilder.createAggregatorAlertUpdateIdTrace(view, manager),
          ];
    return new NavigationLink(label, address, true, '_blank', undefined, trace);
  }

  private traceUnknownTrouble(item: AccountAlertItem, view: AggregatorTraceView): void {
    // Known types need no trace, so only alerts shown with the fallback text go further.
    if (textOf(item)) return;
    const manager = StringHelper.toLowerCaseNormalized(item.accountManagerCompany?.label ?? '');
    const trace = AggregatorTraceBuilder.createAggregatorAlertErrorTrace(view, `${item.type} - ${manager}`);
    this.bus.publish('VIEW', trace);
  }
}
