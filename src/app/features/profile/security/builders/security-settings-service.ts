/*
 * Chooses the translation keys of the biometric settings from the platform and the sensor that
 * LoginStore reports. The label, description and explanation depend on that choice, while the
 * other two texts are common.
 */
import { inject, Injectable } from '@angular/core';
import { LoginStore } from '@core/auth/login-store';

const TEXTS = 'page.security-settings';

/** Translation keys. */
export interface SecuritySettings {
  label: string;
  description: string;
  /** Shown while biometrics are refused. */
  explanation: string;
  /** Shown while they are allowed. */
  idFail: string;
  legal: string;
}

/** Names the device's sensor in the words of its platform. */
@Injectable()
export class SecuritySettingsService {
  private readonly login = inject(LoginStore);

  buildSecuritySettings(isAndroid: boolean, isIos: boolean): SecuritySettings {
    // On iOS with a fingerprint sensor this is 'page.security-settings.touch-id', and the label
    // adds '.label'.
    const family = `${TEXTS}.${this.familyOf(isAndroid, isIos)}`;
    return {
      label: `${family}.label`,
      description: `${family}.description`,
      explanation: `${family}.explanation`,
      idFail: `${TEXTS}.id-fail`,
      legal: `${TEXTS}.legal`,
    };
  }

  private familyOf(isAndroid: boolean, isIos: boolean): string {
    const isFacial = this.login.getSupportFacialRecognition();
    if (isAndroid && isFacial) return 'biometric';
    if (isIos && isFacial) return 'face-id';
    // Also the fallback: Android without facial recognition, iOS without a sensor and any other
    // platform get 'fingerprint'.
    return isIos && this.login.getSupportFingerprint() ? 'touch-id' : 'fingerprint';
  }
}
