/*
 * Reports failures of the profile pages in two ways: as an event published at once, or as an
 * operator that is put into a stream.
 */
import { inject, Injectable } from '@angular/core';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { MonoTypeOperatorFunction } from 'rxjs';
import { ProfileStore } from './profile-store';

/** The part of `ProfileFacade` that reports failures. */
@Injectable({ providedIn: 'root' })
export class ProfileNotices {
  private readonly store = inject(ProfileStore);
  private readonly bus = inject(EventBus);
  private readonly requests = inject(Requests);

  /**
   * An arrow field, so it can be passed as a callback; `reportFailure` is an ordinary method and
   * must be called on the instance.
   */
  readonly setPageInError = (): void => this.bus.publish('ERROR_POPUP_EVENT', this.options);

  /**
   * Sends the same event and text as `ProfileFacade.loadManageProfileCards` does when there are no
   * cards.
   */
  readonly pageUnavailable = (): void =>
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { errorMessage: 'error.page.not-available' });

  /** `setPageInError` as an operator: the stream then completes without a value. */
  reportFailure<T>(): MonoTypeOperatorFunction<T> {
    return this.requests.reportFailure('notice', this.options);
  }

  private get options() {
    return this.store.state.displayPopupErrorOptions ?? undefined;
  }
}
