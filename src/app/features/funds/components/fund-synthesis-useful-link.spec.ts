/*
 * Clicks the download button, answers the request for the document's address, and checks the order
 * of the events on the bus.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { FundSynthesisUsefulLink } from './fund-synthesis-useful-link';

it('leaves the page covered while the document itself is downloaded', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '1204-5678-90' })] });
  const events: string[] = [];
  // Subscribed before the component is rendered, so that no event can be missed; all three types
  // share one array, which keeps their relative order.
  for (const type of ['OPEN_EVENT', 'CLOSE_EVENT', 'DOWNLOAD_FROM_API'] as const)
    TestBed.inject(EventBus)
      .of(type)
      .subscribe(() => events.push(type));
  const { element } = await render(FundSynthesisUsefulLink);

  element.querySelector<HTMLElement>('app-download-button')?.click();
  // The body is null: the address of the document travels in the `Location` header.
  const headers = { Location: 'https://files.example/1' };
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.includes('1204-5678-90'))
    .flush(null, { headers });
  // The download opens the overlay again: what closed after it would uncover the page.
  expect(events).toEqual(['OPEN_EVENT', 'CLOSE_EVENT', 'DOWNLOAD_FROM_API']);
});
