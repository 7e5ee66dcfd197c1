/*
 * Describes and builds the traces of voluntary payments, from the choice of products to the
 * management of a regular payment. The codes come first, then the locations that several pages
 * share, then one table for mobile and one for the web, both keyed by code. The builder turns the
 * caller's values into the parameters that the tables' placeholders name, and leaves the choice of
 * table to createTableTrace. The tables are constants built once at load; what varies between two
 * calls is only the flag, the code and the values.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

/**
 * Object.assign adds to the set the one code whose value differs from its key: the value starts
 * with a space. Both tables use that spaced text as their key, so callers should go through the
 * constant, and a change to the value has to be made in three places. The `as const` keeps the
 * exact text in the type; without it the value would widen to string, and the code type below
 * would then accept any string.
 */
export const InvestmentTraceCode = Object.assign(
  valueSet(
    'INVESTMENT_INVESTMENT_METHOD',
    'INVESTMENT_INVESTMENT_METHOD_HISTORY',
    'INVESTMENT_CHATBOT_LINK_CLICK',
    'INVESTMENT_TAX_SAVINGS_SIMULATOR_CLICK',
    'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL',
    'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_CONTINUE_ACTION',
    'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_ERASE_ACTION',
    'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_TILVARO',
    'INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_TNS_SELECTED',
    'INVESTMENT_PRODUCT_CHOICE_RECURING',
    'INVESTMENT_PRODUCT_CHOICE_RECURRING_CONTINUE_ACTION',
    'INVESTMENT_PRODUCT_CHOICE_RECURRING_ERASE_ACTION',
    'INVESTMENT_PRODUCT_CHOICE_RECURRING_TILVARO',
    'INVESTMENT_PRODUCT_CHOICE_RECURRING_TNS_SELECTED',
    'INVESTMENT_PERIODICITY_CHOICE',
    'INVESTMENT_FUND_PLACEMENT_PUNCTUAL',
    'INVESTMENT_FUND_PLACEMENT_PUNCTUAL_CONFIRM',
    'INVESTMENT_FUND_PLACEMENT_PUNCTUAL_PERF_CHANGE',
    'INVESTMENT_FUND_PLACEMENT_RECURING',
    'INVESTMENT_FUND_PLACEMENT_RECURING_CONFIRM',
    'INVESTMENT_FUND_PLACEMENT_RECURING_PERF_CHANGE',
    'INVESTMENT_FUND_ACTION_VIEW_SHEET',
    'INVESTMENT_FUND_SHEET_ACTION_DURATION_FILTER',
    'INVESTMENT_FUND_SHEET_ACTION_FILE_DOWNLOAD',
    'INVESTMENT_FUND_SHEET_ACTION_VIDEO',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_PLANING',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_DOWNLOAD_MANDATE',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_POPUP',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_CONFIRM',
    'INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_CANCEL',
    'INVESTMENT_PAYMENT_MODE_RECURING',
    'INVESTMENT_PAYMENT_MODE_RECURING_DOWNLOAD_MANDATE',
    'INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE',
    'INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_POPUP',
    'INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_CONFIRM',
    'INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_CANCEL',
    'INVESTMENT_MANDATE_SELECTION_PUNCTUAL',
    'INVESTMENT_MANDATE_SELECTION_RECURING',
    'INVESTMENT_MANDATE_RECAP_PUNCTUAL',
    'INVESTMENT_MANDATE_RECAP_RECURING',
    'INVESTMENT_BANK_CARD_MOBILE_SCREEN',
    'INVESTMENT_BANK_CARD_MANAGEMENT_SCREEN',
    'INVESTMENT_BANK_CARD_MANAGEMENT_DELETE',
    'INVESTMENT_BANK_CARD_SELECTION',
    'INVESTMENT_BANK_CARD_SELECTION_DELETE',
    'INVESTMENT_BANK_CARD_SELECTION_SELECT',
    'INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP',
    'INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP_CONFIRM',
    'INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP_CANCEL',
    'INVESTMENT_BANK_CARD_PAYMENT_SCREEN',
    'INVESTMENT_BANK_CARD_PAYMENT_PAY',
    'INVESTMENT_RECAP_PUNCTUAL',
    'INVESTMENT_RECAP_PUNCTUAL_EXPAND_BLOC',
    'INVESTMENT_RECAP_PUNCTUAL_MODIFY_REPARTITION',
    'INVESTMENT_RECAP_PUNCTUAL_VALIDATE_REPARTITION',
    'INVESTMENT_RECAP_RECURING',
    'INVESTMENT_RECAP_RECURING_EXPAND_BLOC',
    'INVESTMENT_RECAP_RECURING_MODIFY_REPARTITION',
    'INVESTMENT_RECAP_RECURING_VALIDATE_REPARTITION',
    'INVESTMENT_INVESTMENT_ENDING_PUNCTUAL',
    'INVESTMENT_INVESTMENT_ENDING_RECURING',
    'INVESTMENT_INVESTMENT_DETAIL',
    'INVESTMENT_INVESTMENT_DETAIL_UPDATE_INVESTMENT',
    'INVESTMENT_INVESTMENT_DETAIL_UPDATE_MANDATE',
    'INVESTMENT_INVESTMENT_DETAIL_DOWNLOAD_MANDATE',
    'INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT',
    'INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP',
    'INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CONFIRM',
    'INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CANCEL',
    'INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT',
    'INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP',
    'INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CONFIRM',
    'INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CANCEL',
    'INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT',
    'INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CONFIRM',
    'INVESTMENT_IDENTITY_VERIFICATION',
    'INVESTMENT_PAYMENT_PICTURE_HELP',
    'INVESTMENT_PAYMENT_PICTURE_HELP_UNDERSTOOD_CLICK',
  ),
  {
    INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL:
      ' INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL',
  } as const,
);
/**
 * Shares its name with the constant, so one import gives both the values and their union type. The
 * codes spell RECURING and RECURRING side by side, as in INVESTMENT_PRODUCT_CHOICE_RECURING and
 * INVESTMENT_PRODUCT_CHOICE_RECURRING_CONTINUE_ACTION. The tables are keyed by these exact texts,
 * so a spelling can only be changed in the set and in the tables together.
 */
