/*
 * Converts distribution API records into what the aggregation screens show: whether aggregation is
 * allowed, where the provider opens, which managers are reachable and which alerts to raise. The
 * service keeps no data between calls, so each result depends on the arguments, the configuration
 * and the texts. Alerts take the longest path: items are filtered, each remaining one gets a label
 * and perhaps an action, and a single synchronisation notice may go in front. Labels come out as
 * markup with escaped values, while action labels are plain text, so the two must not be swapped
 * in a template.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { escapeHtml } from '@core/helpers/escape-html';
import { AdditionalProductId, AdviceStatus, AggregatorId } from '@core/models/aggregation-values';
import type {
  AccountAlertItem,
  AccountManagerRecord,
  AdditionalProduct,
  AggregatorEntry,
} from '@core/models/distribution';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { AggregatorHelper } from '@widgets/savings/aggregator-helper';
import {
  type AccountAlert,
  type AccountManagerGroup,
  AccountManagerType,
  AggregatedAccountAlertType,
  type AggregationPartner,
} from '../models/aggregation';
import { appOrigin } from './addresses';
import { ALERT_TEXTS, unavailableText } from './alert-texts';

type Maybe<T> = readonly T[] | null | undefined;

const MESSAGES = 'component.aggregator.alert-messages';

/**
 * Looks up the enum value by the type name the API sends; a name missing here gives undefined,
 * which the grouping and sorting below accept.
 */
const MANAGER_TYPES = new Map<string, AccountManagerType>(Object.entries(AccountManagerType));
const MANAGER_TYPE_LABELS = new Map([
  ['EMPLOYEE_SAVING', 'component.aggregator.account-managers-dialog.employee-saving'],
  ['COLLECTIVE_INSURANCE', 'component.aggregator.account-managers-dialog.collective-insurance'],
  ['CUSTODIAN', 'component.aggregator.account-managers-dialog.custodian'],
]);

const ALERT_TYPES = new Map<string, AggregatedAccountAlertType>(Object.entries(AggregatedAccountAlertType));
/**
 * These types never become a warning. The first is still looked for separately, to decide on the
 * common notice.
 */
const WITHOUT_OWN_ALERT = [
  'ONGOING_SYNCHRONISATION',
  'SYNCHRONIZATION_ERROR',
  'ACCOUNT_DELETED',
  'ACCOUNT_WITHOUT_SAVINGS',
];

/** Turns the answers of the distribution API into the state of the aggregator slice. */
@Injectable({ providedIn: 'root' })
export class AggregatorFactory {
  private readonly dates = inject(LocalDateFormatPipe);
  private readonly texts = inject(Texts);

  /**
   * One matching product is enough, and a missing or empty list gives false.
   */
  isAggregationAuthorized(products: Maybe<AdditionalProduct>): boolean {
    return !!products?.some(
      ({ id, status }) =>
        id === AdditionalProductId.AGGREGATION ||
        (id === AdditionalProductId.BRQAGGREGATION && status !== AdviceStatus.ON_HOLD),
    );
  }

  needsBrqEnrollment(aggregators: Maybe<AggregatorEntry>): boolean {
    return AggregatorHelper.hasBrqEnrollmentCard(aggregators);
  }

  needsAggregatorEnrollment(aggregators: Maybe<AggregatorEntry>): boolean {
    return AggregatorHelper.needsEnrollment(aggregators);
  }

  fetchAggregationPartner(aggregators: Maybe<AggregatorEntry>): AggregationPartner {
    const partner = aggregators?.find(({ id }) => id === AggregatorId.BUDGET_INSIGHT);
    // Without the provider there is no url at all, and enrolment is not asked for either.
    if (!partner) return { needsEnrollment: false };
    // Encoded because it becomes the value of a query parameter inside another address.
    const returnAddress = encodeURIComponent(`${appOrigin()}/`);
    return {
      needsEnrollment: !partner.enrolled,
      url: partner.enrolled
        ? AggregatorHelper.buildModificationUrl(partner.modificationUrl, returnAddress)
        : AggregatorHelper.buildEnrollmentUrl(partner.enrollmentUrl, returnAddress),
    };
  }

