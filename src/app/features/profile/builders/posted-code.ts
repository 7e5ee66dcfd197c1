import type { UserProvider } from '@core/context/user-provider';
import type { Texts } from '@design-system/formatters/texts';

const TEXT = 'component.profile.connection-and-security-details.otp-mobile-posted';

/** The translated warning of a mobile number that waits for its code by letter; none when it doesn't. */
export function describePostedCode(user: UserProvider, texts: Texts): string | undefined {
  if (!user.hasOtpMobilePosted()) return undefined;
  const posted = user.getOtpMobilePostedDate();
  return posted ? texts.get(TEXT, { date: texts.day(posted) }) : texts.get(`${TEXT}-undated`);
}
