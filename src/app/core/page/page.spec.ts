/*
 * Tests visits, loads and writes against a real Ionic outlet, because their rules concern pages
 * that stay alive while covered. `enter` opens the first page, `cover` puts the second above it
 * and `comeBack` returns. Listeners in both pages write what they hear from `events` into `heard`,
 * so the order of its lines shows who was listening when. HTTP answers are given by hand through
 * `http`, which lets a test cover the page while a request is open.
 */
import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { ApplicationRef, Component, ErrorHandler, inject, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter, Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { map, Subject } from 'rxjs';
import { QueryProgressIndicator } from '../api/query-progress-indicator';
import { Requests } from '../api/requests';
import { EventBus } from '../events/event-bus';
import { PageStack } from '../navigation/page-stack';
import { provideTestApp, render } from '../testing/test-app';
import { createWrite } from './create-write';
import { loadOnVisit } from './load-on-visit';
import { onEachVisit } from './on-each-visit';

const FAILURE = { status: 500, statusText: 'Failed' };
/**
 * Outlives the tests; what one test hears is kept apart by emptying `heard`.
 */
const events = new Subject<string>();
let heard: string[];
let http: HttpTestingController;
const handleError = vi.fn();

@Component({ selector: 'app-listener', template: '' })
class Listener {
  readonly name = input.required<string>();

  constructor() {
    onEachVisit(() => {
      // A required input throws when read before it is set, so this line also proves that a visit
      // starts after the inputs are there.
      const name = this.name();
      return events.pipe(
        map((event) => {
          // Thrown inside `map`, it fails this listener's stream and leaves `events` usable for
          // the next visit.
          if (event === 'crash') throw new Error(event);
          return `${name} ${event}`;
        }),
      );
    }).subscribe((line) => heard.push(line));
  }
}

@Component({
  selector: 'app-first-page',
  imports: [Listener],
  template: '<app-listener name="first" /> @if (hasLateChild()) { <app-listener name="late" /> }',
})
class FirstPage {
  private readonly client = inject(HttpClient);
  readonly hasLateChild = signal(false);
  /**
   * Must stay above `save`, whose initializer reads it at once.
   */
  readonly onSuccess = vi.fn();
  /**
   * Sends a GET at each visit, so a request to `/load` is open after `enter` in every test, even
   * those that ignore it.
   */
  readonly load = loadOnVisit(() => this.client.get<string>('/load'));
  readonly save = createWrite((amount: number) => this.client.post('/save', amount), this.onSuccess);
}

@Component({ selector: 'app-second-page', imports: [Listener], template: '<app-listener name="second" />' })
class SecondPage {}

/**
 * Without animation, a move between pages has no transition to wait for.
 */
@Component({ imports: [IonRouterOutlet], template: '<ion-router-outlet [animated]="false" />' })
class Root {}

/**
 * The timeout lets promises that are already due run first; `whenStable` then waits for the
 * rendering, after which a visit begins.
 */
const settle = async (): Promise<void> => {
  await new Promise((resolve) => setTimeout(resolve));
  await TestBed.inject(ApplicationRef).whenStable();
};
const cover = () => TestBed.inject(PageStack).forward('/second').then(settle);
const comeBack = () => TestBed.inject(PageStack).backTo('/first').then(settle);

async function enter(): Promise<FirstPage> {
  // The outlet has to exist before the navigation, or there is nothing to put the page in.
  const { fixture } = await render(Root);
  await TestBed.inject(Router).navigateByUrl('/first').then(settle);
  return fixture.debugElement.query(By.directive(FirstPage)).componentInstance as FirstPage;
}

beforeEach(() => {
  heard = [];
  // The spy is shared by the whole file, so its calls are cleared for each test.
  handleError.mockClear();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp(),
      provideRouter([
        { path: 'first', component: FirstPage },
        { path: 'second', component: SecondPage },
      ]),
      { provide: ErrorHandler, useValue: { handleError } },
    ],
  });
  // Comes after the configuration, because the first `inject` closes the testing module to further
  // providers.
  http = TestBed.inject(HttpTestingController);
});

describe('onEachVisit', () => {
  it('listens only in the page in front, also from a component created during the visit', async () => {
    const page = await enter();
    // The child is created when the visit has already begun, and no page change follows that could
    // start it.
    page.hasLateChild.set(true);
    await settle();
    events.next('a');
    await cover();
    events.next('b');
    await comeBack();
    events.next('c');
    expect(heard).toEqual(['first a', 'late a', 'second b', 'first c', 'late c']);
  });

  it('starts again at the visit after a failure', async () => {
    await enter();
    events.next('crash');
    // Leaving and returning is what starts a new visit; the crash has ended the current one
    // without ending the subscription to page changes.
    await cover();
    await comeBack();
    events.next('a');
    expect(heard).toEqual(['first a']);
    expect(handleError).toHaveBeenCalledOnce();
  });

  it('listens until it is destroyed where there is no page', async () => {
    // Rendered without an outlet, so it counts as always in front and only its destruction ends
    // the listening.
    const { fixture } = await render(Listener, { name: 'dialog' });
    events.next('a');
    fixture.destroy();
    events.next('b');
    expect(heard).toEqual(['dialog a']);
  });
});

