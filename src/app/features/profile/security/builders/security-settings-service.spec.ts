/*
 * Checks which family of texts each platform and sensor leads to, including the fallback to
 * 'fingerprint' on iOS without a sensor and on the web.
 */
import { TestBed } from '@angular/core/testing';
import { LoginStore } from '@core/auth/login-store';
import { provideTestApp } from '@core/testing/test-app';
import { SecuritySettingsService } from './security-settings-service';

it.each([
  ['android', 'face', 'biometric'],
  ['android', 'finger', 'fingerprint'],
  ['ios', 'face', 'face-id'],
  ['ios', 'finger', 'touch-id'],
  ['ios', undefined, 'fingerprint'],
  ['web', 'face', 'fingerprint'],
] as const)('on %s the sensor %s is called %s', (platform, sensor, family) => {
  // The service is not provided in root, so the test must list it.
  TestBed.configureTestingModule({ providers: [provideTestApp(), SecuritySettingsService] });
  TestBed.inject(LoginStore).setSensor(sensor);
  // For 'web' both flags are false, so even a face sensor gives 'fingerprint'.
  const settings = TestBed.inject(SecuritySettingsService).buildSecuritySettings(
    platform === 'android',
    platform === 'ios',
  );
  expect(settings.label).toBe(`page.security-settings.${family}.label`);
});
