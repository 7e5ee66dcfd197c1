/*
 * Presses a document row as the phone app shows it and records where the press ends up. Addresses
 * published on the bus and labels sent to the page land in one list, so each expectation also
 * proves that the other route stayed silent and that nothing came twice.
 */
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { DocumentItem } from './document-item';
import { DocumentRow } from './document-row';

describe('a document in the phone app', () => {
  const press = (document: DocumentItem, fromApi = false) => {
    TestBed.configureTestingModule({
      providers: [provideTestApp()],
    });
    // Must come before the component is created, because the row reads this flag in a field
    // initialiser.
    TestBed.inject(ContextProvider).isAppMobile = true;
    const heard: string[] = [];
    TestBed.inject(EventBus)
      .of('DOWNLOAD_FROM_APP_MOBILE')
      .subscribe((address) => heard.push(address));
    const fixture = TestBed.createComponent(DocumentRow);
    fixture.componentRef.setInput('document', document);
    fixture.componentRef.setInput('fromApi', fromApi);
    // The prefix tells a label sent to the page from an address heard on the bus.
    fixture.componentInstance.downloadEvent.subscribe((label) => heard.push(`page: ${label}`));
    fixture.detectChanges();
    // Clicks the icon inside the button rather than the button, so the press has to bubble up to
    // it.
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('app-icon')?.click();
    return heard;
  };

  it('opens outside of it, once, wherever the row is pressed', () => {
    expect(press({ urlDocument: 'https://documents.example/a.pdf' })).toEqual([
      'https://documents.example/a.pdf',
    ]);
  });

  it('does not open when its address is none of a document', () => {
    // The scheme `intent:` is not among those that `isOutsideAddress` accepts, so nothing is
    // published.
    expect(press({ urlDocument: 'intent://pay#Intent;end' })).toEqual([]);
  });

  it('is fetched by the page when it belongs to the web API', () => {
    expect(press({ title: 'Statement', urlDocument: '/files/1' }, true)).toEqual(['page: Statement']);
  });
});
