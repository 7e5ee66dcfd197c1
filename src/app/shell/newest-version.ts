import { EnvironmentProviders, inject, Injectable } from '@angular/core';
import { provideServiceWorker, SwUpdate } from '@angular/service-worker';
import { nativeShell } from '@core/bridge/native/native-phone';
import { AppEnvironment } from '@core/config/app-environment';
import { deployment } from '@core/config/deployment';

/** How long a start waits for the files of a newer version. */
const PATIENCE = 4000;

/**
 * In a browser, a service worker caches the running version, so that its chunks still load after a deployment. Native
 * shells bundle their files and need none.
 */
export const provideKeptFiles = (): EnvironmentProviders =>
  provideServiceWorker('ngsw-worker.js', {
    enabled: AppEnvironment.production && !deployment.local && !nativeShell(),
  });

/**
 * The cache would start occasional users on a version that is months old. So each start checks for an update and
 * reloads before anybody has signed in.
 */
@Injectable({ providedIn: 'root' })
export class NewestVersion {
  private readonly updates = inject(SwUpdate, { optional: true });

  /** False when the page is about to be loaded again. */
  async isRunning(): Promise<boolean> {
    if (!this.updates?.isEnabled || !navigator.serviceWorker.controller) return true;
    const tooLate = new Promise<false>((resolve) => setTimeout(resolve, PATIENCE, false));
    const hasNewer = await Promise.race([this.updates.checkForUpdate().catch(() => false), tooLate]);
    if (hasNewer) window.location.reload();
    return !hasNewer;
  }
}
