import type { Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';

/*
 * What the app asks of the phone, one port per ability. `provideBridge` fills each with the plug-in of the native
 * shell or with a stand-in that serves in a browser; nobody else asks where the app runs.
 */

export abstract class PhonePlatform {
  abstract readonly isNative: boolean;
  abstract readonly isIos: boolean;
  abstract readonly isAndroid: boolean;
  abstract isTablet(): boolean;
  abstract ready(): Promise<void>;
  /** The app goes to the background. */
  abstract readonly pause$: Observable<void>;
  /**
   * The hardware back button: the highest priority handles it and may pass it on with `next`. Returns a function that
   * unsubscribes.
   */
  abstract onBackButton(priority: number, answer: (next: () => void) => void): () => void;
}

export abstract class AppInfo {
  abstract getInfo(): Promise<{ id: string; version: string }>;
  abstract exit(): Promise<void>;
  /** Emits the deep link that opened the app. */
  abstract readonly appUrlOpen$: Observable<{ url: string }>;
}

export type BrowserTarget = '_blank' | '_system';

/** One page of the in-app browser. What it reports does not depend on the application that opened it. */
export interface BrowserHandle {
  /** Also of addresses that no page serves, such as "scheme://close". */
  readonly loadStart$: Observable<{ url: string }>;
  readonly loadStop$: Observable<{ url: string }>;
  readonly loadError$: Observable<{ url: string; message?: string }>;
  readonly message$: Observable<{ data: unknown }>;
  /** Closed by the employee, by `close` or by the next page opened; the other streams end with it. */
  readonly exit$: Observable<void>;
  show(): void;
  close(): void;
}

/** Shows one page at a time over the app. */
export abstract class InAppBrowser {
  /**
   * `options` as the plug-in reads them: "hidden=yes,zoom=no". Addresses come from partners and from texts of the
   * CMS, so only those that cannot touch the app are opened. A path is one of the savers' web site.
   */
  open(url: string, target: BrowserTarget, options = '', extra?: unknown): BrowserHandle {
    const { protocol, href } = new URL(url, AppEnvironment.config.links.website);
    if (protocol === 'mailto:' || protocol === 'tel:') return this.openPage(href, '_system', options, extra);
    const isPage = protocol === 'https:' || protocol === 'http:';
    if (!isPage && !(target === '_blank' && href.startsWith('data:text/html;base64,'))) {
      throw new Error(`No page is opened at an address of the kind "${protocol}"`);
    }
    return this.openPage(href, target, options, extra);
  }

  protected abstract openPage(
    url: string,
    target: BrowserTarget,
    options: string,
    extra?: unknown,
  ): BrowserHandle;
}

export type SensorKind = 'finger' | 'face' | 'biometric';

export class VaultError extends Error {
  constructor(
    /** `dismissed`: the prompt was cancelled by the employee or the system. */
    readonly code: 'dismissed' | 'unusable',
    options?: ErrorOptions,
  ) {
    super(`Biometric vault: ${code}`, options);
  }
}

export interface VaultQuestion {
  title: string;
  cancelText: string;
}

/**
 * Secrets that only the phone's owner can read. The device's key store guards them; a change of the enrolled fingers
 * or faces makes them unreadable. Failures are a `VaultError`.
 */
export abstract class BiometricVault {
  /** Rejects when no sensor can be used. */
  abstract isAvailable(): Promise<SensorKind>;
  /** Shows the biometric prompt without reading a secret. */
  abstract prompt(question: VaultQuestion): Promise<void>;
  abstract hasSecret(name: string): Promise<boolean>;
  /** Shows no prompt. */
  abstract storeSecret(name: string, secret: string): Promise<void>;
  /** Shows the biometric prompt, then reads. */
  abstract loadSecret(name: string, question: VaultQuestion): Promise<string>;
  abstract clearSecret(name: string): Promise<void>;
}

export abstract class Keyboard {
  abstract readonly keyboardWillShow$: Observable<void>;
  abstract readonly keyboardWillHide$: Observable<void>;
}

export abstract class StatusBar {
  abstract setStyle(style: 'LIGHT' | 'DEFAULT'): Promise<void>;
  abstract setBackgroundColor(color: string): Promise<void>;
}

export abstract class SplashScreen {
  abstract hide(): Promise<void>;
}

export abstract class NetworkStatus {
  abstract getStatus(): Promise<{ connected: boolean }>;
}

export abstract class StorePage {
  /** The app's own page in the phone's store. */
  abstract open(): Promise<void>;
}

export interface RatingTexts {
  title: string;
  message: string;
  rate: string;
  later: string;
  refuse: string;
}

/** The button that the employee has chosen: rate, later, refuse. */
export type RatingChoice = 1 | 2 | 3;

export abstract class RatingPrompt {
  abstract prompt(texts: RatingTexts): Promise<RatingChoice>;
}

export type TrackingStatus = 'authorized' | 'denied' | 'notDetermined' | 'restricted';

export abstract class AppTracking {
  abstract getStatus(): Promise<TrackingStatus>;
  abstract request(): Promise<TrackingStatus>;
}

export type AndroidPermission =
  'READ_EXTERNAL_STORAGE' | 'WRITE_EXTERNAL_STORAGE' | 'READ_MEDIA_IMAGES' | 'CAMERA';

export abstract class AndroidPermissions {
  abstract request(permissions: readonly AndroidPermission[]): Promise<boolean>;
}

export abstract class CameraPreview {
  /** Shows the rear camera behind the page; rejects when it may not be used. */
  abstract start(): Promise<void>;
  /** The picture as Base64 JPEG. */
  abstract capture(quality: number): Promise<string>;
  abstract stop(): Promise<void>;
}

export abstract class FileStore {
  /** Writes Base64 or a data URL into the app's own data folder and gives the file's address. */
  abstract write(path: string, content: string): Promise<{ uri: string }>;
}

export abstract class FileOpener {
  abstract open(uri: string, mimeType: string): Promise<void>;
}

export abstract class CrashReporting {
  abstract setUserId(options: { userId: string }): Promise<void>;
  abstract log(options: { message: string }): Promise<void>;
}
