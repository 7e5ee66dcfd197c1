import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AppEnvironment } from '../config/app-environment';
import { deployment } from '../config/deployment';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';

type TagRecord = Record<string, unknown>;

/** The tag manager's library, as its vendor describes it. */
interface Utag {
  track: (kind: string, record: TagRecord) => void;
  data?: TagRecord;
  gdpr?: {
    getCookieValues: () => Partial<Record<string, string>> | undefined;
    showConsentPreferences?: () => void;
  };
}

declare global {
  interface Window {
    utag?: Utag;
    utag_cfg_ovrd?: { noview: boolean };
    utag_data?: TagRecord;
  }
}

/** Nothing, and so no tag manager, while a setting is missing. */
const libraryAddress = (): string | undefined => {
  const { account, profile, environment } = AppEnvironment.config.tealium;
  if (!account || !profile || !environment) return undefined;
  return `${deployment.tagLibraryRoot}/utag/${account}/${profile}/${environment}/utag.js`;
};

/** Hands records to the tag manager. Its library loads with the first one and outlives the app's restarts. */
@Injectable({ providedIn: 'root' })
export class TealiumUtagService {
  private readonly user = inject(UserProvider);
  private readonly address = libraryAddress();
  private readonly writtenKeys = new Set<string>();
  private library?: Promise<Utag | undefined>;

  constructor() {
    // The library must not report a view of its own when it loads.
    window.utag_cfg_ovrd = { noview: true };
    window.utag_data = {};
    inject(EventBus)
      .of('USER_AUTHENTIFIED')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.setUserDataInDataLayer());
    inject(DestroyRef).onDestroy(() => this.forgetUser());
  }

  view(record: TagRecord): void {
    this.track('view', record);
  }

  link(record: TagRecord): void {
    this.track('link', record);
  }

  setInDataLayer(key: string, value: unknown): void {
    if (!this.address) return;
    this.writtenKeys.add(key);
    for (const layer of [window.utag_data, window.utag?.data]) if (layer) layer[key] = value;
  }

  private setUserDataInDataLayer(): void {
    this.setInDataLayer('qrz.user_id_client_pwz', this.user.getUserData()?.serverCode);
    this.setInDataLayer('custom.codeEntreprise', this.user.getCompanyNumber() ?? undefined);
  }

  private forgetUser(): void {
    for (const key of this.writtenKeys) this.setInDataLayer(key, undefined);
  }

  private track(kind: 'view' | 'link', record: TagRecord): void {
    if (!this.address) return;
    if (window.utag) window.utag.track(kind, record);
    else void this.load(this.address).then((utag) => utag?.track(kind, record));
  }

  /** If the script fails to load, the queued records are lost and the next one retries. */
  private load(address: string): Promise<Utag | undefined> {
    return (this.library ??= new Promise((resolve) => {
      const script = document.createElement('script');
      script.async = true;
      script.src = address;
      script.onload = () => resolve(window.utag);
      script.onerror = () => {
        this.library = undefined;
        resolve(undefined);
      };
      document.head.append(script);
    }));
  }
}