describe('loadOnVisit', () => {
  const shown = ({ load }: FirstPage) => [load.status(), load.value()];

  it('fails, and loads again on request', async () => {
    const page = await enter();
    http.expectOne('/load').flush(null, FAILURE);
    expect(shown(page)).toEqual(['failed', undefined]);
    const reloaded = page.load.reload();
    // Read before any answer: a reload after a failure goes back to `loading` synchronously.
    expect(shown(page)).toEqual(['loading', undefined]);
    http.expectOne('/load').flush('one');
    await reloaded;
    expect(shown(page)).toEqual(['ready', 'one']);
  });

  it('drops the request of a page that is left, and keeps the old value until the next visit has its own', async () => {
    const page = await enter();
    http.expectOne('/load').flush('one');
    // Opens a second request while `one` is shown; `cover` then cancels it.
    const reloaded = page.load.reload();
    await cover();
    // Would hang if leaving the page did not settle the promise of a pending reload.
    await reloaded;
    expect(http.expectOne('/load').cancelled).toBe(true);
    await comeBack();
    // The new visit has sent its request but has no answer, so the old value is still shown.
    expect(shown(page)).toEqual(['ready', 'one']);
    http.expectOne('/load').flush('two');
    expect(shown(page)).toEqual(['ready', 'two']);
  });
});

describe('createWrite', () => {
  const locks = ({ save }: FirstPage) => [save.pending(), TestBed.inject(QueryProgressIndicator).isWriting()];

  it('sends once, and stays locked until what follows the answer has settled', async () => {
    const page = await enter();
    // A placeholder until the promise below hands over its `resolve`.
    let arrive = (): void => undefined;
    page.onSuccess.mockReturnValue(new Promise<void>((resolve) => (arrive = resolve)));
    page.save.run(1);
    // Ignored, as the first run is pending; `expectOne` below would fail on two requests.
    page.save.run(2);
    // Clearing the flag from elsewhere must not release the lock that the running write holds.
    TestBed.inject(QueryProgressIndicator).setWriteQueryInProgress(false);
    http.expectOne('/save').flush('id');
    await settle();
    expect(page.onSuccess).toHaveBeenCalledExactlyOnceWith('id');
    // The answer has come, but the promise returned by `onSuccess` is still open, so both locks
    // hold.
    expect(locks(page)).toEqual([true, true]);
    arrive();
    await settle();
    expect(locks(page)).toEqual([false, false]);
  });

  it('outlives the visit, without the covered page reacting', async () => {
    const page = await enter();
    page.save.run(1);
    await cover();
    // Flushing a cancelled request throws, so this line also proves that leaving the page did not
    // cancel the write.
    http.expectOne('/save').flush('id');
    await settle();
    expect(page.onSuccess).not.toHaveBeenCalled();
    expect(locks(page)).toEqual([false, false]);
  });

  it('raises the notice after a failure and can run again', async () => {
    const page = await enter();
    const notice = vi.fn();
    TestBed.inject(EventBus).of('ERROR_POPUP_EVENT').subscribe(notice);
    page.save.run(1);
    http.expectOne('/save').flush(null, FAILURE);
    expect(notice).toHaveBeenCalledOnce();
    expect(page.onSuccess).not.toHaveBeenCalled();
    // No `settle` before it: the lock must already be released when the failure has been reported.
    page.save.run(2);
    expect(http.expectOne('/save').request.body).toBe(2);
  });
});

it('a load that closes its page when it fails closes no other one', async () => {
  await enter();
  const unavailable = vi.fn();
  TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(unavailable);
  // Subscribes at once and returns the function that makes the load fail, so a test chooses the
  // page in front at each of the two moments.
  const ask = () => {
    const load = new Subject<void>();
    load.pipe(TestBed.inject(Requests).reportFailure('unavailable')).subscribe();
    return () => load.error(new HttpErrorResponse({ status: 500 }));
  };
  // Both loads start in the first page; only the second fails after it is covered.
  const [fail, failLate] = [ask(), ask()];
  fail();
  expect(unavailable).toHaveBeenCalledOnce();
  await cover();
  failLate();
  // Still the one call from before: the late failure raises no event, which would have reached the
  // second page.
  expect(unavailable).toHaveBeenCalledOnce();
});
