import { EnvironmentProviders, makeEnvironmentProviders, Type } from '@angular/core';
import { AskedRatingPrompt } from './asked-rating-prompt';
import { BrowserCamera } from './browser/browser-camera';
import {
  BrowserAndroidPermissions,
  BrowserAppInfo,
  BrowserAppTracking,
  BrowserCrashReporting,
  BrowserFileOpener,
  BrowserFileStore,
  BrowserKeyboard,
  BrowserNetworkStatus,
  BrowserPlatform,
  BrowserRatingPrompt,
  BrowserSplashScreen,
  BrowserStatusBar,
  BrowserStorePage,
} from './browser/browser-phone';
import { BrowserVault } from './browser/browser-vault';
import { FrameInAppBrowser } from './browser/frame-in-app-browser';
import { openOutsideLinksInTabs } from './browser/outside-links';
import { simulatedPhone } from './browser/simulated-phone';
import { NativeInAppBrowser } from './native/native-in-app-browser';
import {
  NativeAndroidPermissions,
  NativeAppInfo,
  NativeAppTracking,
  NativeCameraPreview,
  NativeCrashReporting,
  NativeFileOpener,
  NativeFileStore,
  NativeKeyboard,
  NativeNetworkStatus,
  NativePlatform,
  nativeShell,
  NativeSplashScreen,
  NativeStatusBar,
  NativeStorePage,
} from './native/native-phone';
import { NativeVault } from './native/native-vault';
import * as ports from './ports';

/** Each port with its native and its browser implementation. */
const SIDES: readonly (readonly [port: unknown, native: Type<unknown>, browser: Type<unknown>])[] = [
  [ports.PhonePlatform, NativePlatform, BrowserPlatform],
  [ports.AppInfo, NativeAppInfo, BrowserAppInfo],
  [ports.InAppBrowser, NativeInAppBrowser, FrameInAppBrowser],
  [ports.BiometricVault, NativeVault, BrowserVault],
  [ports.Keyboard, NativeKeyboard, BrowserKeyboard],
  [ports.StatusBar, NativeStatusBar, BrowserStatusBar],
  [ports.SplashScreen, NativeSplashScreen, BrowserSplashScreen],
  [ports.NetworkStatus, NativeNetworkStatus, BrowserNetworkStatus],
  [ports.StorePage, NativeStorePage, BrowserStorePage],
  [ports.RatingPrompt, AskedRatingPrompt, BrowserRatingPrompt],
  [ports.AppTracking, NativeAppTracking, BrowserAppTracking],
  [ports.AndroidPermissions, NativeAndroidPermissions, BrowserAndroidPermissions],
  [ports.CameraPreview, NativeCameraPreview, BrowserCamera],
  [ports.FileStore, NativeFileStore, BrowserFileStore],
  [ports.FileOpener, NativeFileOpener, BrowserFileOpener],
  [ports.CrashReporting, NativeCrashReporting, BrowserCrashReporting],
];

/** Provides the ports: native plug-ins on a phone, simulated ones in a browser. */
export const provideBridge = (): EnvironmentProviders => {
  const isNative = nativeShell() !== undefined;
  // Its settings are in the initial URL, which the router soon replaces.
  if (!isNative) simulatedPhone();
  if (!isNative) openOutsideLinksInTabs();
  return makeEnvironmentProviders(
    SIDES.map(([provide, native, browser]) => ({ provide, useClass: isNative ? native : browser })),
  );
};
