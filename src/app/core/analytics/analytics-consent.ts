import type {} from './tealium-utag-service';

/** The user's consent, as the tag manager stores it. */
export class AnalyticsConsent {
  /** Whether a video host may keep cookies. Without an answer it may not. */
  static allowsVideoCookies(): boolean {
    const values = window.utag?.gdpr?.getCookieValues();
    return values?.consent === 'true' && values.c9 !== '0';
  }

  /** Opens the tag manager's own dialog; false while its library is not loaded. */
  static showConsentPreferences(): boolean {
    const gdpr = window.utag?.gdpr;
    if (!gdpr?.showConsentPreferences) return false;
    gdpr.showConsentPreferences();
    return true;
  }
}
