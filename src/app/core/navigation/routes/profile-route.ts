/*
 * Holds the paths of the profile pages and translates section names into them. `paths` is the
 * single source: `SECTIONS` picks complete paths from it, `ProfileSection` is derived from the
 * keys of `SECTIONS`, and `ProfileRoute` publishes the paths together with `parse`.
 */
import { fullPaths } from './full-paths';

/**
 * The last two pages do not lie below `profile`, so they stay out of `fullPaths`, which would make
 * `profile/tax-information` of the first. They have no relative key, only the `_LINK` one.
 */
const paths = {
  ROOT: 'profile',
  ...fullPaths('profile', '_LINK', {
    PERIODIC_CONTROL: 'periodic-control',
    BANK_DETAILS: 'bank-details',
    UPDATE_BANK_DETAILS: 'update-bank-details',
    UPDATE_POSTAL_DETAILS: 'update-postal-details',
    UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_ENDING: 'update-postal-details/secure_post_mail/ending',
    UPDATE_TAX_DETAILS: 'update-tax-details',
    PERSONAL_DETAILS: 'personal-details',
    CONNECTION_AND_SECURITY: 'connection-and-security-details',
    SECURITY_SETTINGS: 'connection-and-security-details/security-settings',
    SUBSCRIPTIONS: 'subscriptions',
    CHARTER: 'charter',
    UPDATE_RESCUE_MAIL: 'update-rescue-mail',
    UPDATE_RESCUE_MAIL_LOGIN: 'update-rescue-mail-login',
    UPDATE_BIRTH_DETAILS: 'update-birth-details',
    UPDATE_BIRTH_DETAILS_CERTIFICATION: 'update-birth-details-certification',
    UPDATE_BIRTH_DETAILS_LOGIN: 'update-birth-details-login',
  }),
  TAX_INFORMATION_LINK: 'tax-information',
  INVESTOR_PROFILE_LINK: 'advice/define-profile',
} as const;

/** Sections that the profile's home page names, with the page of each. */
const SECTIONS = {
  PROFILE: paths.ROOT,
  PERIODIC_CONTROL: paths.PERIODIC_CONTROL_LINK,
  BANK_DETAILS: paths.BANK_DETAILS_LINK,
  UPDATE_BANK_DETAILS: paths.UPDATE_BANK_DETAILS_LINK,
  UPDATE_POSTAL_DETAILS: paths.UPDATE_POSTAL_DETAILS_LINK,
  UPDATE_TAX_DETAILS: paths.UPDATE_TAX_DETAILS_LINK,
  PERSONAL_DETAILS: paths.PERSONAL_DETAILS_LINK,
  CONNECTION_AND_SECURITY: paths.CONNECTION_AND_SECURITY_LINK,
  SECURITY_SETTINGS: paths.SECURITY_SETTINGS_LINK,
  SUBSCRIPTIONS: paths.SUBSCRIPTIONS_LINK,
  CHARTER: paths.CHARTER_LINK,
  UPDATE_RESCUE_MAIL: paths.UPDATE_RESCUE_MAIL_LINK,
  UPDATE_BIRTH_DETAILS: paths.UPDATE_BIRTH_DETAILS_LINK,
  UPDATE_BIRTH_DETAILS_CERTIFICATION: paths.UPDATE_BIRTH_DETAILS_CERTIFICATION_LINK,
  TAX_INFORMATION: paths.TAX_INFORMATION_LINK,
  INVESTOR_PROFILE: paths.INVESTOR_PROFILE_LINK,
} as const;
/**
 * Narrower than the keys of `paths`: the two login steps and the ending of the postal change
 * cannot be named as sections. A new entry in `SECTIONS` widens this type by itself.
 */
export type ProfileSection = keyof typeof SECTIONS;

export const ProfileRoute = {
  ...paths,
  /** The page of a section of the profile. */
  parse: (section: ProfileSection): string => SECTIONS[section],
} as const;
