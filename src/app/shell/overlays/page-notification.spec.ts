/*
 * Drives the shared notice through the event bus, as the rest of the app does, and reads the
 * result from the rendered paragraphs and buttons. The cases cover which notice wins when several
 * arrive: a later one normally replaces the earlier, a network failure may reword it, and an
 * expired session holds its place. An answer that was lost has to stay visible through all of
 * this.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { LoginHelper } from '@core/auth/login-helper';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { NotificationData } from '@core/events/shell-events';
import { provideTestApp } from '@core/testing/test-app';
import { PageNotification } from './page-notification';

describe('the notice', () => {
  const logout = vi.fn();
  let fixture: ComponentFixture<PageNotification>;
  let bus: EventBus;

  const element = (): HTMLElement => fixture.nativeElement;
  // Reads the first paragraph only, which is the notice itself; undefined means that nothing is
  // shown.
  const text = (): string | undefined => element().querySelector('p')?.textContent;
  const buttons = (): HTMLButtonElement[] => [...element().querySelectorAll('button')];
  const labels = (): string[] => buttons().map(({ textContent }) => textContent.trim());
  const notify = async (notice: NotificationData): Promise<void> => {
    bus.publish('NOTIFICATION', notice);
    await fixture.whenStable();
  };

  beforeEach(() => {
    // The last test reads the logout flag from here, so one left by another test would spoil it.
    sessionStorage.clear();
    logout.mockReset();
    // Replaces the dialog's native methods, so that the tests need no DOM that implements them.
    Object.assign(HTMLDialogElement.prototype, { showModal: vi.fn(), close: vi.fn() });
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: LoginHelper, useValue: { logout } }],
    });
    fixture = TestBed.createComponent(PageNotification);
    bus = TestBed.inject(EventBus);
  });

  it('is replaced by the next one, and only that one’s callback runs', async () => {
    const first = vi.fn();
    const second = vi.fn();
    await notify({ content: 'first', action: 'DEFAULT', actionLabel: 'own', callbackAction: first });
    expect([text(), labels()]).toEqual(['first', ['own']]);
    await notify({ content: 'second', action: 'CONFIRMATION', callbackAction: second });
    expect([text(), labels()]).toEqual([
      'second',
      ['notification.action.understood', 'component.common.cancel'],
    ]);
    // The first button is the one that acts; cancel comes second.
    buttons()[0]?.click();
    await fixture.whenStable();
    expect(labels()).toEqual([]);
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  // Each row gives the action, the content and the text expected once the network is reported
  // missing. Only an ordinary DEFAULT notice is reworded; a lost answer, a question and a restart
  // notice keep their text.
  it.each<[NotificationData['action'], string, string]>([
    ['DEFAULT', 'the notice', 'component.login.notifications.no-internet'],
    ['DEFAULT', LostAnswer.TEXT, LostAnswer.TEXT],
    ['CONFIRMATION', 'the notice', 'the notice'],
    ['CLOSE_APP', 'the notice', 'the notice'],
  ])('%s of "%s" still leads on when the network is missing, and says %s', async (action, content, shown) => {
    const callbackAction = vi.fn();
    await notify({ content, action, callbackAction });
    bus.publish('HTTP_OFFLINE');
    await fixture.whenStable();
    expect(text()).toBe(shown);
    // In the first row the notice was replaced by one that names the cause, so this also proves
    // that the callback was carried over.
    buttons()[0]?.click();
    expect(callbackAction).toHaveBeenCalledOnce();
  });

  it('says nothing of an expired session to somebody who has none', async () => {
    bus.publish('HTTP_UNAUTHORIZED');
    await fixture.whenStable();
    expect(text()).toBeUndefined();
  });

  it('also tells of a demand that may have arrived, until that was read', async () => {
    const paragraphs = () => [...element().querySelectorAll('p')].map(({ textContent }) => textContent);
    const lost: NotificationData = { content: LostAnswer.TEXT, action: 'DEFAULT' };
    const expired = 'component.login.notifications.session-expired';
    // Without an employee id the unauthorized event would be ignored, as in the test before.
    TestBed.inject(UserProvider).setEmployeeId('1-2-3');
    await notify(lost);
    // Acting on the notice closes it and marks the lost answer as read, so the session notice then
    // stands alone.
    buttons()[0]?.click();
    bus.publish('HTTP_UNAUTHORIZED');
    await fixture.whenStable();
    expect(paragraphs()).toEqual([expired]);
    // This notice may not replace the way to the sign-in, yet it is still remembered as a lost
    // answer and appears as a second paragraph.
    await notify(lost);
    expect(paragraphs()).toEqual([expired, LostAnswer.TEXT]);
  });

  it('that takes the place of an unread lost answer does not hide it', async () => {
    await notify({ content: LostAnswer.TEXT, action: 'DEFAULT' });
    await notify({ content: 'error.try-later', action: 'DEFAULT' });
    // Looks at the whole text because the lost answer now stands below the notice, not in it.
    expect(element().textContent).toContain(LostAnswer.TEXT);
  });

  it('keeps the way back to the sign-in on screen, whatever else fails', async () => {
    TestBed.inject(UserProvider).setEmployeeId('1-2-3');
    bus.publish('HTTP_UNAUTHORIZED');
    // Both kinds are tried because both are held back while the session notice is on screen.
    for (const action of ['DEFAULT', 'CONFIRMATION'] as const) await notify({ content: 'an error', action });
    expect(text()).toBe('component.login.notifications.session-expired');

    buttons()[0]?.click();
    // The progress notice has no action, so here it is the running logout that holds the error
    // back.
    await notify({ content: 'an error', action: 'DEFAULT' });
    expect([text(), labels()]).toEqual(['component.login.notifications.logout-progress', []]);
    // One click means one logout, and the flag is in session storage by then.
    expect([logout.mock.calls.length, sessionStorage.getItem('ngx_logout')]).toEqual([1, 'true']);
  });
});
