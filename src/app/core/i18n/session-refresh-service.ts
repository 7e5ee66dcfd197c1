import { inject, Injectable } from '@angular/core';
import { ContextProvider } from '../context/context-provider';
import { EventBus } from '../events/event-bus';

/** When the app is embedded in another page, keeps that page's session alive. */
@Injectable({ providedIn: 'root' })
export class SessionRefreshService {
  private readonly context = inject(ContextProvider);
  private readonly bus = inject(EventBus);

  refresh(): void {
    if (!this.context.isAppMobile) this.bus.publish('REFRESH_SESSION', undefined, true);
  }
}
