/*
 * Renders the informative dialog without a real overlay, clicks every button it shows and compares
 * the results and view events that this causes. The dialog reference is a stub, so closing only
 * records a value and the component stays in place for the next click.
 */
import { TestBed } from '@angular/core/testing';
import { MAT_DIALOG_DATA, MatDialogRef } from '@angular/material/dialog';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { InformativeDialogComponent, type InformativeDialogData } from './informative-dialog-component';

describe('InformativeDialogComponent', () => {
  async function open(data: Partial<InformativeDialogData>) {
    const close = vi.fn<(result: unknown) => void>();
    TestBed.configureTestingModule({
      providers: [
        provideTestApp(),
        { provide: MAT_DIALOG_DATA, useValue: { title: 'title', content: 'content', ...data } },
        { provide: MatDialogRef, useValue: { close } },
      ],
    });
    // Must precede the creation of the component, whose constructor already publishes the opening
    // event.
    const publish = vi.spyOn(TestBed.inject(EventBus), 'publish');
    const fixture = TestBed.createComponent(InformativeDialogComponent);
    await fixture.whenStable();
    // Clicks in document order: close, primary, then secondary if there is one. The expected lists
    // rely on that order.
    (fixture.nativeElement as HTMLElement).querySelectorAll('button').forEach((button) => button.click());
    return {
      results: close.mock.calls.flat(),
      events: publish.mock.calls.filter(([type]) => type === 'VIEW'),
    };
  }

  // Without a label there is no third button and thus no third result. With
  // `secondaryActionValidate` true, the primary gives `!true`, so false, and the secondary gives
  // true.
  it.each([
    [{}, ['', true]],
    [{ secondaryActionLabel: 'other' }, ['', true, false]],
    [{ secondaryActionLabel: 'other', secondaryActionValidate: true }, ['', false, true]],
  ])('with %j, the close, primary and secondary buttons give %j', async (data, expected) => {
    expect((await open(data)).results).toEqual(expected);
  });

  it('logs its opening and its primary button', async () => {
    const { events } = await open({ navigationLog: 'OPEN', primaryActionNavigationLog: 'PRESS' });
    // The opening comes first, from the constructor, and the press follows from the click.
    expect(events).toEqual(
      ['OPEN', 'PRESS'].map((featureCode) => [
        'VIEW',
        { logData: { navigationLog: { featureCode }, forceNavigationLog: true } },
      ]),
    );
  });
});
