/*
 * Turns each HTTP_UNKNOWN event on the bus into HTTP_SERVER_OFFLINE or HTTP_OFFLINE, after asking
 * the phone for its network status. The listening starts in the constructor, so nothing is told
 * apart until something injects the service.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { concatMap } from 'rxjs';
import { NetworkStatus } from '../bridge/ports';
import { EventBus } from '../events/event-bus';

/** Tells a phone without a network from a keeper that does not answer. */
@Injectable({ providedIn: 'root' })
export class NetworkHelper {
  private readonly network = inject(NetworkStatus);

  constructor() {
    const bus = inject(EventBus);
    // The checks run one after another, so the verdicts come out in the order of the events.
    bus
      .of('HTTP_UNKNOWN')
      .pipe(
        concatMap(() => this.isConnected()),
        takeUntilDestroyed(),
      )
      .subscribe((connected) => bus.publish(connected ? 'HTTP_SERVER_OFFLINE' : 'HTTP_OFFLINE'));
  }

  async isConnected(): Promise<boolean> {
    return (await this.network.getStatus()).connected;
  }
}
