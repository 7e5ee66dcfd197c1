/*
 * Implements the app's phone abilities for a browser. What the app hands to the system, such as
 * exits, store pages, ratings, files and crash reports, is noted in the simulated phone's
 * `handedOver` lists, and dropped when no phone is simulated. Permissions and the connection are
 * asked of the simulated phone's helpers, and abilities without a counterpart resolve at once or
 * never emit.
 */
import { NEVER } from 'rxjs';
import { FileHelper } from '../../helpers/file-helper';
import { AskedRatingPrompt } from '../asked-rating-prompt';
import { base64Of } from '../base64-of';
import { IonicPlatform } from '../ionic-platform';
import {
  AndroidPermission,
  AndroidPermissions,
  AppInfo,
  AppTracking,
  CrashReporting,
  FileOpener,
  FileStore,
  Keyboard,
  NetworkStatus,
  RatingChoice,
  RatingTexts,
  SplashScreen,
  StatusBar,
  StorePage,
  TrackingStatus,
} from '../ports';
import { openTab } from './open-tab';
import { isOnline, permits, simulatedPhone } from './simulated-phone';

const now = (): string => new Date().toISOString();

/**
 * The fields are read once, at construction. Without a simulated phone all three are false, so the
 * app sees a plain web page.
 */
export class BrowserPlatform extends IonicPlatform {
  readonly isIos = simulatedPhone()?.platform === 'ios';
  readonly isAndroid = simulatedPhone()?.platform === 'android';
  readonly isNative = this.isIos || this.isAndroid;
}

export class BrowserAppInfo extends AppInfo {
  readonly appUrlOpen$ = simulatedPhone()?.links$.asObservable() ?? NEVER;

  getInfo(): Promise<{ id: string; version: string }> {
    // There is no sensible fallback for an id or version, so callers must expect a rejection on a
    // plain web page.
    const phone = simulatedPhone();
    if (!phone) return Promise.reject(new Error('A web page is no installed app'));
    return Promise.resolve({ id: phone.id, version: phone.version });
  }

  exit(): Promise<void> {
    simulatedPhone()?.handedOver.exits.push(now());
    return Promise.resolve();
  }
}

export class BrowserKeyboard extends Keyboard {
  readonly keyboardWillShow$ = NEVER;
  readonly keyboardWillHide$ = NEVER;
}

export class BrowserStatusBar extends StatusBar {
  setStyle = nothing;
  setBackgroundColor = nothing;
}

export class BrowserSplashScreen extends SplashScreen {
  hide = nothing;
}

export class BrowserNetworkStatus extends NetworkStatus {
  getStatus(): Promise<{ connected: boolean }> {
    return Promise.resolve({ connected: isOnline() });
  }
}

export class BrowserStorePage extends StorePage {
  open(): Promise<void> {
    simulatedPhone()?.handedOver.storePages.push(now());
    return Promise.resolve();
  }
}

export class BrowserRatingPrompt extends AskedRatingPrompt {
  override prompt(texts: RatingTexts): Promise<RatingChoice> {
    // Noted before the question is shown, so a prompt counts even while it is unanswered.
    simulatedPhone()?.handedOver.ratings.push(texts);
    return super.prompt(texts);
  }
}

export class BrowserAppTracking extends AppTracking {
  getStatus(): Promise<TrackingStatus> {
    return Promise.resolve(permits('tracking') ? 'authorized' : 'denied');
  }
  /**
   * Shows no prompt: asking gives the same answer as reading the status.
   */
  request = () => this.getStatus();
}

export class BrowserAndroidPermissions extends AndroidPermissions {
  /**
   * One refusal makes the whole request false, and an empty list is granted. Anything but `CAMERA`
   * counts as storage.
   */
  request(permissions: readonly AndroidPermission[]): Promise<boolean> {
    return Promise.resolve(
      permissions.every((permission) => permits(permission === 'CAMERA' ? 'camera' : 'storage')),
    );
  }
}

/** By their simulated file URLs. */
const files = new Map<string, File>();

export class BrowserFileStore extends FileStore {
  write(path: string, content: string): Promise<{ uri: string }> {
    const uri = `file:///data/${path}`;
    // `base64Of` drops a data URL's prefix if there is one, and a neutral one is put back, so both
    // forms of content are read alike. Writing to the same path again replaces the file.
    files.set(uri, FileHelper.dataURLtoFile(`data:;base64,${base64Of(content)}`, path));
    return Promise.resolve({ uri });
  }
}

/** Any other kind could run scripts as a page of the app. */
const SHOWN_IN_A_TAB = /^(application\/pdf|text\/plain|image\/(jpeg|png|gif))\b/;

export class BrowserFileOpener extends FileOpener {
  /**
   * Finds only what `BrowserFileStore` has written since the page was loaded, as the map lives in
   * memory.
   */
  open(uri: string, mimeType: string): Promise<void> {
    const file = files.get(uri);
    if (!file) return Promise.reject(new Error(`No file at ${uri}`));
    simulatedPhone()?.handedOver.files.push({ path: file.name, mimeType });
    // The slice copies the whole file only to give it the caller's type, which decides how the tab
    // shows it.
    const address = URL.createObjectURL(file.slice(0, file.size, mimeType));
    // `text/html` or `image/svg+xml`, for instance, fail the test and are downloaded under the
    // file's name.
    if (SHOWN_IN_A_TAB.test(mimeType)) openTab(address);
    else Object.assign(document.createElement('a'), { href: address, download: file.name }).click();
    return Promise.resolve();
  }
}

/**
 * User ids and log lines go into the same list, in the order in which they came.
 */
export class BrowserCrashReporting extends CrashReporting {
  setUserId(user: { userId: string }): Promise<void> {
    simulatedPhone()?.handedOver.crashReports.push(user);
    return Promise.resolve();
  }

  log(line: { message: string }): Promise<void> {
    simulatedPhone()?.handedOver.crashReports.push(line);
    return Promise.resolve();
  }
}

/** For abilities that a browser lacks. */
function nothing(): Promise<void> {
  return Promise.resolve();
}
