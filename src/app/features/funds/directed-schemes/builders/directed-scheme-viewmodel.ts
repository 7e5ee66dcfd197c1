/*
 * Turns the scheme records of a plan into the options that the update screens show, and later into
 * the requests that an update sends. Records are split by managing company into insurer and
 * standard ones, then gathered by product into a map of entries, each built with the scheme that
 * is current for that product. A choice or a new date gives back a changed copy of an entry, and
 * the request is read from such a copy, so dates must be applied to the entry before the request
 * is built. The service keeps no state between calls.
 */
import { inject, Injectable } from '@angular/core';
import { uniqBy } from 'es-toolkit';
import { DirectedSchemeTraceContext } from '@core/analytics/catalogue/directed-scheme-traces';
import { AppEnvironment } from '@core/config/app-environment';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { DirectedSchemeManagementType, DirectedSchemeSubtype } from '@core/models/payment-values';
import type { Alert, AlertMessage } from '@design-system/alerts/alert';
import { PartnerDocumentType } from '@design-system/links/document-item';
import { NavigationLink } from '@design-system/links/navigation-link';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { FundTexts } from '../../builders/fund-texts';
import {
  addressedSchemeId,
  DirectedSchemeRecord,
  DirectedSchemeUpdateRequestInfo,
  DirectedSchemeVm,
  InsuranceRelatedDirectedSchemeVm,
  ManagementOption,
  ProductDirectedSchemesVm,
  ProductInsuranceRelatedDirectedSchemesVm,
  RetirementDateChange,
  SchemeProductVm,
  UpdateConditionVm,
} from '../models/directed-scheme';
import {
  buildBreakdownBoard,
  buildBreakdownSupports,
  buildDirectedSchemeDistribution,
  updateBreakdownBoard,
} from './breakdown-board';

type Records = readonly DirectedSchemeRecord[];
/**
 * As the current scheme, undefined means that no record is subscribed, not even by default. The
 * free management option is then the one marked as subscribed.
 */
type MaybeRecord = DirectedSchemeRecord | undefined;

const TEXTS = 'component.directed-scheme-update';
const INSURER_TEXTS = `${TEXTS}.insurance-related-opt-in`;

/** The partner insurers, each with its wording for leaving the default scheme. */
const INSURERS = new Map([
  ['BRV', `${INSURER_TEXTS}.default-management.brevalt`],
  ['BRQ', `${INSURER_TEXTS}.default-management.brq`],
]);

/**
 * A management type left out here gives trace parameters without a context, since the lookup in
 * buildSchemeProductList then returns undefined.
 */
const TRACE_CONTEXTS: Readonly<Partial<Record<DirectedSchemeManagementType, DirectedSchemeTraceContext>>> = {
  HORIZON: DirectedSchemeTraceContext.GENERATIONNEL,
  CLASSIC: DirectedSchemeTraceContext.GENERATIONNEL,
  GUARANTEED: DirectedSchemeTraceContext.GENERATIONNEL,
  PROFILED: DirectedSchemeTraceContext.EXCLUSIVE,
  EXCLUSIVE: DirectedSchemeTraceContext.EXCLUSIVE,
  OPEN: DirectedSchemeTraceContext.OUVERTE,
  SEMI_OPEN: DirectedSchemeTraceContext.SEMI_OUVERT,
};

/** Decides which schemes can be chosen, on which conditions, and what an update sends. */
@Injectable({ providedIn: 'root' })
export class DirectedSchemeViewmodel {
  /**
   * These four only expose the board functions to callers of the class. The methods below call the
   * imported functions directly, so replacing a static member does not change what they do.
   */
  static readonly buildBreakdownSupports = buildBreakdownSupports;
  static readonly buildDirectedSchemeDistribution = buildDirectedSchemeDistribution;
  static readonly buildBreakdownBoard = buildBreakdownBoard;
  static readonly updateBreakdownBoard = updateBreakdownBoard;

  private readonly texts = inject(FundTexts);

  /**
   * Goes by the upper-cased code of the managing company, so 'brv' counts like 'BRV'. The two
   * methods that build entries by product filter on it in opposite ways, so a record ends up in
   * one map or the other and not in both.
   */
  static isInsurance(record: DirectedSchemeRecord): boolean {
    return INSURERS.has(managerOf(record));
  }

