import type { ApplicationRef } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';

/** Whether the address asks for a page for developers: then the app does not start. */
export function openDevPage(): boolean {
  if (!window.location.pathname.startsWith('/dev/gallery')) return false;
  void import('./gallery/start').then(({ startGallery }) => startGallery());
  return true;
}

declare global {
  interface Window {
    /** Of the running application: journeys raise here what no page raises yet. */
    eventBus?: EventBus;
    pageStack?: PageStack;
  }
}

export const handOver = ({ injector }: ApplicationRef): void => {
  window.eventBus = injector.get(EventBus);
  window.pageStack = injector.get(PageStack);
};
