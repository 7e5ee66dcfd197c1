import type { Observable } from 'rxjs';

/*
 * What the app asks of the phone, one port per ability. `provideBridge` fills each with the plug-in of the native
 * shell or with a stand-in that serves in a browser; nobody else asks where the app runs.
 */

export abstract class PhonePlatform {
  abstract readonly isNative: boolean;
  abstract readonly isIos: boolean;
  abstract readonly isAndroid: boolean;
  abstract ready(): Promise<void>;
  /** The app goes to the background. */
  abstract readonly pause$: Observable<void>;
  /** The hardware back button; the highest priority answers alone. Gives a function that ends the watch. */
  abstract onBackButton(priority: number, answer: () => void): () => void;
}

export abstract class AppInfo {
  abstract getInfo(): Promise<{ id: string; version: string }>;
  abstract exit(): Promise<void>;
  /** A link has opened the app. */
  abstract readonly appUrlOpen$: Observable<{ url: string }>;
}

export type BrowserTarget = '_blank' | '_system';

export interface BrowserHandle {
  readonly loadStart$: Observable<{ url: string }>;
  readonly loadStop$: Observable<{ url: string }>;
  readonly loadError$: Observable<{ url: string; message?: string }>;
  readonly message$: Observable<{ data: unknown }>;
  /** Closed by the employee or by `close`; the other streams end with it. */
  readonly exit$: Observable<void>;
  show(): void;
  close(): void;
}

export abstract class InAppBrowser {
  /** `options` as the plug-in reads them: "hidden=yes,zoom=no". */
  abstract open(url: string, target: BrowserTarget, options: string, extra?: unknown): BrowserHandle;
}

export type SensorKind = 'finger' | 'face' | 'biometric';

export abstract class BiometricVault {
  /** Rejects when no sensor can be used. */
  abstract isAvailable(): Promise<SensorKind>;
  /** The system's own question, without a secret. */
  abstract prompt(options: { title: string; cancelText: string }): Promise<void>;
  abstract storeSecret(
    secret: string,
    options: { title: string; secretOption: string; invalidateOnEnrollment: boolean },
  ): Promise<void>;
  /** Asks the employee, then reads; rejects when dismissed, unreadable or empty. */
  abstract loadSecret(options: { title: string; cancelText: string; secretOption: string }): Promise<string>;
  abstract clearSecret(): Promise<void>;
  /** The `code` of a failure that means the employee has dismissed the question. */
  abstract readonly dismissedCode: string | number;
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
  /** By the store's id on iOS, by the package's on Android. */
  abstract open(id: string): Promise<void>;
}

export interface RatingPromptOptions {
  iosStoreId: string;
  androidPackage: string;
}

export abstract class RatingPrompt {
  abstract prompt(options: RatingPromptOptions): Promise<void>;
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
  abstract start(parent: string): Promise<void>;
  /** The picture as Base64 JPEG. */
  abstract capture(quality: number): Promise<string>;
  abstract stop(): Promise<void>;
}

export abstract class FileStore {
  /** Writes into the app's own data folder and gives the file's address. */
  abstract write(path: string, base64: string, mimeType: string): Promise<{ uri: string }>;
}

export abstract class FileOpener {
  abstract open(uri: string, mimeType: string): Promise<void>;
}

export abstract class CrashReporting {
  abstract setUserId(options: { userId: string }): Promise<void>;
  abstract log(options: { message: string }): Promise<void>;
}