  /**
   * Matters only for a product without free management. Where free management is offered,
   * buildDirectedSchemeList lets every scheme be chosen without asking this.
   */
  static directedSchemeIsSelectable(record: DirectedSchemeRecord): boolean {
    return isOfKind(record, 'GRID', 'EXCLUSIVE') || isOfKind(record, 'GRID', 'SEMI_OPEN');
  }

  /**
   * An explicit subscription wins over a default one, whatever the order: with A subscribed by
   * default and B subscribed, the result is B. The default counts only when no record is
   * subscribed.
   */
  static findSubscribedDirectedScheme(records: Records): MaybeRecord {
    return (
      records.find((record) => record.subscribed) ?? records.find((record) => record.defaultSubscription)
    );
  }

  static buildDirectedSchemeList(
    records: Records,
    current: MaybeRecord,
    allSelectable: boolean,
  ): DirectedSchemeVm[] {
    return records.map((record) => {
      const scheme = schemeOption(record, current);
      const isSelectable = allSelectable || this.directedSchemeIsSelectable(record);
      // A missing amount has already become 0 in schemeOption, so it gets the plain wording, like
      // an empty saving. The condition itself is attached only to a scheme that can be chosen.
      const optIn = scheme.amount > 0 ? `${TEXTS}.opt-in-current-saving` : `${TEXTS}.opt-in`;
      return {
        ...scheme,
        retirementDate: record.retirement?.date || undefined,
        isSelectable,
        breakdownBoard: buildBreakdownBoard(record),
        updateConditions: isSelectable ? [condition(optIn)] : [],
      };
    });
  }

  /**
   * Code 'ABC' with contract '12' gives 'ABC-12', and without a contract just 'ABC'. Records and
   * products must both get their key here, or mapByProduct would no longer match them.
   */
  getKeyDirectedSchemeByProduct(code = '', partnerContractId?: string | null): string {
    return partnerContractId ? `${code}-${partnerContractId}` : code;
  }

  /** A product takes its flags from its first record. */
  buildSchemeProductList(records: Records): SchemeProductVm[] {
    // The order of the records matters, as uniqBy keeps the first one for each key. The same code
    // under two partner contracts gives two products.
    return uniqBy(records, (record) => this.productKeyOf(record)).map((record) => {
      const {
        displayableCode: code = '',
        displayableLabel,
        family,
        partnerContractId,
      } = record.product ?? {};
      return {
        code,
        fullLabel: ProductLabelHelper.formatProductTitle(undefined, code, displayableLabel),
        family,
        partnerContractId,
        isInsurance: DirectedSchemeViewmodel.isInsurance(record),
        containsGenerationalFundsOrOpenGrids:
          record.subtype === 'GENERATIONAL_FUND' || isOfKind(record, 'GRID', 'OPEN'),
        traceParams: { context: TRACE_CONTEXTS[record.managementType], selectedProduct: code },
      };
    });
  }

  buildDirectedSchemesByProductId(
    products: readonly SchemeProductVm[],
    records: Records,
  ): Map<string, ProductDirectedSchemesVm> {
    // Insurer records are dropped before the grouping, so a product that has no others is missing
    // from this map.
    const standard = records.filter((record) => !DirectedSchemeViewmodel.isInsurance(record));
    return this.mapByProduct(products, standard, (product, own, current) => {
      // Free management has to be worked out first: its presence, passed on as `!!free`, is what
      // makes every scheme of the product selectable.
      const free = this.buildFreeManagementDirectedScheme(own, current);
      const directedSchemes = DirectedSchemeViewmodel.buildDirectedSchemeList(own, current, !!free);
      // A single scheme without a date makes haveRetirementDate false. `own` holds at least one
      // record here, so `every` cannot come out true for lack of schemes.
      return {
        directedSchemes,
        haveRetirementDate: directedSchemes.every((scheme) => scheme.retirementDate),
        freeManagementDirectedScheme: free,
        containsGenerationalFundsOrOpenGrids: product.containsGenerationalFundsOrOpenGrids,
        traceParams: product.traceParams,
      };
    });
  }

