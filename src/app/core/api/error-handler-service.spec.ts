/*
 * Drives the error service through the event bus alone, as stores do, and watches what comes out:
 * notices on the bus, page changes on a fake stack and calls of a stubbed helper method. The
 * notices pass through the real helper, so the tests also cover how the service reacts to its own
 * notice.
 */
import { TestBed } from '@angular/core/testing';
import { PageNotificationHelper } from '../device/page-notification-helper';
import { EventBus } from '../events/event-bus';
import type { NotificationData } from '../events/shell-events';
import { PageStack } from '../navigation/page-stack';
import { LostAnswer } from './accept-unreadable-answer';
import { ErrorHandlerService } from './error-handler-service';

describe('the notices of errors', () => {
  const pages = { forward: vi.fn() };
  let bus: EventBus;
  let notices: NotificationData[];
  let pageUnavailable: ReturnType<typeof vi.spyOn>;

  beforeEach(() => {
    // The fake is shared by all tests, so calls of an earlier one would otherwise count here.
    pages.forward.mockClear();
    notices = [];
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: pages }] });
    bus = TestBed.inject(EventBus);
    bus.of('NOTIFICATION').subscribe((notice) => notices.push(notice));
    pageUnavailable = vi
      .spyOn(TestBed.inject(PageNotificationHelper), 'pageUnavailable')
      .mockReturnValue(undefined);
    // Nothing calls the service; injecting it runs the constructor, which subscribes. Events
    // published before this line would be lost to it.
    TestBed.inject(ErrorHandlerService);
  });

  it('show one error at a time and lead on once it is closed', () => {
    bus.publish('ERROR_POPUP_EVENT', { redirectUrl: 'saving', redirectOptions: { animated: false } });
    bus.publish('ERROR_POPUP_EVENT', { errorMessage: 'another' });
    // The second error is dropped, not queued: its text never appears, even later.
    expect(notices.map(({ content }) => content)).toEqual(['error.try-later']);
    expect(pages.forward).not.toHaveBeenCalled();

    // Stands for the user closing the notice: the callback frees the way for the next error and
    // then goes to the given page.
    notices[0]?.callbackAction?.();
    expect(pages.forward).toHaveBeenCalledWith('saving', { animated: false });
    bus.publish('ERROR_POPUP_EVENT', { errorMessage: 'another' });
    expect(notices).toHaveLength(2);
  });

  it('show the next error after one that another notice has replaced', () => {
    bus.publish('ERROR_POPUP_EVENT');
    // A notice from elsewhere resets the flag, although the first error's callback never ran;
    // without that, later errors would stay hidden.
    bus.publish('NOTIFICATION', { content: 'another', action: 'DEFAULT' });
    bus.publish('ERROR_POPUP_EVENT');
    expect(notices.map(({ content }) => content)).toEqual(['error.try-later', 'another', 'error.try-later']);
  });

  it('tell of a demand that may have arrived, also over an error that advises to try again', () => {
    bus.publish('ERROR_POPUP_EVENT');
    // This text is the one exception to showing a single error at a time.
    bus.publish('ERROR_POPUP_EVENT', { errorMessage: LostAnswer.TEXT });
    expect(notices.map(({ content }) => content)).toEqual(['error.try-later', LostAnswer.TEXT]);
  });

  it('leave the page that has nothing to show, unless told otherwise', () => {
    bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
    bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { errorMessage: 'm', errorTitle: 't', navigateBack: false });
    // An event without data reaches the helper as four undefined arguments, which leaves the
    // defaults to the helper.
    expect(pageUnavailable.mock.calls).toEqual([
      [undefined, undefined, undefined, undefined],
      ['m', 't', false, undefined],
    ]);
  });
});
