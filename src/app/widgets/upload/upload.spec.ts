/*
 * Drives the real component through its DOM, with a fake FileService whose requests stay pending
 * until a test answers them. The function open builds the zone and returns helpers; those that act
 * on the page wait for it to settle, so the expectations after them read the rendered state.
 * Requests are numbered from 0 in the order of sending, and both outputs write to one list, which
 * makes their order testable.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { FileService } from '@core/api/services/file-service';
import { EventBus } from '@core/events/event-bus';
import type { StoredFile } from '@core/models/help';
import { of, Subject } from 'rxjs';
import { DragAndDropFileComponent } from './drag-and-drop-file-component';
import { UploadedFile } from './uploaded-file';

/**
 * The File gets no MIME type, so its name and its length are what the zone can judge it by.
 */
const pdf = (name: string, size = 1): File => new File([new Uint8Array(size)], name);

/** A zone whose files reach the keeper when the test says so. */
async function open(inputs: Partial<Record<keyof DragAndDropFileComponent, unknown>>) {
  // One entry for each request, whether it carries one file or several; answer takes the index in
  // this list.
  const calls: { names: string[]; answer: Subject<StoredFile> }[] = [];
  const take = (files: readonly File[]) => {
    const answer = new Subject<StoredFile>();
    calls.push({ names: files.map(({ name }) => name), answer });
    return answer;
  };
  TestBed.configureTestingModule({
    providers: [
      provideTestApp(),
      {
        provide: FileService,
        useValue: {
          postHateoas: () => of('/files'),
          postFile: (_: string, file: File) => take([file]),
          postFiles: (_: string, files: File[]) => take(files),
        },
      },
    ],
  });
  const fixture = TestBed.createComponent(DragAndDropFileComponent);
  // Inputs are set before the first rendering, so the zone starts with them.
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  const zone = fixture.componentInstance;
  const element = fixture.nativeElement as HTMLElement;
  const reports: unknown[] = [];
  let list: UploadedFile[] = [];
  // Subscribed before the first whenStable, so that what the zone reports at its start is recorded
  // too.
  zone.filesUpdated.subscribe((files) => {
    list = files;
    reports.push(files.length);
  });
  zone.allFilesUploaded.subscribe((all) => reports.push(all));
  await fixture.whenStable();

  const settle = async (): Promise<void> => {
    // Checking a file takes several promise steps, so a short timer gives them time before the
    // wait for rendering.
    await new Promise((resolve) => setTimeout(resolve, 10));
    await fixture.whenStable();
  };
  const press = async (name: string): Promise<void> => {
    element.querySelector<HTMLElement>(`[data-testid="${name}"]`)?.click();
    await settle();
  };
  return {
    zone,
    reports,
    press,
    deleteRow: async (row: number) => {
      element.querySelectorAll<HTMLElement>('li button')[row]?.click();
      await settle();
    },
    settle,
    list: () => list,
    add: async (...files: File[]) => {
      const chooser = element.querySelector('input');
      // The files property of an input does not accept a plain array, so an own property hides it.
      // It must be configurable, or a second add on the same input would throw.
      Object.defineProperty(chooser, 'files', { value: files, configurable: true });
      chooser?.dispatchEvent(new Event('change'));
      await settle();
    },
    answer: async (call: number, id?: string) => {
      const answer = calls[call]?.answer;
      // With an id the request succeeds and completes as an HTTP call does; without one it fails
      // with status 0, Angular's sign that no response came.
      if (id) answer?.next({ id });
      if (id) answer?.complete();
      else answer?.error(new HttpErrorResponse({ status: 0 }));
      await settle();
    },
    sent: () => calls.map(({ names }) => names),
    names: () => Array.from(element.querySelectorAll('li b'), (name) => name.textContent),
    faults: () =>
      Array.from(element.querySelectorAll('app-field-error'), (fault) =>
        fault.textContent.trim().split('.').at(-1),
      ),
    isOpen: () => !element.querySelector('[data-testid="select-file"][aria-disabled]'),
  };
}

