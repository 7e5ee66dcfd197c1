/*
 * Defines the category and id values that the subscriptions code compares with, and the shape of
 * one line on the page. Each value set shares its name with the type derived from it, so one
 * import serves for both.
 */
import { ValueOf, valueSet } from '@core/models/value-set';

export const PreferenceCategory = valueSet(
  'NEWSLETTER',
  'PARTNER_OFFERS',
  'TESTS',
  'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE',
  'E_DOCUMENT',
);
export type PreferenceCategory = ValueOf<typeof PreferenceCategory>;

export const PreferenceId = valueSet(
  'NEWSLETTER',
  'PARTNER_OFFERS',
  'TESTS',
  'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE',
  'PROFIT_SHARING_E_DOCUMENT',
  'OPERATION_E_DOCUMENT',
  'DOCUMENT_E_DOCUMENT',
  'SSO_BRQ_CONSENT',
  'SSO_BREVALT_CONSENT',
);
export type PreferenceId = ValueOf<typeof PreferenceId>;

/** One line of the subscriptions page. Its texts are translated. */
export interface PreferenceVm {
  /**
   * Wider than PreferenceId, because the builder passes on whatever id the API sent if a text
   * exists for it.
   */
  id: string;
  enabled: boolean;
  text: string;
  /** Whether it has an explanation. */
  isInfos: boolean;
  /**
   * Filled together with infosText, and only when isInfos is true.
   */
  infosTitle?: string;
  infosText?: string;
}
