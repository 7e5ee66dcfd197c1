import { Subject } from 'rxjs';
import { deployment } from '../../config/deployment';
import { StorageHelper } from '../../storage/storage-helper';
import type { RatingTexts } from '../ports';
import { pressBackButton } from './browser-history';
import { phoneWords } from './phone-words';

/*
 * In a local build the page plays a phone. Its first address says which one; restarts of the app and reloads keep it:
 *
 *   ?phone=android|ios|none             none: an ordinary web page, outside the native shell
 *   &sensor=finger|face|none
 *   &version=5.12.0                     of the installed app
 *   &refused=camera,storage,tracking    what the phone's owner does not permit
 *
 * `window.simulatedPhone` is the hand of its owner, and shows what the app has handed over.
 */

type Kind = 'android' | 'ios' | 'none';
type Sensor = 'finger' | 'face' | 'none';

interface Settings {
  phone: Kind;
  sensor: Sensor;
  version: string;
  refused: string;
}

const STORED = 'simulated-phone';

const readSettings = (): Settings => {
  const address = new URLSearchParams(window.location.search);
  const kept = StorageHelper.getJsonSessionStorage<Partial<Settings>>(STORED);
  const oneOf = <T extends string>(name: string, choices: readonly T[]): T | undefined =>
    choices.find((choice) => choice === address.get(name));
  const settings: Settings = {
    phone: oneOf('phone', ['android', 'ios', 'none']) ?? kept.phone ?? 'android',
    sensor: oneOf('sensor', ['finger', 'face', 'none']) ?? kept.sensor ?? 'finger',
    version: address.get('version') ?? kept.version ?? '5.12.0',
    refused: address.get('refused') ?? kept.refused ?? '',
  };
  StorageHelper.setJsonSessionStorage(STORED, settings);
  return settings;
};

type Permission = 'camera' | 'storage' | 'tracking';

export class SimulatedPhone {
  private readonly settings = readSettings();
  private hasNetwork = true;
  private consent?: { consent: string };

  readonly id = 'app.velmora.savings';
  readonly version = this.settings.version;
  readonly platform = this.settings.phone;
  readonly sensor = this.settings.sensor;
  readonly links$ = new Subject<{ url: string }>();

  /** Oldest first. */
  readonly handedOver = {
    crashReports: [] as ({ userId: string } | { message: string })[],
    /** The moments at which the app's store page was opened. */
    storePages: [] as string[],
    ratings: [] as RatingTexts[],
    tags: [] as { kind: string; record: unknown }[],
    files: [] as { path: string; mimeType: string }[],
    /** The moments at which the app minimised itself. */
    exits: [] as string[],
  };

  constructor() {
    // Where the tag manager's library is there already, the app does not load it from its vendor.
    Object.assign(window, {
      utag: {
        data: {},
        track: (kind: string, record: unknown) => this.handedOver.tags.push({ kind, record }),
        gdpr: {
          getCookieValues: () => this.consent,
          showConsentPreferences: () => void this.askForConsent(),
        },
      },
    });
  }

  isOnline(): boolean {
    return this.hasNetwork && navigator.onLine;
  }

  permits(permission: Permission): boolean {
    return !this.settings.refused.split(',').includes(permission);
  }

  /** Opens the app by a link, from a mail or another app. */
  openLink(url: string): void {
    this.links$.next({ url });
  }

  pressBack(): void {
    pressBackButton();
  }

  /** Another app comes to the front. */
  pause(): void {
    document.dispatchEvent(new Event('pause'));
  }

  loseNetwork(): void {
    this.hasNetwork = false;
  }

  findNetwork(): void {
    this.hasNetwork = true;
  }

  private async askForConsent(): Promise<void> {
    const { ask } = await import('../ask');
    const { consentTitle, consentText, allow, refuse } = phoneWords();
    const answers = [
      { label: allow, value: 'true' },
      { label: refuse, value: 'false' },
    ];
    const consent = await ask({ title: consentTitle, text: consentText, answers });
    if (consent) this.consent = { consent };
  }
}

declare global {
  interface Window {
    simulatedPhone?: SimulatedPhone;
  }
}

/** One phone for the page's life, across restarts. None in a deployment: there a browser is an ordinary web page. */
export const simulatedPhone = (): SimulatedPhone | undefined =>
  deployment.local ? (window.simulatedPhone ??= new SimulatedPhone()) : undefined;

export const isOnline = (): boolean => simulatedPhone()?.isOnline() ?? navigator.onLine;

/** Without a simulated phone the browser asks its user by itself. */
export const permits = (permission: Permission): boolean => simulatedPhone()?.permits(permission) ?? true;
