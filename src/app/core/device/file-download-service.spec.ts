/*
 * Publishes download requests on the real event bus and follows a file through the HTTP answer,
 * the store and the viewer, the last two being mocks. The `overlay` list records the bus events in
 * order of arrival, so a test can compare the whole sequence and not just the presence of an
 * event. A last table feeds headers straight into the static name extraction.
 */
import { HttpHeaders, HttpResponse, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { FileOpener, FileStore } from '../bridge/ports';
import { EventBus } from '../events/event-bus';
import { FileDownloadService } from './file-download-service';

describe('a file that a page asks for', () => {
  const store = { write: vi.fn() };
  const opener = { open: vi.fn() };
  let overlay: string[];
  let bus: EventBus;

  beforeEach(() => {
    overlay = [];
    // The stub builds the URI from the path it is given, so the call to the viewer also shows
    // which name was written.
    store.write.mockReset().mockImplementation((path: string) => Promise.resolve({ uri: `file:///${path}` }));
    opener.open.mockReset().mockResolvedValue(undefined);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: FileStore, useValue: store },
        { provide: FileOpener, useValue: opener },
      ],
    });
    bus = TestBed.inject(EventBus);
    bus.of('OPEN_EVENT').subscribe(() => overlay.push('open'));
    bus.of('CLOSE_EVENT').subscribe((data) => overlay.push(data?.failed ? 'failed' : 'close'));
    bus.of('ERROR_POPUP_EVENT').subscribe(() => overlay.push('notice'));
    // Creating the service is enough, since its constructor subscribes to the bus. Without this
    // line the published requests would go unanswered.
    TestBed.inject(FileDownloadService);
  });

  const answer = (headers: Record<string, string>) => {
    // Can run right after the publish, because the service sends its request before it first
    // awaits anything.
    const call = TestBed.inject(HttpTestingController).expectOne('/files/1');
    expect(call.request.headers.get('X-REQUEST-TYPE')).toBe('API_DOWNLOAD');
    call.flush(new Blob(['é']), { headers });
  };

  it('is written under its own name and opened', async () => {
    bus.publish('DOWNLOAD_FROM_API', { url: '/files/1' });
    answer({
      'Content-Disposition': 'attachment; filename="Relevé Annuel.pdf"',
      'content-type': 'application/pdf; charset=UTF-8',
    });
    await vi.waitFor(() => expect(opener.open).toHaveBeenCalled());
    // The name is in lower case with the space replaced. 'é' is the two bytes C3 A9 in UTF-8,
    // which is `w6k=` in Base64.
    expect(store.write).toHaveBeenCalledWith(
      'relevé_annuel.pdf',
      expect.stringMatching(/^data:.*;base64,w6k=$/),
    );
    expect(opener.open).toHaveBeenCalledWith('file:///relevé_annuel.pdf', 'application/pdf');
    // The download and the write each publish an open event, but on success only the write
    // publishes the close.
    expect(overlay).toEqual(['open', 'open', 'close']);
  });

  it('takes the name and the kind that the page gives', async () => {
    bus.publish('DOWNLOAD_FROM_API', {
      url: '/files/1',
      fileName: ' Guide 2024/01.pdf',
      mimeType: 'text/csv',
    });
    answer({ 'Content-Disposition': 'attachment; filename=x', 'content-type': 'application/pdf' });
    // The surrounding blank is trimmed, while the inner blank and the slash become underscores.
    // Both values from the page win over the headers.
    await vi.waitFor(() => expect(opener.open).toHaveBeenCalledWith('file:///guide_2024_01.pdf', 'text/csv'));
  });

  it('leaves nothing behind but a notice when the download fails', async () => {
    bus.publish('DOWNLOAD_FROM_API', { url: '/files/1' });
    const call = TestBed.inject(HttpTestingController).expectOne('/files/1');
    call.flush(new Blob(), { status: 500, statusText: 'Error' });
    // The failed close comes from the download itself, as the write, which closes otherwise, is
    // never reached.
    await vi.waitFor(() => expect(overlay).toEqual(['open', 'failed', 'notice']));
    expect(store.write).not.toHaveBeenCalled();
    expect(opener.open).not.toHaveBeenCalled();
  });

  it('is not opened when it cannot be written, and the employee learns it', async () => {
    store.write.mockRejectedValue(new Error('The disk is full'));
    bus.publish('DOWNLOAD_BLOB', { fileName: 'a.pdf', blob: 'w6k=', mimeType: 'application/pdf' });
    // The write closes the overlay even when it fails. The notice follows from the open step,
    // which gets no URI and so never calls the viewer.
    await vi.waitFor(() => expect(overlay).toEqual(['open', 'close', 'notice']));
    expect(opener.open).not.toHaveBeenCalled();
  });

  it('needs a viewer on the phone, and the employee learns when there is none', async () => {
    opener.open.mockRejectedValue(new Error('No app opens this file'));
    bus.publish('DOWNLOAD_BLOB', { fileName: 'a.xyz', blob: 'w6k=', mimeType: 'application/xyz' });
    await vi.waitFor(() => expect(overlay).toEqual(['open', 'close', 'notice']));
  });

  // An empty quoted name counts as none and falls back to 'document'. Slashes are replaced but
  // dots stay, and a semicolon inside quotes belongs to the name. In the last row %E9 alone is not
  // valid UTF-8, so it is read as the single character 'é'.
  it.each([
    [undefined, 'document'],
    ['inline', 'document'],
    ['attachment; filename=""', 'document'],
    ['attachment; filename=Fiche.PDF', 'fiche.pdf'],
    ['attachment; filename = "../../fiche.pdf"', '.._.._fiche.pdf'],
    ['attachment; size=3; filename="a;b/c.pdf"', 'a;b_c.pdf'],
    ["attachment; filename*=UTF-8''Relev%C3%A9%202025%2F1.pdf", 'relevé_2025_1.pdf'],
    ["attachment; filename*=iso-8859-1'fr'Relev%E9.pdf; size=3", 'relevé.pdf'],
  ])('has the name that the header %s gives', (disposition, expected) => {
    const headers = new HttpHeaders(disposition ? { 'Content-Disposition': disposition } : {});
    expect(FileDownloadService.extractFileName(new HttpResponse({ headers }))).toBe(expected);
  });
});
