import type { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import type { TranslateService } from '@ngx-translate/core';

const TEXT = 'component.profile.connection-and-security-details.otp-mobile-posted';

/** The translated warning of a mobile number that waits for its code by letter; none when it doesn't. */
export function describePostedCode(user: UserProvider, translate: TranslateService): string | undefined {
  if (!user.hasOtpMobilePosted()) return undefined;
  const posted = user.getOtpMobilePostedDate();
  return String(
    posted
      ? translate.instant(TEXT, { date: DateHelper.createDate(posted).format('L') })
      : translate.instant(`${TEXT}-undated`),
  );
}