  buildFreeManagementDirectedScheme(records: Records, current: MaybeRecord): DirectedSchemeVm | undefined {
    // One record that allows it is enough to offer free management for the whole product.
    if (!records.some((record) => record.freeManagementAllowed)) return undefined;
    return {
      ...this.freeOption(current),
      isSelectable: true,
      updateConditions: [condition(`${TEXTS}.opt-in`)],
    };
  }

  buildInsuranceRelatedDirectedSchemesByProductId(
    products: readonly SchemeProductVm[],
    records: Records,
  ): Map<string, ProductInsuranceRelatedDirectedSchemesVm> {
    const insured = records.filter((record) => DirectedSchemeViewmodel.isInsurance(record));
    return this.mapByProduct(products, insured, (product, own, current) => {
      // The default scheme, the record that allows free management and the current scheme are
      // looked up among all the insurer records of the product, so they may be of a kind that
      // neither list below shows.
      const defaultScheme = own.find((record) => record.defaultScheme);
      // The first record that allows free management lends it its terms: the manager's code, the
      // reallocation flag and the conditions.
      const allowingFree = own.find((record) => record.freeManagementAllowed);
      const schemesOf = (subtype: DirectedSchemeSubtype, type: DirectedSchemeManagementType) =>
        this.buildInsuranceRelatedDirectedSchemes(
          own.filter((record) => isOfKind(record, subtype, type)),
          current,
          defaultScheme,
        );
      return {
        schemeProduct: product,
        freeManagementDirectedScheme: this.buildFreeManagementInsuranceRelatedDirectedScheme(
          allowingFree,
          current,
          defaultScheme,
        ),
        profiledDirectedScheme: schemesOf('THIRD_PARTY', 'PROFILED'),
        exclusiveDirectedScheme: schemesOf('GRID', 'EXCLUSIVE'),
        traceParams: product.traceParams,
      };
    });
  }

  buildInsuranceRelatedDirectedSchemes(
    records: Records,
    current: MaybeRecord,
    defaultScheme: MaybeRecord,
  ): InsuranceRelatedDirectedSchemeVm[] {
    return records.map((record) => {
      const url = record.breakdownBoard?.url;
      return {
        ...schemeOption(record, current),
        ...this.insurerTerms(record, defaultScheme, false),
        document: url
          ? {
              urlDocument: EnvironmentHelper.getStaticFileUrl(url),
              urlTarget: '_blank',
              typeDoc: PartnerDocumentType.DIRECTED_SCHEME_DOCUMENT,
            }
          : undefined,
      };
    });
  }

  buildFreeManagementInsuranceRelatedDirectedScheme(
    record: MaybeRecord,
    current: MaybeRecord,
    defaultScheme: MaybeRecord,
  ): InsuranceRelatedDirectedSchemeVm | undefined {
    // Without a record that allows it there is no free option, and undefined goes into the entry.
    return record && { ...this.freeOption(current), ...this.insurerTerms(record, defaultScheme, true) };
  }

  /**
   * Gives two or three conditions, in the order shown: the investment, the reallocation, then
   * leaving the default scheme. Free management on a record with both automaticReallocation and
   * freeManagementAllowed gets 'automatic-reallocation-free' as its second. Without
   * automaticReallocation the second is 'non-automatic-reallocation', whatever the other flags
   * say.
   */
  buildInsuranceRelatedDirectedSchemeUpdateConditions(
    record: DirectedSchemeRecord,
    defaultScheme: MaybeRecord,
    isFreeManagement: boolean,
  ): UpdateConditionVm[] {
    const automatic =
      isFreeManagement && record.freeManagementAllowed
        ? 'automatic-reallocation-free'
        : 'automatic-reallocation';
    const reallocation = record.automaticReallocation ? automatic : 'non-automatic-reallocation';
    // The labels are resolved here, unlike the translation keys that standard schemes carry,
    // because the last one has to quote the label of the default scheme.
    const labels = [
      this.texts.get(`${INSURER_TEXTS}.investment`),
      this.texts.get(`${INSURER_TEXTS}.${reallocation}`),
    ];
    const leavingDefault = INSURERS.get(managerOf(record));
    // Added only when the product has a default scheme and this record is another one. The
    // comparison is with the record on offer, not with the scheme subscribed today.
    if (leavingDefault && defaultScheme && defaultScheme.id !== record.id) {
      labels.push(this.texts.get(leavingDefault, { defaultDirectedSchemeLabel: defaultScheme.label }));
    }
    // `map` also passes an index, which `condition` ignores. A second parameter added there would
    // receive it.
    return labels.map(condition);
  }

