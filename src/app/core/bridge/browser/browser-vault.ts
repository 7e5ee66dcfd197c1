import { StorageHelper } from '../../storage/storage-helper';
import { BiometricVault, SensorKind, VaultError, VaultQuestion } from '../ports';
import { phoneWords } from './phone-words';
import { simulatedPhone } from './simulated-phone';

/**
 * Keeps its secrets in the clear in local storage, so that they outlive the closing of the page as those of a real
 * vault do. Only a stand-in may do that: what it holds opens nothing but the accounts of the local keeper.
 */
const PLACE = 'simulated-phone.vault';

export class BrowserVault extends BiometricVault {
  async isAvailable(): Promise<SensorKind> {
    const sensor = simulatedPhone()?.sensor ?? 'none';
    if (sensor === 'none') throw new VaultError('unusable');
    return Promise.resolve(sensor);
  }

  async prompt({ title, cancelText }: VaultQuestion): Promise<void> {
    const { ask } = await import('../ask');
    const words = phoneWords();
    const answers = [
      { label: words.allow, value: true },
      { label: cancelText, value: false },
    ];
    const text = words[(await this.isAvailable()) === 'face' ? 'face' : 'finger'];
    if (!(await ask({ title, text, answers }))) throw new VaultError('dismissed');
  }

  hasSecret(name: string): Promise<boolean> {
    return Promise.resolve(name in this.read());
  }

  storeSecret(name: string, secret: string): Promise<void> {
    StorageHelper.setJsonLocalStorage(PLACE, { ...this.read(), [name]: secret });
    return Promise.resolve();
  }

  async loadSecret(name: string, question: VaultQuestion): Promise<string> {
    await this.prompt(question);
    const secret = this.read()[name];
    if (secret === undefined) throw new VaultError('unusable');
    return secret;
  }

  clearSecret(name: string): Promise<void> {
    StorageHelper.setJsonLocalStorage(PLACE, { ...this.read(), [name]: undefined });
    return Promise.resolve();
  }

  private read(): Partial<Record<string, string>> {
    return StorageHelper.getJsonLocalStorage(PLACE);
  }
}
