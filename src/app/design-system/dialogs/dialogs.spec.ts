/*
 * Checks the dialogs through the public helper, in two ways. The first group opens real dialogs in
 * the overlay, presses their buttons and collects what the returned observable emits. The second
 * replaces Material's `open` and compares only the size settings that reach it, for phone and for
 * tablet. Both share one fake media object, which reports a phone unless a test spies on it.
 */
import { OverlayContainer } from '@angular/cdk/overlay';
import { Component, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators } from '@angular/forms';
import { MatDialog, MatDialogConfig } from '@angular/material/dialog';
import { MediaProvider } from '@core/context/media-provider';
import { provideTestApp } from '@core/testing/test-app';
import { EMPTY, Subject } from 'rxjs';
import type { DialogAction, DialogContent, DialogData } from './dialog-data';
import { DialogHelper } from './dialog-helper';

/**
 * The provider hands out this very object, so a spy on its method also changes what the helper
 * sees.
 */
const media = { isMobile: () => true };

@Component({ template: '<input />' })
class Content implements DialogContent {
  /**
   * The dialog creates the content itself, so the constructor leaves the instance here for the
   * tests. Each opening overwrites it.
   */
  static latest: Content;
  readonly datas = input<{ funds: string[]; choose: () => string }>();
  readonly performClose = new Subject<string>();
  isValid = true;
  result: unknown;
  /**
   * Counts how often the container asked for a result, which shows whether an action really ran.
   */
  asked = 0;

  constructor() {
    Content.latest = this;
  }
  isValidForm(): boolean {
    return this.isValid;
  }
  getCloseResult(): unknown {
    this.asked++;
    return this.result;
  }
}

beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [provideTestApp(), { provide: MediaProvider, useValue: media }],
  }),
);

describe('a dialog', () => {
  const results: unknown[] = [];
  // Dialogs are rendered in the overlay container, outside any test fixture.
  const element = (): HTMLElement => TestBed.inject(OverlayContainer).getContainerElement();
  // Finds a button by its text or, for the cross that shows only an icon, by its label.
  const button = (name: string): HTMLButtonElement | undefined =>
    Array.from(element().querySelectorAll('button')).find(
      (candidate) => candidate.textContent.trim() === name || candidate.ariaLabel === name,
    );
  // Lets pending promises and a timer turn pass, then renders, so that both the opening and the
  // closing of a dialog have taken effect.
  const settle = async (): Promise<void> => {
    await new Promise((resolve) => setTimeout(resolve));
    TestBed.tick();
  };

  async function open(actions: DialogAction[], data: Partial<DialogData> = {}): Promise<void> {
    // Emptied in place because one array serves all tests, and some tests open two dialogs.
    results.length = 0;
    TestBed.inject(DialogHelper)
      .showClosableDialog({ component: Content, actions, ...data })
      .subscribe((result) => results.push(result));
    await settle();
  }

  async function press(name: string): Promise<void> {
    button(name)?.click();
    await settle();
  }

  // An empty list means that the dialog stayed open, while a list holding undefined means that it
  // closed without a result. In the third row the content's 0 is falsy, so the action's own result
  // wins.
  it.each<[action: DialogAction, ofContent: unknown, results: unknown[]]>([
    [{ actionResult: false }, undefined, [false]],
    [{ actionResult: 'action' }, 'content', ['content']],
    [{ actionResult: 'action' }, 0, ['action']],
    [{ actionResult: 'action', noResult: true }, 'content', [undefined]],
    [{}, undefined, []],
    [{ submit: true }, 'content', ['content']],
  ])('with the action %j, and %j from its content, gives %j', async (action, ofContent, expected) => {
    await open([{ name: 'go', ...action }]);
    // Can be set after opening, because the container asks for the result only at the press.
    Content.latest.result = ofContent;
    await press('go');
    expect(results).toEqual(expected);
  });

  it('submits only what is valid, and once per press', async () => {
    await open([
      { name: 'send', submit: true },
      { name: 'leave', noResult: true },
    ]);
    const content = Content.latest;
    content.isValid = false;
    await press('send');
    // The button itself was enabled, since this content offers no `isSubmitButtonDisabled`; the
    // validity check in `submit` stopped the run.
    expect(content.asked).toBe(0);

    content.isValid = true;
    // Fires the submit event at once without a click, as Enter in a field would, so no waiting is
    // needed before the next check.
    element().querySelector('form')?.requestSubmit();
    expect(content.asked).toBe(1);
    // The content was asked but gave undefined, and the action has no result of its own, so the
    // dialog is still open for the next press.
    expect(results).toEqual([]);
    await press('leave');
    expect(results).toEqual([undefined]);
  });

  it('closes by its cross and when its content asks', async () => {
    await open([]);
    await press('component.common.close');
    expect(results).toEqual([undefined]);

    await open([]);
    Content.latest.performClose.next('done');
    await settle();
    expect(results).toEqual(['done']);
  });

  it('gives its content a copy of the page’s data', async () => {
    const datas = { funds: ['one'], choose: () => 'chosen' };
    await open([], { datas });
    // `datas` is a signal input here, so this covers the `setInput` branch of the container.
    const received = Content.latest.datas();
    received?.funds.push('two');
    expect(received?.choose()).toBe('chosen');
    // Pushing to the received list must not reach the page's list; a shared array would hold 'two'
    // as well.
    expect(datas.funds).toEqual(['one']);
  });

  it('follows a form that becomes valid without a touch', async () => {
    @Component({ template: '{{ text() }}' })
    class Loading implements DialogContent {
      readonly control = new FormControl('', Validators.required);
      readonly text = signal('');

      constructor() {
        setTimeout(() => {
          // Changing the control alone requests no render. The text signal is read by the
          // template, so setting it does, and the container then checks the validity again.
          this.control.setValue('loaded');
          this.text.set('loaded');
        }, 20);
      }
      isSubmitButtonDisabled(): boolean {
        return this.control.invalid;
      }
    }
    await open([{ name: 'send', submit: true }], { component: Loading });
    // The empty required control is invalid at first. The state shows in `aria-disabled`, not in
    // the native attribute.
    expect(button('send')?.ariaDisabled).toBe('true');
    // Retries until the 20 ms timer has fired, rendering on each try.
    await vi.waitFor(() => {
      TestBed.tick();
      expect(button('send')?.ariaDisabled).toBeNull();
    });
  });
});