export type InvestmentTraceCode = ValueOf<typeof InvestmentTraceCode>;

/**
 * Location used by the mobile table, from the widest level to the narrowest. It is fixed text
 * without a placeholder, so the values given to the builder do not alter it.
 */
const REGULAR = at('operations', 'versements', 'versement regulier');
/**
 * In the mobile table this serves the bank card pages 03 and 03.1. The page for entering a new
 * card, 03.2, uses BY_KIND instead.
 */
const ONE_TIME = at('operations', 'versements', 'versement ponctuel');
/**
 * The last level is a placeholder kept as text by the plain quotes. The builder's investmentKind
 * parameter is meant for it, so isOneTime: true stands for 'versement ponctuel' at this level and
 * a missing flag for 'versement regulier'.
 */
const BY_KIND = at('operations', 'versements', '${investmentKind}');
/**
 * Differs from REGULAR in its middle level, 'mes versements' where the other has 'versements'. It
 * serves the detail page of an existing regular payment and the popins to delete, suspend or
 * reactivate it.
 */
const DETAIL = at('operations', 'mes versements', 'versement regulier');
/**
 * The web locations are written out by field, and besides the three page levels they set the
 * event's own subcategory. Here page and event carry the same fixed text.
 */
const WEB_REGULAR = {
  page_site_section: 'vos operations',
  page_categorie: 'mes versements',
  page_sous_categorie: 'versement regulier',
  event_sous_categorie: 'versement regulier',
};
/**
 * Used by the web table for the card selection, its deletion popin and the identity verification.
 * Like WEB_REGULAR it holds no placeholder, so the kind of payment passed by a caller has no
 * effect on it.
 */
const WEB_ONE_TIME = {
  page_site_section: 'vos operations',
  page_categorie: 'mes versements',
  page_sous_categorie: 'versement ponctuel',
  event_sous_categorie: 'versement ponctuel',
};
/**
 * Only the page's subcategory follows the kind of payment; the event's stays 'versement
 * programme'. For a call with isOneTime: true the page level stands for 'versement ponctuel' and
 * the event level is still 'versement programme'.
 */
