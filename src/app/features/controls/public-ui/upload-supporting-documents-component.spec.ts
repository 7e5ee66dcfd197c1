/*
 * Checks which files the upload component reports for different options, and that pressing the
 * photo advice is traced. show() renders it with the given options and remembers the latest list
 * reported. Its helpers fill a zone, press the checkbox or change the options, then wait and
 * return that list, so each expectation reads as an action and its outcome.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import { DocumentZone } from '../components/document-zone';
import type { UploadOptions } from '../models/upload-options';
import { UploadSupportingDocumentsComponent } from './upload-supporting-documents-component';

async function show(options: UploadOptions) {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const fixture = TestBed.createComponent(UploadSupportingDocumentsComponent);
  const element = fixture.nativeElement as HTMLElement;
  // Starts undefined, so the empty list expected below proves that the component reports one by
  // itself.
  let reported: string[] | undefined;
  fixture.componentInstance.filesToUpload.subscribe(
    (files) => (reported = files.map(({ file }) => file.name)),
  );
  const settle = async () => {
    await fixture.whenStable();
    return reported;
  };
  const setOptions = (value: UploadOptions) => {
    // Goes through setInput so that Angular sees the input change and updates the view.
    fixture.componentRef.setInput('uploadOptions', value);
    return settle();
  };
  expect(await setOptions(options), 'at the start').toEqual([]);
  return {
    element,
    setOptions,
    // Zones are counted in page order: for a two-sided document, 0 is the front and 1 the back.
    // Without names the zone is emptied.
    fill: (index: number, ...names: string[]) => {
      const zone = fixture.debugElement.queryAll(By.directive(DocumentZone))[index]
        ?.componentInstance as DocumentZone;
      zone.filesUpdated.emit(names.map((name) => new UploadedFile(new File(['x'], name))));
      return settle();
    },
    toggleBox: () => {
      element.querySelector<HTMLElement>('input[type=checkbox]')?.click();
      return settle();
    },
  };
}

it('reports a two-sided document only when it is complete, the front first', async () => {
  const { fill, toggleBox, setOptions } = await show({ allowRectoVersoUploadSeparately: true });
  // The back alone is incomplete, so the list stays empty. Once the front is added both are
  // reported, in the order of the sides and not of their arrival.
  expect(await fill(1, 'back')).toEqual([]);
  expect(await fill(0, 'front')).toEqual(['front', 'back']);
  // Ticking the box makes the front alone sufficient. Unticking it brings back an empty second
  // zone, so the document is incomplete again although the front is still there.
  expect(await toggleBox()).toEqual(['front']);
  expect(await toggleBox(), 'the back is gone with its zone').toEqual([]);
  expect(await toggleBox()).toEqual(['front']);
  // The options are equal in content but a new object, and that alone resets the box. The back is
  // then needed again, and nothing is reported.
  expect(await setOptions({ allowRectoVersoUploadSeparately: true }), 'new options untick the box').toEqual(
    [],
  );
});

it('asks for one file of a one-sided document', async () => {
  const { element, fill } = await show({});
  // The selector covers zones and checkboxes together: a single match, which fill(0) then uses as
  // a zone, means there is no box.
  expect(element.querySelectorAll('app-document-zone, app-checkbox')).toHaveLength(1);
  expect(await fill(0, 'page')).toEqual(['page']);
  // Removing the file has to be reported too, or the parent would keep the old one.
  expect(await fill(0)).toEqual([]);
});

it('takes any number of proofs, and can leave out the photo advice', async () => {
  const { element, fill } = await show({ fileLimit: 10, disablePhotoRulesInformation: true });
  expect(await fill(0, 'a', 'b', 'c')).toEqual(['a', 'b', 'c']);
  expect(element.textContent).not.toMatch(/photo-rules|accepted-format/);
});

it('traces a press on the photo advice', async () => {
  const { element } = await show({});
  const keys: unknown[] = [];
  // Subscribed before the press so as not to miss the trace. The keys are compared as a whole
  // list, so a second trace would fail the test.
  TestBed.inject(EventBus)
    .of('ACTION')
    .subscribe((trace) => keys.push(trace?.analyticsData?.key));
  element.querySelector<HTMLElement>('app-navigation-card [role=button]')?.click();
  expect(keys).toEqual(['INVESTMENT_PAYMENT_PICTURE_HELP']);
});
