import { ApplicationRef } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { defineCustomElement as defineIonApp } from '@ionic/core/components/ion-app.js';
import { Subject } from 'rxjs';
import { appConfig } from './app.config';
import { AppRoot } from './app-root';

interface IonicOverlay extends HTMLElement {
  animated: boolean;
  canDismiss?: boolean;
  dismiss(data?: unknown, role?: string): Promise<boolean>;
}

const OVERLAYS = 'ion-modal, ion-popover, ion-alert, ion-action-sheet, ion-loading, ion-toast';

/** Emits each `ApplicationRef` that starts in this page. */
export const started$ = new Subject<ApplicationRef>();
let running: ApplicationRef | undefined;
let queue: Promise<void> = Promise.resolve();

/** Starts run in sequence; a failed one does not block the next. */
const enqueue = (task: () => Promise<void>): Promise<void> =>
  (queue = queue.then(task).catch((error: unknown) => console.error(error)));

/** `<ion-app>` stands in index.html and outlives every start; only what is inside it is made anew. */
const boot = async (): Promise<void> => {
  document.querySelector('ion-app')?.replaceChildren(document.createElement('app-root'));
  running = await bootstrapApplication(AppRoot, appConfig);
  // Ionic's config is only available from here on.
  defineIonApp();
  started$.next(running);
};

const shutdown = async (): Promise<void> => {
  // Overlays removed while open leak: dismiss them first, last opened first.
  for (const overlay of Array.from(document.querySelectorAll<IonicOverlay>(OVERLAYS)).reverse()) {
    overlay.animated = false;
    if ('canDismiss' in overlay) overlay.canDismiss = true;
    await overlay.dismiss(undefined, 'restart');
  }
  running?.destroy();
  running = undefined;
};

export const startApp = (): Promise<void> => enqueue(boot);

/** Ends the running application and starts a new one in the same page; nothing kept in memory survives. */
export const restartApp = (url = '/'): Promise<void> =>
  enqueue(async () => {
    await shutdown();
    // Before the new start, or its router would open the page that was just left.
    history.replaceState(null, '', url);
    await boot();
  });