describe('the size of a dialog', () => {
  type Opener =
    'showClosableDialog' | 'showUnClosableDialog' | 'showClosableFullScreenDialog' | 'showFundDialog';
  const whole = { width: '100vw', maxWidth: '100vw', height: '100vh', maxHeight: '100vh' };
  // Without a `fullScreenRatio` the helper takes 50 percent off phones.
  const half = { width: '50vw', maxWidth: '50vw', height: '50vh', maxHeight: '50vh' };
  const maxHeight = '90vh';
  const unclosable = { maxWidth: '80vw', maxHeight, disableClose: true };
  // One action is enough to keep a phone dialog unclosable; the row without actions expects no
  // `disableClose` there.
  const actions = [{ name: 'go' }];

  // Settings a row leaves out must be undefined, which `toEqual` treats like absent ones.
  it.each<[Opener, Partial<DialogData>, phone: MatDialogConfig, tablet: MatDialogConfig]>([
    ['showClosableDialog', {}, whole, { maxWidth: '640px', maxHeight }],
    ['showClosableDialog', { width: '300px' }, whole, { width: '300px', maxWidth: '300px', maxHeight }],
    ['showUnClosableDialog', { actions }, { ...whole, disableClose: true }, unclosable],
    ['showUnClosableDialog', {}, whole, unclosable],
    ['showClosableFullScreenDialog', {}, whole, half],
    ['showFundDialog', {}, whole, whole],
  ])('of %s with %j', (opener, data, phone, tablet) => {
    // Nothing is rendered. `EMPTY` completes without a value, which satisfies the helper's
    // subscription and publishes no closing event.
    const open = vi
      .spyOn(TestBed.inject(MatDialog), 'open')
      .mockReturnValue({ afterClosed: () => EMPTY } as never);
    for (const [isPhone, expected] of [
      [true, phone],
      [false, tablet],
    ] as const) {
      // The helper asks for the screen at each opening, so the answer can change between two
      // calls.
      vi.spyOn(media, 'isMobile').mockReturnValue(isPhone);
      TestBed.inject(DialogHelper)[opener]({ component: Content, ...data });
      // The second argument is the configuration after the helper's defaults were merged in. Only
      // these five settings are compared.
      const { width, maxWidth, height, maxHeight, disableClose } = open.mock.lastCall?.[1] ?? {};
      expect({ width, maxWidth, height, maxHeight, disableClose }).toEqual(expected);
    }
  });
});
