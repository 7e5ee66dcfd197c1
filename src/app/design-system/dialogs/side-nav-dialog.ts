/*
 * Keeps the open side panels in a queue that is used as a stack, and tells each caller the result
 * of its panel. Opening appends an entry with its own subject, then publishes an event; closing
 * takes off the tail, sends the result through that subject and publishes another event. Callers
 * all get the same root-wide ref, which stands for whatever panel is on top at the moment of the
 * call.
 */
import { inject, Injectable } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { valueSet } from '@core/models/value-set';
import { Observable, Subject } from 'rxjs';
import type { DialogData } from './dialog-data';
import { LinkedQueue } from './linked-list';

export const SideNavDialogEvent = valueSet('SIDE_NAV_DIALOG_OPEN', 'SIDE_NAV_DIALOG_CLOSE');

/**
 * Adds both names to the type map of the bus; `undefined` means that they carry no data.
 */
declare module '@core/events/app-events' {
  interface AppEvents {
    SIDE_NAV_DIALOG_OPEN: undefined;
    SIDE_NAV_DIALOG_CLOSE: undefined;
  }
}

export interface SideNavConfig {
  padding?: string;
  titleMargin?: string;
  contentClass?: string;
}

interface SidePanel {
  data: DialogData;
  config: SideNavConfig;
  closed: Subject<unknown>;
}

/** The open side panels; the one opened last is on top. */
@Injectable({ providedIn: 'root' })
export class SideNavHelper {
  private readonly panels = new LinkedQueue<SidePanel>();

  addSideNav(data: DialogData, config: SideNavConfig = {}): void {
    this.panels.enqueue({ data, config, closed: new Subject() });
  }

  getCurrentData(): DialogData | undefined {
    return this.panels.tail?.data;
  }

  getCurrentConfig(): SideNavConfig | undefined {
    return this.panels.tail?.config;
  }

  getCurrentCloseSubject(): Subject<unknown> | undefined {
    return this.panels.tail?.closed;
  }

  removeSideNav(): void {
    this.panels.removeTail();
  }
}

/** Always refers to the panel on top. */
@Injectable({ providedIn: 'root' })
export class SideNavDialogRef {
  private readonly bus = inject(EventBus);
  private readonly panels = inject(SideNavHelper);

  close(value?: unknown): void {
    const closed = this.panels.getCurrentCloseSubject();
    if (!closed) return;
    // Removed before the result is emitted: the caller may open the next panel at once.
    this.panels.removeSideNav();
    closed.next(value);
    closed.complete();
    // A subscriber that opens the next panel does so during `next`, so its open event comes before
    // this one. A close event therefore does not mean that no panel is left.
    this.bus.publish('SIDE_NAV_DIALOG_CLOSE');
  }

  /**
   * Ask for it right after `open`: once another panel is on top, this returns that one's subject.
   * It is undefined while nothing is open.
   */
  afterClosed(): Observable<unknown> | undefined {
    return this.panels.getCurrentCloseSubject();
  }
}

@Injectable({ providedIn: 'root' })
export class SideNavDialogService {
  private readonly bus = inject(EventBus);
  private readonly panels = inject(SideNavHelper);
  private readonly ref = inject(SideNavDialogRef);

  open(data: DialogData, config?: SideNavConfig): SideNavDialogRef {
    // Added before the event, so that whoever answers it finds the new panel on top.
    this.panels.addSideNav(data, config);
    this.bus.publish('SIDE_NAV_DIALOG_OPEN');
    return this.ref;
  }
}
