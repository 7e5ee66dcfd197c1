/*
 * Checks what the connection and security lines show for given user data, warnings and sensor. The
 * tests set the state on the injected providers first and build the list afterwards, since the
 * result reflects the state at the time of the call.
 */
import { TestBed } from '@angular/core/testing';
import { LoginStore } from '@core/auth/login-store';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import type { UserData } from '@core/models/employee';
import type { ProfileWarningReason } from '@core/models/profile-values';
import { provideTestApp } from '@core/testing/test-app';
import { ConnectionAndSecurityDetailsFactory } from './connection-and-security-details-factory';

/**
 * The rescue address comes first, so picking an e-mail by position instead of by type would fail
 * the test.
 */
const RECORD: UserData = {
  phones: [{ type: 'PERSONAL', value: '06' }],
  emails: [
    { type: 'RESCUE', value: 'rescue' },
    { type: 'PERSONAL', value: 'me' },
  ],
};

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

const build = () => TestBed.inject(ConnectionAndSecurityDetailsFactory).buildConnectionAndSecurityDetails();

// The rows with two warnings fix the precedence: a missing number beats a posted code and removes
// the button, and a missing rescue e-mail beats an invalid one.
it.each<[ProfileWarningReason[], UserData | null, string[], boolean]>([
  [[], RECORD, ['06', 'me', 'rescue'], false],
  [[], null, ['no-mobile', 'no-personal-email', 'no-rescue-email'], false],
  [['OTP_MOBILE_POSTED'], RECORD, ['otp-mobile-posted', 'me', 'rescue'], true],
  [['OTP_MOBILE_POSTED', 'NO_MOBILE_NUMBER'], RECORD, ['no-mobile', 'me', 'rescue'], false],
  [['NO_RESCUE_EMAIL', 'INVALID_RESCUE_MAIL'], RECORD, ['06', 'me', 'no-rescue-email'], false],
  [['INVALID_RESCUE_MAIL'], RECORD, ['06', 'me', 'invalid-rescue-mail'], false],
])('shows phone and e-mails with the warnings %j (case %#)', (warnings, record, shown, asksForCode) => {
  const user = TestBed.inject(UserProvider);
  user.setUserData(record);
  user.profileWarnings = warnings.map((reason) => ({ reason, data: { date: '2026-03-02' } }));
  const lines = build().slice(0, 3);
  // A warning is compared by the last part of its key, so
  // 'component.profile.connection-and-security-details.no-mobile' becomes 'no-mobile'. A line
  // without a warning is compared by its value.
  expect(lines.map(({ label, warningMessage }) => warningMessage?.split('.').at(-1) ?? label)).toEqual(shown);
  expect(lines[0]?.shouldDisplayOtpButton ?? false).toBe(asksForCode);
});

// Here 'unknown' means that setSensor is not called at all, while undefined is passed on as a
// device without a sensor.
it.each([
  [true, 'face', true],
  [true, 'unknown', true],
  [true, undefined, false],
  [false, 'face', false],
] as const)('in the phone app: %s, with the sensor %s, offers biometrics: %s', (isApp, sensor, isOffered) => {
  vi.spyOn(TestBed.inject(MediaProvider), 'isAppMobile').mockReturnValue(isApp);
  if (sensor !== 'unknown') TestBed.inject(LoginStore).setSensor(sensor);
  // The biometrics line comes last when it is offered; otherwise the secret question does.
  expect(build().at(-1)?.click === 'UPDATE_SECURITY_CLICK').toBe(isOffered);
});