  /**
   * Changes only the `subscribed` flags, in a copy. subscribedDirectedSchemeId goes on naming the
   * scheme that was current when the entry was built, so the starting point stays known after a
   * choice.
   */
  updateDirectedSchemesSubscribedStatus(
    chosen: DirectedSchemeVm,
    entry: ProductDirectedSchemesVm,
  ): ProductDirectedSchemesVm {
    const free = entry.freeManagementDirectedScheme;
    return {
      ...entry,
      directedSchemes: entry.directedSchemes.map((scheme) => markIfChosen(scheme, chosen)),
      freeManagementDirectedScheme: free && markIfChosen(free, chosen),
    };
  }

  updateInsuranceRelatedDirectedSchemesSubscribedStatus(
    chosen: InsuranceRelatedDirectedSchemeVm,
    entry: ProductInsuranceRelatedDirectedSchemesVm,
  ): ProductInsuranceRelatedDirectedSchemesVm {
    const free = entry.freeManagementDirectedScheme;
    // Both lists and free management form a single choice, so all three are marked again together.
    // Otherwise an option in another group would stay subscribed.
    return {
      ...entry,
      exclusiveDirectedScheme: entry.exclusiveDirectedScheme.map((scheme) => markIfChosen(scheme, chosen)),
      profiledDirectedScheme: entry.profiledDirectedScheme.map((scheme) => markIfChosen(scheme, chosen)),
      freeManagementDirectedScheme: free && markIfChosen(free, chosen),
    };
  }

  updateDirectedSchemesRetirementDate(
    { newRetirementDate: retirementDate, specificDirectedSchemeIdToUpdate: onlyId }: RetirementDateChange,
    entry: ProductDirectedSchemesVm,
  ): ProductDirectedSchemesVm {
    // Without an id every scheme takes the date. With id '2', schemes '1' and '3' are returned
    // untouched and keep their own isRedated flag, which later decides whether their date is sent.
    const directedSchemes = entry.directedSchemes.map((scheme) =>
      onlyId && onlyId !== scheme.id
        ? scheme
        : {
            ...scheme,
            retirementDate,
            isRedated: true,
            breakdownBoard: updateBreakdownBoard(scheme.breakdownBoard, retirementDate),
          },
    );
    return { ...entry, directedSchemes, haveRetirementDate: true };
  }

  /**
   * The choice, and every date set on the screen. Without a choice the current allocation goes with its date.
   * `retirement` is always sent, empty where there is no date or no scheme to apply it.
   */
  buildDirectedSchemeUpdateRequestInfo(
    entry: ProductDirectedSchemesVm,
    chosen?: DirectedSchemeVm,
  ): DirectedSchemeUpdateRequestInfo[] {
    const option = chosen ?? entry.directedSchemes.find(({ subscribed }) => subscribed);
    // Free management has no id of its own, so its choice has to travel under the id that
    // addressedSchemeId gives.
    const addressedId = option && addressedSchemeId(option);
    // With scheme 1 redated and scheme 3 chosen, two requests go out: 1 with its new date only, 3
    // with `subscribed: true` and the date it already has. Without a choice only redated schemes
    // pass.
    return entry.directedSchemes
      .filter(({ id, isRedated }) => isRedated || (chosen && id === addressedId))
      .map(({ id = '', retirementDate: date, isRedated }) => {
        const isAddressed = id === addressedId;
        // Choosing free management does not send back the old date of the scheme that carries the
        // choice. A date that was set on the screen is still sent.
        const hasDate = date && (isRedated || !(isAddressed && option?.isFreeManagement));
        // `subscribed` is left out, not set to false, for a scheme that the choice does not
        // concern. False is sent only when the option is free management.
        return {
          directedSchemeId: id,
          directedSchemeUpdateRequest: {
            ...(isAddressed && option?.isSelectable && { subscribed: !option.isFreeManagement }),
            retirement: hasDate ? { date } : {},
          },
        };
      });
  }

