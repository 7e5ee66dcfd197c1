/*
 * Describes the profile journeys for analytics: bank details, postal and tax addresses, e-mails,
 * subscriptions and birth details. A single list of codes serves two tables, and each code has its
 * entry in exactly one of them, so a reader has to look in the table that holds the code. The page
 * placements are constants because several steps of one journey share them, and the postal address
 * placement is used by both tables.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { at, click, page, traceTable, view } from '../trace-table';

/**
 * Adding a code here does not give it a page: it also needs an entry in ProfileTraces or in
 * ProfileContactTraces. The order of this list differs from the order of the journeys, which shows
 * in the numbered page names instead.
 */
export const ProfileTraceCode = valueSet(
  'PROFILE',
  'BANK_DETAILS',
  'UPDATE_BANK_DETAILS',
  'UPDATE_BANK_DETAILS_OTP_SELECTION',
  'UPDATE_BANK_DETAILS_OTP_VALIDATION',
  'UPDATE_BANK_DETAILS_SUCCESS',
  'PERSONAL_DETAILS',
  'UPDATE_POSTAL_DETAILS',
  'UPDATE_POSTAL_DETAILS_OTP_SELECTION',
  'UPDATE_POSTAL_DETAILS_OTP_VALIDATION',
  'UPDATE_POSTAL_DETAILS_SUCCESS',
  'SUBSCRIPTIONS',
  'UPDATE_MAIN_MAIL_INPUT',
  'UPDATE_MAIN_MAIL_OTP',
  'UPDATE_MAIN_MAIL_INPUT_RESEND',
  'UPDATE_MAIN_MAIL_INPUT_VALIDATE',
  'UPDATE_RESCUE_MAIL',
  'UPDATE_RESCUE_MAIL_VALIDATE',
  'UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL',
  'UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL_CLICK',
  'UPDATE_TAX_DETAILS',
  'UPDATE_TAX_DETAILS_VALIDATE',
  'UPDATE_BIRTH_DETAILS',
  'UPDATE_BIRTH_DETAILS_VALIDATE',
  'UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_EXPLANATION',
  'UPDATE_POSTAL_DETAILS_OTP_VALIDATE',
  'UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_VALIDATE',
  'UPDATE_POSTAL_DETAILS_OTP_SELECTION_REDIRECT',
  'CANCEL_ADDRESS_MODIFICATION',
  'CANCEL_ADDRESS_MODIFICATION_CONFIRM',
  'CANCEL_ADDRESS_MODIFICATION_CANCEL',
);
export type ProfileTraceCode = ValueOf<typeof ProfileTraceCode>;

/**
 * Used by the update steps in ProfileTraces and by the cancellation popup in ProfileContactTraces,
 * so a change here moves the pages of both tables.
 */
const POSTAL_ADDRESS = at('profil', 'informations personnelles', 'adresse postale');
/**
 * Placement of the four update steps only. The trace code that is also called BANK_DETAILS does
 * not use it: that page sits one level higher, at 'profil', 'informations bancaires'.
 */
const BANK_DETAILS = at('profil', 'informations bancaires', 'informations bancaires');
/**
 * The two e-mail journeys are placed under 'plus', 'profil', whereas the other placements in these
 * tables start directly at 'profil'.
 */
const RESCUE_MAIL = at('plus', 'profil', 'connexion et securite - e-mail de recuperation');
const MAIN_MAIL = at('plus', 'profil', 'connexion et securite - e-mail principal');

/**
 * Codes grouped in one page call share its placement and name, so a click is reported on the page
 * where it happens. For example, UPDATE_POSTAL_DETAILS_OTP_VALIDATE is a click on the page whose
 * view is UPDATE_POSTAL_DETAILS_OTP_VALIDATION, despite the near-identical names. The 02a and 02b
 * pages are alternatives, by code or by letter, not successive steps.
 */
