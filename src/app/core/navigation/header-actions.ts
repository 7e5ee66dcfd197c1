import { inject, Injectable } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EventBus } from '../events/event-bus';
import { BreadcrumbStore } from './breadcrumb-store';
import { PageStack } from './page-stack';

/** Where the buttons of the current page's header lead. */
@Injectable({ providedIn: 'root' })
export class HeaderActions {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly breadcrumb = toSignal(inject(BreadcrumbStore).getBreadcrumb());

  back(): void {
    const { eventType, backRouterLink } = this.breadcrumb() ?? {};
    if (backRouterLink) void this.pages.backTo(backRouterLink);
    else if (eventType) this.exit();
    else void this.pages.back();
  }

  exit(): void {
    const { eventType, eventData } = this.breadcrumb() ?? {};
    if (eventType) this.bus.publish(eventType, eventData as never);
    else this.back();
  }

  /** The phone's or the browser's back button: acts as the header's back button, or else as its close button. */
  systemBack(): void {
    const { hasBack, hasClose, eventType } = this.breadcrumb() ?? {};
    if (hasBack) this.back();
    else if (hasClose || eventType) this.exit();
    else void this.pages.back();
  }
}