  /** Groups of an unknown type come last. */
  buildAccountManagersByType(accountManagers: Maybe<AccountManagerRecord>): AccountManagerGroup[] {
    // Records without a company are dropped here, so the label can be read below without a check.
    const managers = (accountManagers ?? []).flatMap(({ type, company }) =>
      company ? { type, company } : [],
    );
    // Known types sort by enum value. The size of the map serves as the rank after them, which
    // holds as long as the values count up from 0 without gaps.
    const rank = ({ type }: AccountManagerGroup): number => type ?? MANAGER_TYPES.size;
    // Groups are formed by the raw type string, not by the enum value, so two different unknown
    // types give two groups, both labelled "other". The sort is stable and leaves these in order
    // of arrival.
    return [...new Set(managers.map(({ type }) => type))]
      .map((type) => ({
        type: MANAGER_TYPES.get(type),
        typeLabel: this.fetchAccountManagerTypeLabel(type),
        accountManagers: managers.filter((one) => one.type === type).map(({ company }) => company.label),
      }))
      .sort((a, b) => rank(a) - rank(b));
  }

  fetchAccountManagerTypeLabel(type: string): string {
    return MANAGER_TYPE_LABELS.get(type) ?? 'component.aggregator.account-managers-dialog.other';
  }

  buildAccountManagersUrls(accountManagers: Maybe<AccountManagerRecord>): Map<string, string | undefined> {
    // Each pair is wrapped in a second array because flatMap removes one level. If a company id
    // occurs twice, the later url wins, and a missing list gives an empty map.
    return new Map(accountManagers?.flatMap(({ company, url }) => (company ? [[company.id, url]] : [])));
  }

  /**
   * Warnings keep the order of the items. However many items report an ongoing synchronisation,
   * they add one notice, placed first.
   */
  buildAccountsAlerts(alertItems: Maybe<AccountAlertItem>): AccountAlert[] {
    const items = alertItems ?? [];
    const warnings = items
      .filter(({ type }) => !WITHOUT_OWN_ALERT.includes(type))
      .map((item): AccountAlert => ({
        id: item.id,
        type: ALERT_TYPES.get(item.type),
        lastUpdate: item.lastUpdate,
        level: 'warning',
        label: this.fetchAlertLabel(item),
        action: this.fetchAlertAction(item),
      }));
    const isSynchronising = items.some(({ type }) => type === 'ONGOING_SYNCHRONISATION');
    return isSynchronising ? [this.buildSynchronisationNotice(), ...warnings] : warnings;
  }

  /** Markup. */
  fetchAlertLabel({ type, accountManagerCompany, lastUpdate: time }: AccountAlertItem): string {
    // The formatted date has two uses: it is a value for the text, and for a type without its own
    // text its presence chooses between the dated and the undated message.
    const lastUpdate = this.dates.transform(time);
    return this.texts.get(
      ALERT_TEXTS.get(type)?.label ?? unavailableText(lastUpdate),
      escapeHtml({ accountManagerLabel: accountManagerCompany?.label, lastUpdate }),
    );
  }

  /** Its label is plain text. */
  fetchAlertAction({ type, accountManagerCompany, url = '' }: AccountAlertItem): AccountAlert['action'] {
    // Only types listed with a link text get an action. Such an action exists even when the item
    // has no url, so whoever shows it has to check the address first.
    const link = ALERT_TEXTS.get(type)?.link;
    if (!link) return undefined;
    // Brings the employee back to the aggregator page, unlike the provider address above, which
    // returns to the root of the app.
    const returnAddress = encodeURIComponent(appOrigin() + AppEnvironment.config.links.aggregator);
    return {
      label: this.texts.get(link, { accountManagerLabel: accountManagerCompany?.label ?? '' }),
      url: type === 'ACTION_REQUIRED' ? url : AggregatorHelper.buildModificationUrl(url, returnAddress),
    };
  }

  /**
   * Stands for all running synchronisations together, so it names no manager or date. Its level is
   * what makes the alerts component offer a refresh button instead of a link.
   */
  private buildSynchronisationNotice(): AccountAlert {
    return {
      id: '',
      type: AggregatedAccountAlertType.ONGOING_SYNCHRONISATION,
      level: 'success',
      label: this.texts.get(`${MESSAGES}.ongoing-synchronisation.label`),
      action: {
        label: this.texts.get('component.common.actualise'),
        url: AppEnvironment.config.links.aggregator,
      },
    };
  }
}