const WEB_BY_KIND = {
  page_site_section: 'vos operations',
  page_categorie: 'mes versements',
  page_sous_categorie: '${investmentKind}',
  event_sous_categorie: 'versement programme',
};

/**
 * Each page call groups the codes that share a location, a page name and, where given, a text
 * placed before the entries. A page whose view and click differ in that text is listed twice, as
 * '01_repartition ${investmentKind}' is with 'operation' for the view and 'vos operations' for the
 * click. The numbers in the names follow the steps, and a regular payment runs one step behind a
 * one-time one: the summary is 03 for PUNCTUAL and 04 for RECURING, the validation 04 and 05. Some
 * codes exist here only, such as INVESTMENT_BANK_CARD_PAYMENT_PAY and
 * INVESTMENT_FUND_PLACEMENT_PUNCTUAL_CONFIRM.
 */
export const InvestmentMobileTraces = traceTable(
  page(BY_KIND, '01_repartition ${investmentKind}', 'operation', {
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL: view(),
  }),
  page(BY_KIND, '01_repartition ${investmentKind}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_CONTINUE_ACTION: click('navigation', 'je confirme la repartition'),
  }),
  page(BY_KIND, '02_repartition ${investmentKind}', 'operation', {
    INVESTMENT_PRODUCT_CHOICE_RECURING: view(),
  }),
  page(BY_KIND, '02_repartition ${investmentKind}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_RECURRING_CONTINUE_ACTION: click('navigation', 'je confirme la repartition'),
  }),
  page(REGULAR, '01.1_choix ${investmentKind} sur ${product}', 'operation', {
    INVESTMENT_FUND_PLACEMENT_PUNCTUAL: view(),
    INVESTMENT_FUND_PLACEMENT_PUNCTUAL_CONFIRM: click('navigation', 'je confirme la repartition'),
    INVESTMENT_FUND_PLACEMENT_PUNCTUAL_PERF_CHANGE: click('navigation', '${clicLabel}'),
  }),
  page(REGULAR, '02.1_choix ${investmentKind} sur ${product}', 'operation', {
    INVESTMENT_FUND_PLACEMENT_RECURING: view(),
    INVESTMENT_FUND_PLACEMENT_RECURING_CONFIRM: click('navigation', 'je confirme la repartition'),
    INVESTMENT_FUND_PLACEMENT_RECURING_PERF_CHANGE: click('navigation', '${clicLabel}'),
  }),
  page(REGULAR, '02_mode de reglement ${investmentKind}', 'operation', {
    INVESTMENT_PAYMENT_MODE_PUNCTUAL: view(),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_PLANING: click('navigation', 'planning mode de reglement'),
  }),
  page(REGULAR, '03_mode de reglement ${investmentKind}', 'operation', {
    INVESTMENT_PAYMENT_MODE_RECURING: view(),
  }),
  page(REGULAR, '02.1_ajouter un nouveau compte bancaire', 'operation', {
    INVESTMENT_MANDATE_SELECTION_PUNCTUAL: view(),
  }),
  page(REGULAR, '03.1_ajouter un nouveau compte bancaire', 'operation', {
    INVESTMENT_MANDATE_SELECTION_RECURING: view(),
  }),
  page(REGULAR, '02.2_signature mandat sepa', 'operation', { INVESTMENT_MANDATE_RECAP_PUNCTUAL: view() }),
  page(REGULAR, '03.2_signature mandat sepa', 'operation', { INVESTMENT_MANDATE_RECAP_RECURING: view() }),
  page(REGULAR, '03_recapitulatif ${investmentKind}', 'operation', {
    INVESTMENT_RECAP_PUNCTUAL: view(),
    INVESTMENT_RECAP_PUNCTUAL_EXPAND_BLOC: click('navigation', ' expand recap fond'),
    INVESTMENT_RECAP_PUNCTUAL_MODIFY_REPARTITION: click('navigation', 'annuler reactivation versement'),
    INVESTMENT_RECAP_PUNCTUAL_VALIDATE_REPARTITION: click('navigation', 'je valide mon versement'),
  }),
  page(REGULAR, '04_recapitulatif ${investmentKind}', 'operation', {
    INVESTMENT_RECAP_RECURING: view(),
    INVESTMENT_RECAP_RECURING_EXPAND_BLOC: click('navigation', ' expand recap fond'),
    INVESTMENT_RECAP_RECURING_MODIFY_REPARTITION: click('navigation', 'je modifie ma repartition'),
    INVESTMENT_RECAP_RECURING_VALIDATE_REPARTITION: click('navigation', 'je valide mon versement'),
  }),
  page(REGULAR, '04_validation ${investmentKind}', 'operation', {
    INVESTMENT_INVESTMENT_ENDING_PUNCTUAL: view(),
  }),
  page(REGULAR, '05_validation ${investmentKind}', 'operation', {
    INVESTMENT_INVESTMENT_ENDING_RECURING: view(),
  }),
  page(REGULAR, '02_periodicite versement regulier', 'operation', { INVESTMENT_PERIODICITY_CHOICE: view() }),
  page(ONE_TIME, '03_reglement par cb', 'operation', { INVESTMENT_BANK_CARD_MOBILE_SCREEN: view() }),
  page(ONE_TIME, '03.1_je gere mes cartes bancaires', 'operation', {
    INVESTMENT_BANK_CARD_MANAGEMENT_SCREEN: view(),
    INVESTMENT_BANK_CARD_MANAGEMENT_DELETE: click('action', 'supprimer carte bancaire'),
  }),
  page(BY_KIND, '03.2_saisie nouvelle carte bancaire', 'vos operations', {
    INVESTMENT_BANK_CARD_PAYMENT_SCREEN: view(),
    INVESTMENT_BANK_CARD_PAYMENT_PAY: click('action', 'je paye nouvelle carte bancaire'),
  }),
  page(at('operations', 'versements'), 'versements', { INVESTMENT_INVESTMENT_METHOD: view() }),
  page(BY_KIND, 'fiche de fonds', 'operation', {
    INVESTMENT_FUND_ACTION_VIEW_SHEET: view(),
    INVESTMENT_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    INVESTMENT_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('navigation', '${clicLabel}'),
    INVESTMENT_FUND_SHEET_ACTION_VIDEO: click('navigation', '${clicLabel}'),
  }),
  page(DETAIL, 'detail versement regulier', 'operations', {
    INVESTMENT_INVESTMENT_DETAIL: view(),
    INVESTMENT_INVESTMENT_DETAIL_UPDATE_INVESTMENT: click('navigation', 'je modifie mon versement'),
    INVESTMENT_INVESTMENT_DETAIL_UPDATE_MANDATE: click('navigation', 'je change de coordonees bancaires'),
    INVESTMENT_INVESTMENT_DETAIL_DOWNLOAD_MANDATE: click('navigation', 'mandat'),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT: click('navigation', 'je suspend mon versement'),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT: click('navigation', 'je reprends mon versement'),
  }),
  page(DETAIL, 'popin suppression versement', 'operations', {
    INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT: view(),
    INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CONFIRM: click(
      'action',
      'confirmer suspression versement',
    ),
    ' INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL': click('action', 'conserver versement'),
  }),
  page(DETAIL, 'popin suspension versement', 'operations', {
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP: view(),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CONFIRM: click(
      'navigation',
      'confirmer suspension versement',
    ),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CANCEL: click(
      'navigation',
      'annuler suspension versement',
    ),
  }),
  page(DETAIL, 'popin rectivation versement', 'operations', {
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP: view(),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CONFIRM: click(
      'navigation',
      'confirmer reactivation versement',
    ),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CANCEL: click(
      'navigation',
      'annuler reactivation versement',
    ),
  }),
  page(
    at('operations', 'versements', 'verification anti blanchiment'),
    'comment prendre ma photo',
    'profil',
    {
      INVESTMENT_PAYMENT_PICTURE_HELP: view(),
      INVESTMENT_PAYMENT_PICTURE_HELP_UNDERSTOOD_CLICK: click('action', 'j ai compris'),
    },
  ),
);

