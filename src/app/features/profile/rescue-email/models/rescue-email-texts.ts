/**
 * Translation key prefix of the rescue e-mail texts; callers append the rest.
 */
export const RESCUE_MAIL_TEXTS = 'component.profile.connection-and-security-details.rescue-mail-management';
