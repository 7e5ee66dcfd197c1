/*
 * Checks how `NativeVault` turns the plug-in's failures into the port's two codes and when it
 * repeats a prompt, with the plug-in replaced by mocks.
 */
import type { NativeBiometricPlugin } from '@capgo/capacitor-native-biometric';
import { NativeVault } from './native-vault';

const plugIn = {
  verifyIdentity: vi.fn<NativeBiometricPlugin['verifyIdentity']>(),
  getSecureData: vi.fn<NativeBiometricPlugin['getSecureData']>(),
};
vi.mock('@capgo/capacitor-native-biometric', () => ({ NativeBiometric: plugIn }));

/** As the plug-in reports it. */
const failure = (code: number, message = ''): Error =>
  Object.assign(new Error(message), { code: String(code) });

describe('NativeVault', () => {
  const vault = new NativeVault();
  const question = { title: 'Who are you?', cancelText: 'Cancel' };

  beforeEach(() => vi.resetAllMocks());

  it.each([
    [2, 'dismissed'],
    [4, 'dismissed'],
    [10, 'dismissed'],
    [16, 'dismissed'],
    [0, 'unusable'],
    [21, 'unusable'],
  ])('knows the code %i as %s', async (code, expected) => {
    plugIn.verifyIdentity.mockRejectedValue(failure(code));
    plugIn.getSecureData.mockRejectedValue(failure(code));
    await expect(vault.prompt(question)).rejects.toMatchObject({ code: expected });
    await expect(vault.loadSecret('token', question)).rejects.toMatchObject({ code: expected });
    // Asked only once: the message is empty here, so even code 4 does not count as a misread
    // finger.
    expect(plugIn.getSecureData).toHaveBeenCalledTimes(1);
  });

  describe('on Android, where a misread finger ends the prompt', () => {
    const misread = failure(4, 'Too many failed attempts');

    it('allows five before it asks', async () => {
      plugIn.verifyIdentity.mockResolvedValue(undefined);
      await vault.prompt(question);
      expect(plugIn.verifyIdentity).toHaveBeenCalledWith(expect.objectContaining({ maxAttempts: 5 }));
    });

    it('asks for the secret again, five times in all', async () => {
      // The first call fails as misread; the second, with `attempts` down to 4, delivers the
      // secret.
      plugIn.getSecureData.mockRejectedValueOnce(misread).mockResolvedValueOnce({ value: 'secret' });
      await expect(vault.loadSecret('token', question)).resolves.toBe('secret');

      // `mockReset` also forgets the two calls counted above, so the five below belong to this
      // load alone: `attempts` runs 5, 4, 3, 2, 1, and the failure at 1 is thrown.
      plugIn.getSecureData.mockReset().mockRejectedValue(misread);
      await expect(vault.loadSecret('token', question)).rejects.toMatchObject({ code: 'dismissed' });
      expect(plugIn.getSecureData).toHaveBeenCalledTimes(5);
    });
  });
});