/**
 * Same codes as keys, but not the same set as on mobile: the mandate downloads and deletions, the
 * saved card selection, the erase actions and the identity verification are described here only.
 * Names and labels can differ for a shared code as well. The periodicity page is numbered 01 here
 * and 02 on mobile, and the continue click of the product choice reads 'je continue' instead of
 * 'je confirme la repartition'. In both tables INVESTMENT_FUND_ACTION_VIEW_SHEET is a view, not a
 * click, so opening a fund sheet from a payment is reported as the view of 'fiche de fonds'.
 */
export const InvestmentWebTraces = traceTable(
  page(WEB_BY_KIND, '01_repartition ${investmentKind}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL: view(),
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_CONTINUE_ACTION: click('navigation', 'je continue'),
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_ERASE_ACTION: click('navigation', 'j efface mes choix de placement'),
  }),
  page(WEB_REGULAR, '01_choix ${investmentKind} sur ${product}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_TILVARO: click('navigation', 'simulateur tilvaro'),
    INVESTMENT_PRODUCT_CHOICE_PUNCTUAL_TNS_SELECTED: click('navigation', 'choix plafond tns'),
  }),
  page(WEB_BY_KIND, '02_repartition ${investmentKind}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_RECURING: view(),
    INVESTMENT_PRODUCT_CHOICE_RECURRING_CONTINUE_ACTION: click('navigation', 'je continue'),
    INVESTMENT_PRODUCT_CHOICE_RECURRING_ERASE_ACTION: click('navigation', 'j efface mes choix de placement'),
  }),
  page(WEB_REGULAR, '02_choix ${investmentKind} sur ${product}', 'vos operations', {
    INVESTMENT_PRODUCT_CHOICE_RECURRING_TILVARO: click('navigation', 'simulateur tilvaro'),
    INVESTMENT_PRODUCT_CHOICE_RECURRING_TNS_SELECTED: click('navigation', 'choix plafond tns'),
  }),
  page(WEB_REGULAR, '01.1_choix ${investmentKind} sur ${product}', 'vos operations', {
    INVESTMENT_FUND_PLACEMENT_PUNCTUAL: view(),
    INVESTMENT_FUND_PLACEMENT_PUNCTUAL_PERF_CHANGE: click('navigation', '${clicLabel}'),
  }),
  page(WEB_REGULAR, '02.1_choix ${investmentKind} sur ${product}', 'vos operations', {
    INVESTMENT_FUND_PLACEMENT_RECURING: view(),
    INVESTMENT_FUND_PLACEMENT_RECURING_PERF_CHANGE: click('navigation', '${clicLabel}'),
  }),
  page(WEB_BY_KIND, '02_mode de reglement ${investmentKind}', 'vos operations', {
    INVESTMENT_PAYMENT_MODE_PUNCTUAL: view(),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_PLANING: click('navigation', 'planning mode de reglement'),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_DOWNLOAD_MANDATE: click('download', 'telecharger le mandat valide'),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE: click('navigation', 'supprimer mandat'),
  }),
  page(WEB_BY_KIND, '02_ popin suppression mandat', 'vos operations', {
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_POPUP: view(),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_CONFIRM: click('action', 'confirmer la suppression'),
    INVESTMENT_PAYMENT_MODE_PUNCTUAL_DELETE_MANDATE_CANCEL: click('navigation', 'annuler la suppression'),
  }),
  page(WEB_BY_KIND, '03_mode de reglement ${investmentKind}', 'vos operations', {
    INVESTMENT_PAYMENT_MODE_RECURING: view(),
    INVESTMENT_PAYMENT_MODE_RECURING_DOWNLOAD_MANDATE: click('download', 'telecharger le mandat valide'),
    INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE: click('navigation', 'supprimer mandat'),
  }),
  page(WEB_BY_KIND, '03_ popin suppression mandat', 'vos operations', {
    INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_POPUP: view(),
    INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_CONFIRM: click('action', 'confirmer la suppression'),
    INVESTMENT_PAYMENT_MODE_RECURING_DELETE_MANDATE_CANCEL: click('navigation', 'annuler la suppression'),
  }),
  page(WEB_BY_KIND, '02.1_ajouter un nouveau compte bancaire', 'vos operations', {
    INVESTMENT_MANDATE_SELECTION_PUNCTUAL: view(),
  }),
  page(WEB_BY_KIND, '03.1_ajouter un nouveau compte bancaire', 'vos operations', {
    INVESTMENT_MANDATE_SELECTION_RECURING: view(),
  }),
  page(WEB_BY_KIND, '02.2_signature mandat sepa', 'vos operations', {
    INVESTMENT_MANDATE_RECAP_PUNCTUAL: view(),
  }),
  page(WEB_BY_KIND, '03.2_signature mandat sepa', 'vos operations', {
    INVESTMENT_MANDATE_RECAP_RECURING: view(),
  }),
  page(WEB_BY_KIND, '03_recapitulatif ${investmentKind}', 'vos operations', {
    INVESTMENT_RECAP_PUNCTUAL: view(),
    INVESTMENT_RECAP_PUNCTUAL_EXPAND_BLOC: click('navigation', ' expand recap fond'),
    INVESTMENT_RECAP_PUNCTUAL_MODIFY_REPARTITION: click('navigation', 'annuler reactivation versement'),
    INVESTMENT_RECAP_PUNCTUAL_VALIDATE_REPARTITION: click('navigation', 'je valide mon versement'),
  }),
  page(WEB_BY_KIND, '04_recapitulatif ${investmentKind}', 'vos operations', {
    INVESTMENT_RECAP_RECURING: view(),
    INVESTMENT_RECAP_RECURING_EXPAND_BLOC: click('navigation', ' expand recap fond'),
    INVESTMENT_RECAP_RECURING_MODIFY_REPARTITION: click('navigation', 'je modifie ma repartition'),
    INVESTMENT_RECAP_RECURING_VALIDATE_REPARTITION: click('navigation', 'je valide mon versement'),
  }),
  page(WEB_BY_KIND, '04_validation ${investmentKind}', 'vos operations', {
    INVESTMENT_INVESTMENT_ENDING_PUNCTUAL: view(),
  }),
  page(WEB_BY_KIND, '05_validation ${investmentKind}', 'vos operations', {
    INVESTMENT_INVESTMENT_ENDING_RECURING: view(),
  }),
  page(WEB_REGULAR, '01_periodicite versement regulier', 'vos operations', {
    INVESTMENT_PERIODICITY_CHOICE: view(),
  }),
  page(WEB_ONE_TIME, '03.1_selection carte bancaire versement ponctuel', 'vos operations', {
    INVESTMENT_BANK_CARD_SELECTION: view(),
    INVESTMENT_BANK_CARD_SELECTION_DELETE: click('navigation', 'supprimer carte bancaire'),
    INVESTMENT_BANK_CARD_SELECTION_SELECT: click('navigation', 'choisir une carte bancaire'),
  }),
  page(WEB_ONE_TIME, '03.1_popin suppression carte bancaire', 'vos operations', {
    INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP: view(),
    INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP_CONFIRM: click('navigation', 'confirmer la suppression'),
    INVESTMENT_BANK_CARD_SELECTION_DELETE_POPUP_CANCEL: click('navigation', 'annuler la suppression'),
  }),
  page(at('vos operations', 'mes versements'), 'mes versements', 'vos operations', {
    INVESTMENT_INVESTMENT_METHOD: view(),
    INVESTMENT_INVESTMENT_METHOD_HISTORY: click('navigation', 'historique'),
  }),
  page(at('vos operations', 'mes versements'), 'mes versements', {
    INVESTMENT_CHATBOT_LINK_CLICK: click('navigation', 'question zolwen - ${label}'),
    INVESTMENT_TAX_SAVINGS_SIMULATOR_CLICK: click('navigation', 'estimez votre economie d impots'),
  }),
  page(WEB_BY_KIND, 'fiche de fonds', 'vos operations', {
    INVESTMENT_FUND_ACTION_VIEW_SHEET: view(),
    INVESTMENT_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    INVESTMENT_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('navigation', '${clicLabel}'),
    INVESTMENT_FUND_SHEET_ACTION_VIDEO: click('navigation', '${clicLabel}'),
  }),
  page(WEB_REGULAR, 'detail versement regulier', 'vos operations', {
    INVESTMENT_INVESTMENT_DETAIL: view(),
    INVESTMENT_INVESTMENT_DETAIL_UPDATE_INVESTMENT: click('navigation', 'je modifie mon versement'),
    INVESTMENT_INVESTMENT_DETAIL_UPDATE_MANDATE: click('navigation', 'je change de coordonees bancaires'),
    INVESTMENT_INVESTMENT_DETAIL_DOWNLOAD_MANDATE: click('navigation', 'mandat'),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT: click('navigation', 'je suspend mon versement'),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT: click('navigation', 'je reprends mon versement'),
  }),
  page(WEB_REGULAR, 'popin suppression versement', 'vos operations', {
    INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT: view(),
    INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CONFIRM: click(
      'action',
      'confirmer suspression versement',
    ),
    ' INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL': click('action', 'conserver versement'),
  }),
  page(WEB_REGULAR, 'popin suspension versement', 'vos operations', {
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP: view(),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CONFIRM: click(
      'navigation',
      'confirmer suspension versement',
    ),
    INVESTMENT_INVESTMENT_DETAIL_SUSPEND_INVESTMENT_POPUP_CANCEL: click(
      'navigation',
      'annuler suspension versement',
    ),
  }),
  page(WEB_REGULAR, 'popin rectivation versement', 'vos operations', {
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP: view(),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CONFIRM: click(
      'navigation',
      'confirmer reactivation versement',
    ),
    INVESTMENT_INVESTMENT_DETAIL_ACTIVATE_INVESTMENT_POPUP_CANCEL: click(
      'navigation',
      'annuler reactivation versement',
    ),
  }),
  page(WEB_ONE_TIME, 'verification anti blanchiment', 'vos operations', {
    INVESTMENT_IDENTITY_VERIFICATION: view(),
  }),
  page(at('operations', 'versements'), 'comment prendre ma photo', 'profil', {
    INVESTMENT_PAYMENT_PICTURE_HELP: view(),
  }),
);