export const ProfileTraces = traceTable(
  page(at('profil'), 'profil', { PROFILE: view('profil') }),
  page(at('profil', 'informations bancaires'), 'informations bancaires', { BANK_DETAILS: view('profil') }),
  page(BANK_DETAILS, '01_modification information bancaire', { UPDATE_BANK_DETAILS: view('profil') }),
  page(BANK_DETAILS, '02_modification information bancaire - choix code securite', {
    UPDATE_BANK_DETAILS_OTP_SELECTION: view('profil'),
  }),
  page(BANK_DETAILS, '03_modification information bancaire - code securite', {
    UPDATE_BANK_DETAILS_OTP_VALIDATION: view('profil'),
  }),
  page(BANK_DETAILS, '04_modification information bancaire - confirmation mise a jour', {
    UPDATE_BANK_DETAILS_SUCCESS: view('profil'),
  }),
  page(at('profil'), 'informations personnelles', { PERSONAL_DETAILS: view('profil') }),
  page(POSTAL_ADDRESS, '01_saisie - mise a jour de mon adresse postale', {
    UPDATE_POSTAL_DETAILS: view('profil'),
  }),
  page(POSTAL_ADDRESS, '02a_validation - adresse postale par sms ou message vocal', {
    UPDATE_POSTAL_DETAILS_OTP_SELECTION: view('profil'),
    UPDATE_POSTAL_DETAILS_OTP_SELECTION_REDIRECT: click('exit', 'espace personnel'),
  }),
  page(POSTAL_ADDRESS, '02a.1_validation - adresse postale saisie code', {
    UPDATE_POSTAL_DETAILS_OTP_VALIDATION: view('profil'),
    UPDATE_POSTAL_DETAILS_OTP_VALIDATE: click('action', 'je valide mon adresse postale'),
  }),
  page(POSTAL_ADDRESS, '03_modification adresse - confirmation mise a jour', {
    UPDATE_POSTAL_DETAILS_SUCCESS: view('profil'),
  }),
  page(POSTAL_ADDRESS, '02b_validation - adresse postale par courrier', {
    UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_EXPLANATION: view('profil'),
    UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_VALIDATE: click(
      'action',
      'je commande mon courrier adresse postale',
    ),
  }),
  page(at('profil', 'mes abonnements'), 'mes abonnements', { SUBSCRIPTIONS: view('profil') }),
  page(at('profil', 'informations personnelles', 'adresse fiscale'), 'mise à jour de mon addresse fiscale', {
    UPDATE_TAX_DETAILS: view('profil'),
    UPDATE_TAX_DETAILS_VALIDATE: click('action', 'je valide adresse fiscale'),
  }),
);

/**
 * In the address cancellation popup, CONFIRM means that the employee drops the change ('annuler
 * mise a jour') and CANCEL that the change is kept ('conserver mise a jour'). Swapping the two
 * would invert the reported decision.
 */
export const ProfileContactTraces = traceTable(
  page(RESCUE_MAIL, 'saisie e-mail de recuperation', {
    UPDATE_RESCUE_MAIL: view('profil'),
    UPDATE_RESCUE_MAIL_VALIDATE: click('action', 'je valide e-mail de recuperation'),
    UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL_CLICK: click(
      'action',
      'je confirme suppression e-mail de recuperation',
    ),
  }),
  page(RESCUE_MAIL, 'popin suppression e-mail de recuperation', {
    UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL: view('profil'),
  }),
  page(MAIN_MAIL, '01_saisie e-mail principal', { UPDATE_MAIN_MAIL_INPUT: view('profil') }),
  page(MAIN_MAIL, '02_validation e-mail principal', {
    UPDATE_MAIN_MAIL_OTP: view('profil'),
    UPDATE_MAIN_MAIL_INPUT_RESEND: click('action', 'me renvoyer le code'),
    UPDATE_MAIN_MAIL_INPUT_VALIDATE: click('action', 'je valide modification email principal'),
  }),
  page(POSTAL_ADDRESS, 'popin annuler modifications adresse postale', {
    CANCEL_ADDRESS_MODIFICATION: view('profil'),
    CANCEL_ADDRESS_MODIFICATION_CONFIRM: click('action', 'annuler mise a jour adresse postale'),
    CANCEL_ADDRESS_MODIFICATION_CANCEL: click('action', 'conserver mise a jour adresse postale'),
  }),
  page(
    at('profil', 'informations personnelles', 'informations'),
    '01_saisie - mise a jour de mes informations',
    {
      UPDATE_BIRTH_DETAILS: view('profil'),
      UPDATE_BIRTH_DETAILS_VALIDATE: click('action', 'je confirme mes informations'),
    },
  ),
);
