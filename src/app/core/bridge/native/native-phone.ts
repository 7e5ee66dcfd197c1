/*
 * Answers the app's ports with Capacitor plug-ins, so that callers see only the types of the port.
 * A plug-in's module is imported when a method needs it; the arguments are passed on and the
 * answer is cut down to what the port promises, while a failed import or call rejects the method's
 * promise. Events come through `heard`, which ties a plug-in's listener to a subscription. The
 * platform flags need no import: `nativeShell` reads them from a global on `window`.
 */
import type { PluginListenerHandle } from '@capacitor/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import { IonicPlatform } from '../ionic-platform';
import { base64Of } from '../base64-of';
import {
  AndroidPermission,
  AndroidPermissions,
  AppInfo,
  AppTracking,
  CameraPreview,
  CrashReporting,
  FileOpener,
  FileStore,
  Keyboard,
  NetworkStatus,
  SplashScreen,
  StatusBar,
  StorePage,
  TrackingStatus,
} from '../ports';

/*
 * Plug-ins are imported lazily, always as their module: a promise resolved with the plug-in's proxy would treat it as a
 * thenable.
 */

/** Capacitor's platform flags, available before any plug-in loads. */
interface NativeShell {
  isNativePlatform(): boolean;
  getPlatform(): string;
}

/**
 * Undefined in an ordinary web page, whether the `Capacitor` global is absent or says that it is
 * not native. Capacitor sets the global in a browser too, so its presence alone proves nothing.
 */
export const nativeShell = (): NativeShell | undefined => {
  const { Capacitor: shell } = window as { Capacitor?: NativeShell };
  return shell?.isNativePlatform() ? shell : undefined;
};

/**
 * `listen` runs anew for each subscription, so the plug-in is loaded and the listener added only
 * once somebody subscribes.
 */
const heard = <T>(listen: (hear: (event: T) => void) => Promise<PluginListenerHandle>): Observable<T> =>
  new Observable((subscriber) => {
    const listening = listen((event) => subscriber.next(event));
    // The handle arrives by a promise. Unsubscribing before that waits for it and then removes the
    // listener, which would otherwise stay registered.
    return () => void listening.then((handle) => handle.remove());
  });

export class NativePlatform extends IonicPlatform {
  readonly isNative = true;
  /**
   * Outside the shell the optional call gives undefined, so this flag and the next are false.
   */
  readonly isIos = nativeShell()?.getPlatform() === 'ios';
  readonly isAndroid = nativeShell()?.getPlatform() === 'android';
}

export class NativeAppInfo extends AppInfo {
  readonly appUrlOpen$ = heard<{ url: string }>(async (hear) => {
    const { App } = await import('@capacitor/app');
    return App.addListener('appUrlOpen', hear);
  });

  async getInfo(): Promise<{ id: string; version: string }> {
    const { App } = await import('@capacitor/app');
    return App.getInfo();
  }

  async exit(): Promise<void> {
    const { App } = await import('@capacitor/app');
    await App.exitApp();
  }
}

export class NativeKeyboard extends Keyboard {
  readonly keyboardWillShow$ = heard<undefined>(async (hear) => {
    const { Keyboard: plugIn } = await import('@capacitor/keyboard');
    // The plug-in's event carries the keyboard's height; the port's stream has no value, so it is
    // dropped here.
    return plugIn.addListener('keyboardWillShow', () => hear(undefined));
  });
  readonly keyboardWillHide$ = heard<undefined>(async (hear) => {
    const { Keyboard: plugIn } = await import('@capacitor/keyboard');
    return plugIn.addListener('keyboardWillHide', () => hear(undefined));
  });
}

export class NativeStatusBar extends StatusBar {
  /** The bar under it is the brand's dark one whatever the phone's own theme, so its text is white in each style. */
  async setStyle(): Promise<void> {
    const { StatusBar: plugIn, Style } = await import('@capacitor/status-bar');
    // Capacitor names the style after the background: `Dark` means light text for a dark bar.
    await plugIn.setStyle({ style: Style.Dark });
    // Whenever an Android phone is turned, the bridge sets its own style again.
    const { SystemBars, SystemBarsStyle, SystemBarType } = await import('@capacitor/core');
    // Without `bar` the style would reach the navigation bar as well.
    await SystemBars.setStyle({ style: SystemBarsStyle.Dark, bar: SystemBarType.StatusBar });
  }

  async setBackgroundColor(color: string): Promise<void> {
    const { StatusBar: plugIn } = await import('@capacitor/status-bar');
    await plugIn.setBackgroundColor({ color });
  }
}