  /**
   * The details are spread last, so a text given by the caller replaces the blank one. The type
   * keeps them from replacing the title.
   */
  buildUpdateSuccessAlert(details?: Omit<AlertMessage, 'title'>): Alert {
    return {
      alertType: 'VALID',
      icon: 'check',
      alertMessages: [{ title: `${TEXTS}.success-message`, text: '', ...details }],
    };
  }

  buildOptInErrorAlert(): Alert {
    return {
      alertType: 'ERROR',
      icon: 'report_problem',
      alertMessages: [{ title: `${TEXTS}.opt-in-error`, text: '' }],
    };
  }

  buildInsuranceRelatedDirectedSchemeUpdateSuccessAlert(
    option: InsuranceRelatedDirectedSchemeVm | undefined,
    mayTransfer: boolean,
  ): Alert | undefined {
    if (!option) return undefined;
    // All three must hold for the alert to offer the link: free management, automatic reallocation
    // and a keeper who may transfer. Any other option gets the plain message.
    if (!(option.isFreeManagement && option.automaticReallocation && mayTransfer))
      return this.buildUpdateSuccessAlert();
    const link = AppEnvironment.config.links.arbitrationAndTransfer;
    return this.buildUpdateSuccessAlert({
      text: `${TEXTS}.success-message-redirection`,
      navigationLink: new NavigationLink(`${TEXTS}.success-message-redirection-link`, link, true),
    });
  }

  private productKeyOf({ product }: DirectedSchemeRecord): string {
    return this.getKeyDirectedSchemeByProduct(product?.displayableCode, product?.partnerContractId);
  }

  /** A product without records gets no entry. */
  private mapByProduct<Entry>(
    products: readonly SchemeProductVm[],
    records: Records,
    build: (product: SchemeProductVm, own: Records, current: MaybeRecord) => Entry,
  ): Map<string, Entry> {
    const entries = new Map<string, Entry>();
    for (const product of products) {
      const key = this.getKeyDirectedSchemeByProduct(product.code, product.partnerContractId);
      // The current scheme is then sought among these records only, so a subscription to another
      // product, or to a record filtered out by the caller, does not count.
      const own = records.filter((record) => this.productKeyOf(record) === key);
      if (own.length)
        entries.set(key, build(product, own, DirectedSchemeViewmodel.findSubscribedDirectedScheme(own)));
    }
    return entries;
  }

  /**
   * Carries no id, which is how markIfChosen tells it from a scheme. It is subscribed when there
   * is no current scheme; otherwise it holds the id of the scheme being left.
   */
  private freeOption(current: MaybeRecord) {
    return {
      label: this.texts.get(`${TEXTS}.free-management-label`),
      isFreeManagement: true,
      subscribed: !current,
      subscribedDirectedSchemeId: current?.id,
    };
  }

  /**
   * A missing automaticReallocation is shown as false, in line with the conditions, which then use
   * the non-automatic wording.
   */
  private insurerTerms(record: DirectedSchemeRecord, defaultScheme: MaybeRecord, isFreeManagement: boolean) {
    return {
      accountManagerCompanyCode: managerOf(record),
      automaticReallocation: record.automaticReallocation ?? false,
      updateConditions: this.buildInsuranceRelatedDirectedSchemeUpdateConditions(
        record,
        defaultScheme,
        isFreeManagement,
      ),
    };
  }
}

/**
 * These helpers are constants defined after the class. That works because they are called only
 * when a method runs; a static field calling one while the class is being defined would throw.
 */
const managerOf = (record: DirectedSchemeRecord): string =>
  record.accountManagerCompany?.code?.toUpperCase() ?? '';

const isOfKind = (
  record: DirectedSchemeRecord,
  subtype: DirectedSchemeSubtype,
  type: DirectedSchemeManagementType,
): boolean => record.subtype === subtype && record.managementType === type;

const condition = (label: string): UpdateConditionVm => ({ label, checked: false });

const schemeOption = ({ id, label, amount }: DirectedSchemeRecord, current: MaybeRecord) => ({
  id,
  label,
  amount: amount?.value ?? 0,
  isFreeManagement: false,
  subscribed: id === current?.id,
  subscribedDirectedSchemeId: current?.id,
});

/** Free management matches by its absent id. */
const markIfChosen = <O extends ManagementOption>(option: O, chosen: ManagementOption): O => ({
  ...option,
  subscribed: option.id === chosen.id,
});
