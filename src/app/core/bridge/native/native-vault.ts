import { BiometricVault, SensorKind, VaultError, VaultQuestion } from '../ports';

const plugIn = () => import('@capgo/capacitor-native-biometric');

/**
 * Codes of the plug-in: nobody recognised, for now or until the phone is unlocked otherwise; cancelled by the app, the
 * system or the employee; or another way asked for.
 */
const DISMISSED = ['2', '4', '10', '11', '15', '16', '17'];

/** As many as Android allows before it locks the sensor; iOS counts by itself. */
const ATTEMPTS = 5;

const understood = async <T>(answer: Promise<T>): Promise<T> => {
  try {
    return await answer;
  } catch (cause) {
    const { code } = cause as { code?: unknown };
    throw new VaultError(DISMISSED.includes(String(code)) ? 'dismissed' : 'unusable', { cause });
  }
};

/** The plug-in's own words for a misread finger; Android speaks the phone's language when it has locked the sensor. */
const isMisread = (error: unknown): boolean =>
  error instanceof VaultError &&
  error.cause instanceof Error &&
  error.cause.message === 'Too many failed attempts';

export class NativeVault extends BiometricVault {
  async isAvailable(): Promise<SensorKind> {
    const { NativeBiometric, BiometryType } = await plugIn();
    const { strongBiometryIsAvailable, biometryType } = await NativeBiometric.isAvailable();
    // The key store does not trust weaker sensors.
    if (!strongBiometryIsAvailable) throw new VaultError('unusable');
    switch (biometryType) {
      case BiometryType.FACE_ID:
      case BiometryType.FACE_AUTHENTICATION:
        return 'face';
      case BiometryType.TOUCH_ID:
      case BiometryType.FINGERPRINT:
        return 'finger';
      default:
        return 'biometric';
    }
  }

  async prompt({ title, cancelText }: VaultQuestion): Promise<void> {
    const { NativeBiometric } = await plugIn();
    await understood(
      NativeBiometric.verifyIdentity({
        reason: title,
        title,
        negativeButtonText: cancelText,
        useFallback: false,
        maxAttempts: ATTEMPTS,
      }),
    );
  }

  async hasSecret(name: string): Promise<boolean> {
    const { NativeBiometric } = await plugIn();
    return (await NativeBiometric.isDataSaved({ key: name })).isSaved;
  }

  async storeSecret(name: string, secret: string): Promise<void> {
    const { NativeBiometric, AccessControl } = await plugIn();
    await understood(
      NativeBiometric.setData({
        key: name,
        value: secret,
        accessControl: AccessControl.BIOMETRY_CURRENT_SET,
      }),
    );
  }

  /** On Android this prompt ends at each misread finger, and takes no number of attempts: so it is repeated. */
  async loadSecret(name: string, question: VaultQuestion, attempts = ATTEMPTS): Promise<string> {
    const { title, cancelText } = question;
    const { NativeBiometric } = await plugIn();
    try {
      const { value } = await understood(
        NativeBiometric.getSecureData({ key: name, reason: title, title, negativeButtonText: cancelText }),
      );
      return value;
    } catch (error) {
      if (attempts === 1 || !isMisread(error)) throw error;
      return this.loadSecret(name, question, attempts - 1);
    }
  }

  async clearSecret(name: string): Promise<void> {
    const { NativeBiometric } = await plugIn();
    await understood(NativeBiometric.deleteData({ key: name }));
  }
}