export class NativeSplashScreen extends SplashScreen {
  async hide(): Promise<void> {
    const { SplashScreen: plugIn } = await import('@capacitor/splash-screen');
    await plugIn.hide();
  }
}

export class NativeNetworkStatus extends NetworkStatus {
  async getStatus(): Promise<{ connected: boolean }> {
    const { Network } = await import('@capacitor/network');
    return Network.getStatus();
  }
}

export class NativeStorePage extends StorePage {
  async open(): Promise<void> {
    const { AppReview } = await import('@capawesome/capacitor-app-review');
    // Only the App Store needs to be told which app it is.
    await AppReview.openAppStore({ appId: AppEnvironment.config.appleId });
  }
}

export class NativeAppTracking extends AppTracking {
  async getStatus(): Promise<TrackingStatus> {
    const { AppTrackingTransparency } = await import('capacitor-plugin-app-tracking-transparency');
    return (await AppTrackingTransparency.getStatus()).status;
  }

  /**
   * iOS asks its question only while the status is `notDetermined`; later calls give the answer
   * already made.
   */
  async request(): Promise<TrackingStatus> {
    const { AppTrackingTransparency } = await import('capacitor-plugin-app-tracking-transparency');
    return (await AppTrackingTransparency.requestPermission()).status;
  }
}

export class NativeAndroidPermissions extends AndroidPermissions {
  /**
   * True tells the caller to go on. `every` also holds for an empty list, so asking for nothing is
   * granted without loading a plug-in. `['CAMERA']` returns at once, while `['CAMERA',
   * 'READ_MEDIA_IMAGES']` goes on to the file plug-in, whose one answer then stands for the whole
   * list.
   */
  async request(permissions: readonly AndroidPermission[]): Promise<boolean> {
    // The camera's plug-in asks for its own permission when it starts.
    if (permissions.every((permission) => permission === 'CAMERA')) return true;
    const { Filesystem } = await import('@capacitor/filesystem');
    // Any state other than `granted`, such as `denied` or `prompt`, counts as a refusal.
    return (await Filesystem.requestPermissions()).publicStorage === 'granted';
  }
}

export class NativeCameraPreview extends CameraPreview {
  async start(): Promise<void> {
    const { CameraPreview: plugIn } = await import('@capacitor-community/camera-preview');
    // `toBack` puts the camera's picture behind the web view, so it can be seen only where the
    // page is transparent. `disableAudio` spares a question about the microphone.
    await plugIn.start({ position: 'rear', toBack: true, disableAudio: true });
  }

  async capture(quality: number): Promise<string> {
    const { CameraPreview: plugIn } = await import('@capacitor-community/camera-preview');
    return (await plugIn.capture({ quality })).value;
  }

  async stop(): Promise<void> {
    const { CameraPreview: plugIn } = await import('@capacitor-community/camera-preview');
    await plugIn.stop();
  }
}

export class NativeFileStore extends FileStore {
  async write(path: string, content: string): Promise<{ uri: string }> {
    const { Filesystem, Directory } = await import('@capacitor/filesystem');
    // On an iPhone this folder is missing at first. Any later use of it, such as `getUri`, keeps it out of the backups.
    const file = { path, directory: Directory.LibraryNoCloud };
    // Without an `encoding` the plug-in takes the data for Base64, so a data URL must lose its
    // head first: `data:application/pdf;base64,w6k=` becomes `w6k=`. `recursive` creates missing
    // folders on the way.
    await Filesystem.writeFile({ ...file, data: base64Of(content), recursive: true });
    // Comes after the write, so a failed write rejects before an address is given out.
    return Filesystem.getUri(file);
  }
}

export class NativeFileOpener extends FileOpener {
  async open(filePath: string, contentType: string): Promise<void> {
    const { FileOpener: plugIn } = await import('@capacitor-community/file-opener');
    await plugIn.open({ filePath, contentType });
  }
}

export class NativeCrashReporting extends CrashReporting {
  async setUserId(options: { userId: string }): Promise<void> {
    const { FirebaseCrashlytics } = await import('@capacitor-firebase/crashlytics');
    await FirebaseCrashlytics.setUserId(options);
  }

  /**
   * Crashlytics sends no report for a message alone; it attaches it to a later one.
   */
  async log(options: { message: string }): Promise<void> {
    const { FirebaseCrashlytics } = await import('@capacitor-firebase/crashlytics');
    await FirebaseCrashlytics.log(options);
  }
}