/**
 * What a caller knows about the payment. Each field is optional, and which of them matter depends
 * on the placeholders of the code's entry: a fund sheet click needs clicLabel, while its page name
 * 'fiche de fonds' takes no product.
 */
export interface InvestmentTraceValues {
  /**
   * Chooses between the two texts of investmentKind. Leaving it out has the same effect as false.
   */
  isOneTime?: boolean;
  /**
   * Meant for the page names that end in 'sur ${product}', those of the fund placement steps and,
   * on the web, of the simulator and ceiling clicks.
   */
  product?: string;
  /**
   * Meant for entries whose label is known only at run time, such as a change of performance
   * period or the video of a fund sheet.
   */
  clicLabel?: string;
}

/**
 * Stateless entry point to the two tables. The fund sheet traces call it too, for sheets of origin
 * INVESTMENT, and pass isOneTime and clicLabel but no product.
 */
export class InvestmentTraceBuilder {
  /** Without any value the kind of payment stays open; with one it is regular unless said otherwise. */
  static createCompleteTrace(
    isAppMobile: boolean,
    code: InvestmentTraceCode,
    values?: InvestmentTraceValues,
  ): Trace {
    // With values left out, params is undefined and no parameter is handed on. An empty object is
    // truthy and does count as values, so {} already gives 'versement regulier'. The keys must be
    // spelled like the names inside the placeholders. For example, { isOneTime: true, product: 'A'
    // } gives the parameters that make '01.1_choix ${investmentKind} sur ${product}' read
    // '01.1_choix versement ponctuel sur A'.
    const params = values && {
      investmentKind: values.isOneTime ? 'versement ponctuel' : 'versement regulier',
      clicLabel: values.clicLabel,
      product: values.product,
    };
    // Both tables are handed over with the flag, so a code present in only one of them has to be
    // requested with the matching isAppMobile. The type does not enforce this: InvestmentTraceCode
    // covers the codes of both tables, and INVESTMENT_INVESTMENT_METHOD_HISTORY, for instance, is
    // accepted with either flag but has an entry for the web only.
    const tables = { mobile: InvestmentMobileTraces, web: InvestmentWebTraces };
    return createTableTrace(tables, isAppMobile, code, params);
  }
}
