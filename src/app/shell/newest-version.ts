import { EnvironmentProviders, inject, Injectable } from '@angular/core';
import { provideServiceWorker, SwUpdate } from '@angular/service-worker';
import { nativeShell } from '@core/bridge/native/native-phone';
import { AppEnvironment } from '@core/config/app-environment';
import { deployment } from '@core/config/deployment';

/** How long a start waits for the files of a newer version. */
const PATIENCE = 4000;

/**
 * In a browser, a worker keeps the files of the version that runs, so that all its pages open even after the
 * server has moved on. The phone shells carry their files with them: there it would only hold on to old ones.
 */
export const provideKeptFiles = (): EnvironmentProviders =>
  provideServiceWorker('ngsw-worker.js', {
    enabled: AppEnvironment.production && !deployment.local && !nativeShell(),
  });

/**
 * Kept files would make people who come a few times a year start with a version that is months old. So a start looks
 * for a newer one and, if there is, begins again with it while nobody has signed in.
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
