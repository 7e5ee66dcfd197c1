import { inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { onEachVisit } from '@core/page/on-each-visit';

declare module '@core/events/app-events' {
  interface AppEvents {
    EXIT_ENDING: undefined;
  }
}

/** For the constructor of an ending page: the phone's back button runs `exit`. The header bar stays hidden. */
export function onEndingBack(exit: () => void): void {
  const bus = inject(EventBus);
  inject(BreadcrumbStore).setBreadcrumb(header({ back: false, exitEvent: 'EXIT_ENDING' }));
  onEachVisit(() => bus.of('EXIT_ENDING')).subscribe(exit);
}
