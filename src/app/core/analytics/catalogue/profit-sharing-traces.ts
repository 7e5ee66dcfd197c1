/*
 * Turns a step of the reply to a participation or incentive payment into an analytics trace. A
 * caller obtains a code, often from a screen name and the mandatory flag, and hands it to the
 * builder with the values to show. The builder picks the mobile or the web table, and the
 * placeholders in the chosen entry are filled from those values. The specialised builder methods
 * all end in createBoCompleteTrace, after working out the code, the page wording or the click
 * label. Data for the route of the choice page is made apart from the builder, straight from the
 * mobile table.
 */
import { ProfitSharingReplyType } from '../../models/profit-sharing-values';
import { ValueOf, valueSet } from '../../models/value-set';
import type { AnalyticsData, Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

/**
 * Two codes have a key that differs from their value, which is why they are merged in after the
 * plain list: the key BO_INIT_ACTION_MANDATORY holds 'BO_INIT_ACTION_RESPONSE_MANDATORY', and its
 * complementary twin follows the same pattern. The keys keep the regular suffixes that boTraceCode
 * relies on, while the tables are indexed by the values. The `as const` keeps those values as
 * literal types; without it they would widen to string and so would BoTraceCode.
 */
export const BoTraceCode = Object.assign(
  valueSet(
    'BO_ACTION_ANWERS_OPERATIONS',
    'BO_INIT_MANDATORY',
    'BO_INIT_COMPLEMENTARY',
    'BO_INIT_ACTION_TYPE_MANDATORY',
    'BO_INIT_ACTION_TYPE_COMPLEMENTARY',
    'BO_INIT_MIXED_ACTION_MANDATORY',
    'BO_INIT_MIXED_ACTION_COMPLEMENTARY',
    'BO_CHOICE_MANDATORY',
    'BO_CHOICE_COMPLEMENTARY',
    'BO_CHOICE_ACTION_MANDATORY',
    'BO_CHOICE_ACTION_COMPLEMENTARY',
    'BO_TAX_MANDATORY',
    'BO_TAX_COMPLEMENTARY',
    'BO_TAX_ACTION_MANDATORY',
    'BO_TAX_ACTION_COMPLEMENTARY',
    'BO_RESPONSE_MIXED_MANDATORY',
    'BO_RESPONSE_MIXED_COMPLEMENTARY',
    'BO_RESPONSE_MIXED_ACTION_MANDATORY',
    'BO_RESPONSE_MIXED_ACTION_COMPLEMENTARY',
    'BO_PLACE_PRODUCT_MANDATORY',
    'BO_PLACE_PRODUCT_COMPLEMENTARY',
    'BO_PLACE_PRODUCT_ACTION_MANDATORY',
    'BO_PLACE_PRODUCT_ACTION_COMPLEMENTARY',
    'BO_DIRECTED_SCHEME_MANDATORY',
    'BO_DIRECTED_SCHEME_COMPLEMENTARY',
    'BO_DIRECTED_SCHEME_ACTION_MANDATORY',
    'BO_DIRECTED_SCHEME_ACTION_COMPLEMENTARY',
    'BO_PLACE_FUND_MANDATORY',
    'BO_PLACE_FUND_COMPLEMENTARY',
    'BO_PLACE_FUND_ACTION_MANDATORY',
    'BO_PLACE_FUND_ACTION_COMPLEMENTARY',
    'BO_PLACE_DONATION_MANDATORY',
    'BO_PLACE_DONATION_COMPLEMENTARY',
    'BO_FUND_ACTION_VIEW_SHEET',
    'BO_FUND_SHEET_ACTION_DURATION_FILTER',
    'BO_FUND_SHEET_ACTION_FILE_DOWNLOAD',
    'BO_FUND_SHEET_ACTION_VIDEO',
    'BO_RECAP_MANDATORY',
    'BO_RECAP_COMPLEMENTARY',
    'BO_RECAP_ACTION_MANDATORY',
    'BO_RECAP_ACTION_COMPLEMENTARY',
    'BO_RECAP_VALIDATE_MANDATORY',
    'BO_RECAP_VALIDATE_COMPLEMENTARY',
    'BO_RECAP_VALIDATE_ACTION_MANDATORY',
    'BO_RECAP_VALIDATE_ACTION_COMPLEMENTARY',
    'BO_WITHDRAWAL_MANDATORY',
    'BO_WITHDRAWAL_COMPLEMENTARY',
    'BO_WITHDRAWAL_ACTION_MANDATORY',
    'BO_WITHDRAWAL_ACTION_COMPLEMENTARY',
    'BO_RESPONSE_LIST',
    'BO_RESPONSE_LIST_ACTION',
    'BO_RECAP_MODIFY',
    'BO_RECAP_MODIFY_ACTION',
    'BO_PLACE_FUND_ACTION_PERF_MANDATORY',
    'BO_PLACE_FUND_ACTION_PERF_COMPLEMENTARY',
    'BO_RESPONSE_RECAP_ACTION',
    'BO_FUND_SHEET_ACTION_DURATION_FILTER_MANDATORY',
    'BO_FUND_SHEET_ACTION_DURATION_FILTER_COMPLEMENTARY',
    'BO_FUND_ACTION_VIEW_SHEET_MANDATORY',
    'BO_FUND_ACTION_VIEW_SHEET_COMPLEMENTARY',
    'BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_MANDATORY',
    'BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_COMPLEMENTARY',
  ),
  {
    BO_INIT_ACTION_MANDATORY: 'BO_INIT_ACTION_RESPONSE_MANDATORY',
    BO_INIT_ACTION_COMPLEMENTARY: 'BO_INIT_ACTION_RESPONSE_COMPLEMENTARY',
  } as const,
);
/**
 * Union of the values, not of the keys, so it contains BO_INIT_ACTION_RESPONSE_MANDATORY but not
 * BO_INIT_ACTION_MANDATORY.
 */
export type BoTraceCode = ValueOf<typeof BoTraceCode>;

/**
 * The single quotes matter: '${allocationType}' is a literal placeholder, filled when a trace is
 * created. With backticks it would be evaluated while the module loads, where no such variable
 * exists. These two placements therefore need an allocationType from the caller, unlike
 * PARTICIPATION and INCENTIVE, which stop one level higher.
 */
const PARTICIPATION_PLACEMENT = at('operations', 'reponse a votre participation', '${allocationType}');
const INCENTIVE_PLACEMENT = at('operations', 'reponse a votre interessement', '${allocationType}');
const PARTICIPATION = at('operations', 'reponse a votre participation');
const INCENTIVE = at('operations', 'reponse a votre interessement');
/**
 * Despite the prefix, the WEB_ placements also serve the mobile table, for the tax simulation, the
 * mandatory and complementary fund sheets, the withdrawal popup and the list and summary of
 * replies. Editing one changes what both fronts report.
 */
const WEB_PARTICIPATION = at('vos operations', 'j epargne', 'Reponse_a_votre_participation');
const WEB_INCENTIVE = at('vos operations', 'j epargne', 'Reponse_a_votre_interessement');
const WEB_BOTH = at('vos operations', 'j epargne', 'participation interessement');

/**
 * Entries for the mobile front, keyed by the values of BoTraceCode. Not every code is present: the
 * BO_INIT_MIXED_ACTION, BO_PLACE_FUND_ACTION_PERF and BO_RECAP_VALIDATE_ACTION pairs and
 * BO_RESPONSE_RECAP_ACTION exist for the web only. The donation clicks share a page name with the
 * fund codes but have their own page call, because that call passes 'operation' to page itself.
 * createBoChoiceData reads its two views from this table whatever the front.
 */
export const BoMobileTraces = traceTable(
  page(at('operations'), 'vos operations', {
    BO_ACTION_ANWERS_OPERATIONS: click('navigation', 'id operation ${clicLabel}'),
  }),
  page(PARTICIPATION, '01_reponse a votre participation', {
    BO_INIT_MANDATORY: view('operation'),
    BO_INIT_ACTION_RESPONSE_MANDATORY: click('navigation', '${clicLabel}'),
    BO_INIT_ACTION_TYPE_MANDATORY: click('action', '${clicLabel}'),
  }),
  page(INCENTIVE, '01_reponse a votre interessement', {
    BO_INIT_COMPLEMENTARY: view('operation'),
    BO_INIT_ACTION_RESPONSE_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_INIT_ACTION_TYPE_COMPLEMENTARY: click('action', '${clicLabel}'),
  }),
  page(PARTICIPATION, '02_choix de repartition', {
    BO_CHOICE_MANDATORY: view('operation'),
    BO_CHOICE_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, 'simulation taux marginal imposition', {
    BO_TAX_MANDATORY: view('operation'),
    BO_TAX_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION, '02.3_repartition percevoir et placer', {
    BO_RESPONSE_MIXED_MANDATORY: view('operation'),
    BO_RESPONSE_MIXED_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '03_saisie', {
    BO_PLACE_PRODUCT_MANDATORY: view('operation'),
    BO_PLACE_PRODUCT_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '03.1_saisie ${allocationType}', {
    BO_PLACE_FUND_MANDATORY: view('operation'),
    BO_PLACE_FUND_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '03.1_saisie ${allocationType}', 'operation', {
    BO_PLACE_DONATION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, 'choix du mode de gestion pilotee', {
    BO_DIRECTED_SCHEME_MANDATORY: view('consultation'),
    BO_DIRECTED_SCHEME_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '03.2_fiche fonds', {
    BO_FUND_ACTION_VIEW_SHEET_MANDATORY: view('operation'),
    BO_FUND_SHEET_ACTION_DURATION_FILTER_MANDATORY: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '04_recapitulatif', {
    BO_RECAP_MANDATORY: view('operation'),
    BO_RECAP_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '05_confirmation', { BO_RECAP_VALIDATE_MANDATORY: view('confirmation') }),
  page(WEB_PARTICIPATION, 'popin abandon de parcours', {
    BO_WITHDRAWAL_MANDATORY: view('operation'),
    BO_WITHDRAWAL_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE, '02_choix de repartition', {
    BO_CHOICE_COMPLEMENTARY: view('operation'),
    BO_CHOICE_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, 'simulation taux marginal imposition', {
    BO_TAX_COMPLEMENTARY: view('operation'),
    BO_TAX_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE, '02.3_repartition percevoir et placer', {
    BO_RESPONSE_MIXED_COMPLEMENTARY: view('operation'),
    BO_RESPONSE_MIXED_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, '03_saisie', {
    BO_PLACE_PRODUCT_COMPLEMENTARY: view('operation'),
    BO_PLACE_PRODUCT_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, '03.1_saisie ${allocationType}', {
    BO_PLACE_FUND_COMPLEMENTARY: view('operation'),
    BO_PLACE_FUND_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, '03.1_saisie ${allocationType}', 'operation', {
    BO_PLACE_DONATION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, 'choix du mode de gestion pilotee', {
    BO_DIRECTED_SCHEME_COMPLEMENTARY: view('consultation'),
    BO_DIRECTED_SCHEME_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '03.2_fiche fonds', {
    BO_FUND_ACTION_VIEW_SHEET_COMPLEMENTARY: view('operation'),
    BO_FUND_SHEET_ACTION_DURATION_FILTER_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, '04_recapitulatif', {
    BO_RECAP_COMPLEMENTARY: view('operation'),
    BO_RECAP_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(INCENTIVE_PLACEMENT, '05_confirmation', { BO_RECAP_VALIDATE_COMPLEMENTARY: view('confirmation') }),
  page(WEB_INCENTIVE, 'popin abandon de parcours', {
    BO_WITHDRAWAL_COMPLEMENTARY: view('operation'),
    BO_WITHDRAWAL_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(PARTICIPATION_PLACEMENT, '03.2_fiche fonds', {
    BO_FUND_ACTION_VIEW_SHEET: view('operation'),
    BO_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_VIDEO: click('navigation', '${clicLabel}'),
  }),
  page(WEB_BOTH, 'liste des reponses accessibles', {
    BO_RESPONSE_LIST: view('operation'),
    BO_RESPONSE_LIST_ACTION: click('navigation', '${clicLabel}'),
  }),
  page(WEB_BOTH, 'recapitulatif reponse en cours', {
    BO_RECAP_MODIFY: view('operation'),
    BO_RECAP_MODIFY_ACTION: click('navigation', '${clicLabel}'),
  }),
);

/**
 * Entries for the web front. A code can be another kind of event than on mobile:
 * BO_RECAP_VALIDATE_MANDATORY is a view there and a click here. Page names differ in detail too,
 * such as '02_choix de repartition' on mobile and '02_ choix de repartition' here, so an entry
 * cannot simply be copied across. The BO_INIT_ACTION_TYPE and BO_TAX_ACTION pairs have no entry
 * here, nor does BO_ACTION_ANWERS_OPERATIONS.
 */
export const BoWebTraces = traceTable(
  page(WEB_PARTICIPATION, '01_Reponse_a_votre_participation', {
    BO_INIT_MANDATORY: view('operation'),
    BO_INIT_ACTION_RESPONSE_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '02.1_ repartition percevoir et placer', {
    BO_INIT_MIXED_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
    BO_RESPONSE_MIXED_MANDATORY: view('operation'),
    BO_RESPONSE_MIXED_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '01_Reponse_a_votre_interessement', {
    BO_INIT_COMPLEMENTARY: view('operation'),
    BO_INIT_ACTION_RESPONSE_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '02.1_ repartition percevoir et placer', {
    BO_INIT_MIXED_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_RESPONSE_MIXED_COMPLEMENTARY: view('operation'),
    BO_RESPONSE_MIXED_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '02_ choix de repartition', {
    BO_CHOICE_MANDATORY: view('operation'),
    BO_CHOICE_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, 'simulation taux marginal imposition', { BO_TAX_MANDATORY: view('operation') }),
  page(WEB_PARTICIPATION, ' 03_ saisie ${allocationType}', {
    BO_PLACE_PRODUCT_MANDATORY: view('operation'),
    BO_PLACE_PRODUCT_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, ' 03_ saisie ${allocationType}', 'operation', {
    BO_PLACE_DONATION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, 'choix du mode de gestion pilotee', {
    BO_DIRECTED_SCHEME_MANDATORY: view('consultation'),
    BO_DIRECTED_SCHEME_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '03.1_ saisie ${allocationType} sur ${product}', {
    BO_PLACE_FUND_MANDATORY: view('operation'),
    BO_PLACE_FUND_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '03.1_ saisie ${allocationType} sur ${product}', 'operation', {
    BO_PLACE_FUND_ACTION_PERF_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, 'fiche de fonds', {
    BO_FUND_ACTION_VIEW_SHEET_MANDATORY: view('operation'),
    BO_FUND_SHEET_ACTION_DURATION_FILTER_MANDATORY: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_MANDATORY: click('navigation', '${clicLabel}'),
    BO_FUND_ACTION_VIEW_SHEET: view('operation'),
  }),
  page(WEB_PARTICIPATION, '04_ recapitulatif de la reponse ${allocationType}', {
    BO_RECAP_MANDATORY: view('operation'),
    BO_RECAP_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
    BO_RECAP_VALIDATE_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, '05_ confirmation de la reponse ${allocationType}', 'confirmation', {
    BO_RECAP_VALIDATE_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_PARTICIPATION, 'popin abandon de parcours', {
    BO_WITHDRAWAL_MANDATORY: view('operation'),
    BO_WITHDRAWAL_ACTION_MANDATORY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '02_ choix de repartition', {
    BO_CHOICE_COMPLEMENTARY: view('operation'),
    BO_CHOICE_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, 'simulation taux marginal imposition', { BO_TAX_COMPLEMENTARY: view('operation') }),
  page(WEB_INCENTIVE, ' 03_ saisie ${allocationType}', {
    BO_PLACE_PRODUCT_COMPLEMENTARY: view('operation'),
    BO_PLACE_PRODUCT_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, ' 03_ saisie ${allocationType}', 'operation', {
    BO_PLACE_DONATION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, 'choix du mode de gestion pilotee', {
    BO_DIRECTED_SCHEME_COMPLEMENTARY: view('consultation'),
    BO_DIRECTED_SCHEME_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '03.1_ saisie ${allocationType} sur ${product}', {
    BO_PLACE_FUND_COMPLEMENTARY: view('operation'),
    BO_PLACE_FUND_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '03.1_ saisie ${allocationType} sur ${product}', 'operation', {
    BO_PLACE_FUND_ACTION_PERF_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, 'fiche de fonds', {
    BO_FUND_ACTION_VIEW_SHEET_COMPLEMENTARY: view('operation'),
    BO_FUND_SHEET_ACTION_DURATION_FILTER_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_FILE_DOWNLOAD_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_FUND_SHEET_ACTION_VIDEO: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '04_ recapitulatif de la reponse ${allocationType}', {
    BO_RECAP_COMPLEMENTARY: view('operation'),
    BO_RECAP_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, '05_ confirmation de la reponse ${allocationType}', 'confirmation', {
    BO_RECAP_VALIDATE_COMPLEMENTARY: click('navigation', '${clicLabel}'),
    BO_RECAP_VALIDATE_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_INCENTIVE, 'popin abandon de parcours', {
    BO_WITHDRAWAL_COMPLEMENTARY: view('operation'),
    BO_WITHDRAWAL_ACTION_COMPLEMENTARY: click('navigation', '${clicLabel}'),
  }),
  page(WEB_BOTH, 'liste des reponses accessibles', {
    BO_RESPONSE_LIST: view('operation'),
    BO_RESPONSE_LIST_ACTION: click('navigation', '${clicLabel}'),
  }),
  page(WEB_BOTH, 'recapitulatif reponse en cours', {
    BO_RECAP_MODIFY: view('operation'),
    BO_RECAP_MODIFY_ACTION: click('navigation', '${clicLabel}'),
    BO_RESPONSE_RECAP_ACTION: click('navigation', '${clicLabel}'),
  }),
);

/**
 * Strips the suffix from the names ending in _MANDATORY and drops the others, so
 * 'BO_CHOICE_MANDATORY' gives 'BO_CHOICE' and 'BO_RESPONSE_LIST' gives never. It is applied to the
 * keys of BoTraceCode, which lets boTraceCode accept 'BO_INIT_ACTION' and return
 * 'BO_INIT_ACTION_RESPONSE_MANDATORY' when the flag is true. Since boTraceCode builds either
 * suffix, a mandatory key needs a complementary twin. When its flag is omitted, it returns the
 * complementary code.
 */
type ScreenOf<Name> = Name extends `${infer Screen}_MANDATORY` ? Screen : never;

/** Most screens have two codes: one for the participation, which is mandatory, and one for the incentive. */
export const boTraceCode = (screen: ScreenOf<keyof typeof BoTraceCode>, isMandatory = false): BoTraceCode =>
  BoTraceCode[`${screen}_${isMandatory ? 'MANDATORY' : 'COMPLEMENTARY'}`];

/** The choice of a reply, for the data of its route: the page also tells whether the employer would add money. */
export const createBoChoiceData = (
  isMandatory: boolean,
  hasEmployerContribution: boolean,
): AnalyticsData => ({
  ...(isMandatory ? BoMobileTraces.BO_CHOICE_MANDATORY : BoMobileTraces.BO_CHOICE_COMPLEMENTARY),
  custom: { abondementRestant: hasEmployerContribution ? 'OUI' : 'NON' },
});

/**
 * Partial, because a reply type may have no wording; looking it up then gives undefined.
 */
type Labels = Readonly<Partial<Record<ProfitSharingReplyType, string>>>;

/**
 * Wording of the click that chooses a reply, used to fill '${clicLabel}' when a caller gives a
 * replyType.
 */
const CLICK_LABEL_BY_TYPE: Labels = {
  RECEIVE_ALL: 'je percois',
  INVEST_ALL: 'je place',
  MIXED: 'je place et je percois',
};
/**
 * Wording of the same replies inside page names and placements, where it fills
 * '${allocationType}'. It is kept apart from the click labels because the form differs: INVEST_ALL
 * is 'je place' on a click and 'Je_place' in a page name.
 */
const PAGE_NAME_BY_TYPE: Labels = {
  RECEIVE_ALL: 'Je_percois',
  INVEST_ALL: 'Je_place',
  MIXED: 'Je_place_et_je_percois',
};

/** How the amount of a donation was entered. */
export const DonationType = { FREE: 0, SOLIDARY_ROUNDED: 1 } as const;
export type DonationType = ValueOf<typeof DonationType>;

/**
 * Values for the placeholders of the table entries. They are all optional because each entry uses
 * only some of them.
 */
export interface BoTraceValues {
  /**
   * Ignored as soon as a replyType is given, even if that type has no label of its own.
   */
  clicLabel?: string;
  /** Its label takes the place of the click's. */
  replyType?: ProfitSharingReplyType;
  /**
   * Expected in the wording of PAGE_NAME_BY_TYPE, not as a raw reply type: the builder passes it
   * on unchanged.
   */
  allocationType?: string;
  /**
   * Appears in the web page names for placing on a fund; no mobile entry has this placeholder.
   */
  product?: string;
}

/** Some views go out without the name of their event. */
export const withoutEventName = (trace: Trace): Trace =>
  trace.analyticsData ? { ...trace, analyticsData: { ...trace.analyticsData, event_name: null } } : trace;

/**
 * Label of the click that validates a placement. The front decides the wording of an ordinary
 * placement, whereas a donation has the same wording on both fronts.
 */
const validationLabel = (isAppMobile: boolean, donationType?: DonationType): string => {
  // The comparison with undefined is needed because DonationType.FREE is 0: a plain truthiness
  // test would report a free donation as an ordinary placement.
  if (donationType === undefined) return isAppMobile ? 'je valide la saisie' : 'valider placement';
  const amount = donationType === DonationType.SOLIDARY_ROUNDED ? 'arrondi solidaire' : 'montant libre';
  // For instance, SOLIDARY_ROUNDED gives 'dons - valider - arrondi solidaire' and FREE gives 'dons
  // - valider - montant libre'.
  return `dons - valider - ${amount}`;
};

/**
 * The methods call each other through `this`, so they must be called on the class; a method passed
 * around as a bare function would lose it and throw.
 */
export class BoTraceBuilder {
  /**
   * Common end point of the other methods. It settles the click label, then lets createTableTrace
   * work from the two tables, the front and the code. With replyType 'INVEST_ALL' and clicLabel
   * 'suite', the label is 'je place', because the reply type wins.
   */
  static createBoCompleteTrace(isAppMobile: boolean, code: BoTraceCode, values: BoTraceValues = {}): Trace {
    // Takes replyType and clicLabel out, so that params holds just allocationType and product;
    // replyType serves to find a label and is not a placeholder value.
    const { replyType, clicLabel, ...params } = values;
    return createTableTrace({ mobile: BoMobileTraces, web: BoWebTraces }, isAppMobile, code, {
      ...params,
      clicLabel: replyType ? CLICK_LABEL_BY_TYPE[replyType] : clicLabel,
    });
  }

  /**
   * For pages named after the reply. The reply type becomes the allocationType only and is not
   * forwarded as replyType, which would replace the caller's clicLabel with the standard wording.
   * With 'MIXED', the web page ' 03_ saisie ${allocationType}' becomes ' 03_ saisie
   * Je_place_et_je_percois'.
   */
  static createBoSimpleTrace(
    isAppMobile: boolean,
    code: BoTraceCode,
    replyType: ProfitSharingReplyType,
    clicLabel?: string,
  ): Trace {
    const allocationType = PAGE_NAME_BY_TYPE[replyType];
    return this.createBoCompleteTrace(isAppMobile, code, { clicLabel, allocationType });
  }

  /** The employee comes to place an amount on a product. */
  static createBoPlaceNavigationTrace(
    isAppMobile: boolean,
    isMandatory: boolean,
    replyType: ProfitSharingReplyType,
    product?: string,
    clicLabel?: string,
  ): Trace {
    // Resolves to BO_PLACE_FUND_MANDATORY or BO_PLACE_FUND_COMPLEMENTARY, which are views in both
    // tables.
    const code = boTraceCode('BO_PLACE_FUND', isMandatory);
    const allocationType = PAGE_NAME_BY_TYPE[replyType];
    // The event name is cleared last, on the finished trace. withoutEventName sets it to null on
    // copies of the trace and of its data, so the object it receives is left as it was, and a
    // trace without data is returned unchanged.
    return withoutEventName(
      this.createBoCompleteTrace(isAppMobile, code, { clicLabel, allocationType, product }),
    );
  }

  /** The employee has placed it. Always uses the web front's labels. */
  static createBoPlaceValidationTrace(
    isAppMobile: boolean,
    isMandatory: boolean,
    replyType: ProfitSharingReplyType,
    donationType?: DonationType,
    product?: string,
  ): Trace {
    // The literal false selects the web table, so the page and its placement are the web ones even
    // for the app. The isAppMobile parameter reaches only validationLabel: in the app, an ordinary
    // INVEST_ALL placement is labelled 'je valide la saisie' but reported on the web page '03.1_
    // saisie Je_place sur ' followed by the product. Passing isAppMobile here instead would move
    // app validations to the mobile pages.
    return this.createBoCompleteTrace(false, boTraceCode('BO_PLACE_FUND_ACTION', isMandatory), {
      clicLabel: validationLabel(isAppMobile, donationType),
      allocationType: PAGE_NAME_BY_TYPE[replyType],
      product,
    });
  }
}