describe('an upload zone', () => {
  it.each([
    ['an empty file', pdf('a.pdf', 0), 'invalid-file-size'],
    ['a large document', pdf('a.pdf', 101), 'invalid-file-size'],
    ['a kind that nobody reads', pdf('a.exe'), 'invalid-file-extension'],
    ['a name without a kind', pdf('a'), 'invalid-file-extension'],
    [
      'a large picture that is damaged',
      new File([new Uint8Array(101)], 'a.png', { type: 'image/png' }),
      'broken-picture',
    ],
  ])('says what is wrong with %s, and goes on with the next file', async (_, file, fault) => {
    const page = await open({
      uploadMode: 'external-signal',
      fileExtensions: ['.pdf', 'image/png'],
      fileOctetsLimit: 100,
    });
    // The second file has exactly 100 octets, which the limit still admits, while 101 is refused.
    // Its upper-case extension must match '.pdf' as well.
    await page.add(file, pdf('SCAN.PDF', 100));
    expect([page.faults(), page.names()]).toEqual([[fault], ['SCAN.PDF']]);
    // A new choice of files clears the faults of the one before.
    await page.add(pdf('b.pdf'));
    expect(page.faults()).toEqual([]);
  });

  it('takes no more than it may hold, and has room again after a deletion', async () => {
    const fileList = [new UploadedFile(pdf('1.pdf')), new UploadedFile(pdf('2.pdf'))];
    const page = await open({ uploadMode: 'external-signal', fileLimit: 3, fileLock: true, fileList });
    // The zone reports its two initial files, then false because neither is uploaded.
    expect([page.reports, page.isOpen()]).toEqual([[2, false], true]);
    // Two files are held and the limit is 3, so one of the three new ones fits; a single fault
    // stands for both that are refused.
    await page.add(pdf('3.pdf'), pdf('4.pdf'), pdf('5.pdf'));
    expect([page.names(), page.faults(), page.isOpen()]).toEqual([
      ['1.pdf', '2.pdf', '3.pdf'],
      ['too-many-files'],
      false,
    ]);
    page.zone.deleteFiles(fileList.slice(0, 1));
    await page.settle();
    expect([page.names(), page.faults(), page.isOpen()]).toEqual([['2.pdf', '3.pdf'], [], true]);
  });

  it('deletes the file of a row, not others of its name', async () => {
    const page = await open({ uploadMode: 'external-signal' });
    // The names are equal, so the sizes 1 and 2 tell which file is left.
    await page.add(pdf('scan.pdf', 1), pdf('scan.pdf', 2));
    await page.deleteRow(0);
    expect(page.list().map(({ file }) => file.size)).toEqual([2]);
  });

  it('keeps the photo that was sent when the next one fails', async () => {
    const page = await open({ allowCamera: true });
    const bus = TestBed.inject(EventBus);
    let id = '';
    bus.of('TAKE_PICTURE_REQUIRED').subscribe((asked) => (id = asked));
    await page.press('take-photo');
    // The picture with the foreign uuid must be ignored, which leaves two requests out of three
    // events.
    for (const uuid of [id, 'another zone', id]) {
      bus.publish('PICTURE_TAKEN', { uuid, file: pdf(`${uuid}.jpeg`) });
    }
    await page.settle();
    const [first, second] = page.names();
    expect(page.sent()).toEqual([[first], [second]]);
    // Both pictures arrive under the same file name, so the zone has to give them distinct ones.
    expect(first).not.toBe(second);
    await page.answer(0, 'stored');
    await page.answer(1);
    expect(page.list()).toMatchObject([{ uploaded: true, id: 'stored', file: { name: first } }]);
    expect(page.faults()).toEqual(['lost-connection']);
  });

  it('says nothing of a failure when the file was deleted on its way', async () => {
    const page = await open({});
    await page.add(pdf('1.pdf'));
    // This is a new object, not the one in the list, so deletion must not depend on object
    // identity.
    page.zone.deleteFiles([new UploadedFile(pdf('1.pdf'))]);
    await page.answer(0);
    expect([page.names(), page.faults()]).toEqual([[], []]);
  });

  it('sends all files together, and again when that failed or one is taken back', async () => {
    const page = await open({ uploadMode: 'inner-button' });
    await page.add(pdf('1.pdf'), pdf('2.pdf'));
    await page.press('upload-files');
    await page.answer(0);
    expect([page.names(), page.faults()]).toEqual([['1.pdf', '2.pdf'], ['lost-connection']]);

    await page.press('upload-files');
    // Emptied in place, because the subscriptions keep pushing to this same array.
    page.reports.length = 0;
    // One answer covers the whole request, so both files get the id 'both'.
    await page.answer(1, 'both');
    // A page learns that all is sent before it gets the list to keep.
    expect([page.reports, page.faults()]).toEqual([[2, true, 2, true], []]);
    expect(page.list().map(({ id }) => id)).toEqual(['both', 'both']);

    // The two files share one stored result, so taking one back makes the other unsent again, and
    // the next request carries 2.pdf alone.
    page.zone.deleteFiles(page.list().slice(0, 1));
    await page.settle();
    expect(page.list()).toMatchObject([{ uploaded: false, file: { name: '2.pdf' } }]);
    await page.press('upload-files');
    expect(page.sent().at(-1)).toEqual(['2.pdf']);
  });

  it('sends the rest again when a file was deleted on its way', async () => {
    const page = await open({ uploadMode: 'inner-button' });
    await page.add(pdf('1.pdf'), pdf('2.pdf'));
    await page.press('upload-files');
    // The pending request still holds both files, so its success must not mark the remaining one
    // as uploaded.
    page.zone.deleteFiles(page.list().slice(0, 1));
    await page.answer(0, 'both');
    expect(page.list()).toMatchObject([{ uploaded: false, file: { name: '2.pdf' } }]);
  });
});

// Only the last dot splits a name, so 2026 stays in the first part.
it.each([
  ['scan.2026.pdf', 'scan.2026', 'pdf'],
  ['scan', 'scan', ''],
])('reads the name %s', (name, start, extension) => {
  const entry = new UploadedFile(pdf(name));
  expect([entry.getFileNameWithoutExtension(), entry.getExtension()]).toEqual([start, extension]);
});
