import { BiometricVault, SensorKind, VaultError, VaultQuestion } from '../ports';

const plugIn = () => import('@capgo/capacitor-native-biometric');

/** Codes of the plug-in: cancelled by the app, the system or the employee, or another way asked for. */
const DISMISSED = ['11', '15', '16', '17'];

const understood = async <T>(answer: Promise<T>): Promise<T> => {
  try {
    return await answer;
  } catch (cause) {
    const { code } = cause as { code?: unknown };
    throw new VaultError(DISMISSED.includes(String(code)) ? 'dismissed' : 'unusable', { cause });
  }
};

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

  async loadSecret(name: string, { title, cancelText }: VaultQuestion): Promise<string> {
    const { NativeBiometric } = await plugIn();
    const { value } = await understood(
      NativeBiometric.getSecureData({ key: name, reason: title, title, negativeButtonText: cancelText }),
    );
    return value;
  }

  async clearSecret(name: string): Promise<void> {
    const { NativeBiometric } = await plugIn();
    await understood(NativeBiometric.deleteData({ key: name }));
  }
}
