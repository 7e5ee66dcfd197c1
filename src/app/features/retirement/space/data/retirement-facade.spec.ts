/*
 * Runs the facade against a fake HTTP backend, with the real store behind it. Each test subscribes
 * first, through `firstValueFrom`, and only then answers the requests one by one, because a
 * request exists only once the one before it has been answered.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import dayjs from 'dayjs';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import { findDemandUnderReview } from '../models/retirement-demand';
import { RetirementFacade } from './retirement-facade';
import { RetirementStore } from './retirement-store';

let facade: RetirementFacade;
/**
 * Matches by a part of the address and fails unless exactly one open request has it.
 */
const request = (part: string) =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes(part));

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(RetirementFacade);
});

it.each([
  { status: 500, isAccepted: false },
  { status: 200, isAccepted: true },
])('clears the notice only once it is accepted: an unreadable $status', async ({ status, isAccepted }) => {
  facade.setRetirementDate(dayjs('2024-03-01'));
  facade.setFilesToUpload(['a.pdf', 'b.pdf'].map((name) => new UploadedFile(new File(['x'], name))));
  // Both endings become a boolean at once, so the expected failure of the 500 case is no unhandled
  // rejection.
  const outcome = firstValueFrom(facade.postDemandWithDocuments()).then(
    () => true,
    () => false,
  );

  request('/12-3/files').flush({}, { headers: { Location: 'https://keeper.example/upload' } });
  const upload = request('/upload');
  expect((upload.request.body as FormData).getAll('files')).toHaveLength(2);
  upload.flush({ id: 'f1' });
  const demand = request('/retirementDemands');
  expect(demand.request.body).toEqual({ retirementDate: '2024-03-01', fileId: 'f1' });
  // The client gets an error in both cases, so only the status tells them apart: 200 counts as
  // accepted, 500 doesn't.
  demand.error(new ProgressEvent('error'), { status });

  expect(await outcome).toBe(isAccepted);
  const { retirementDate, uploadedFiles } = TestBed.inject(RetirementStore).state;
  // Date and files go together: both are null after the 200, both are still held after the 500.
  expect([retirementDate === null, uploadedFiles === null]).toEqual([isAccepted, isAccepted]);
});

it('finds the first demand under review, past closed and unknown ones', async () => {
  const loaded = firstValueFrom(facade.loadRetirementDemands('12-3'));
  const statuses = ['REFUSED', 'ARCHIVED', 'UNDER_REVIEW', 'UNDER_REVIEW'];
  request('/retirementDemands').flush({ items: statuses.map((status, id) => ({ id, status })) });
  const demands = await loaded;
  // ARCHIVED is not a known status, so the demand stays in the list without one. The ids are the
  // positions, which makes 2 the first of the two under review.
  expect(demands[1]?.status).toBeUndefined();
  expect(findDemandUnderReview(demands)?.id).toBe(2);
  expect(await firstValueFrom(facade.initRetirementDemandsDone$)).toBe(true);
});

it('fails on a file id that is not Base64', async () => {
  await expect(firstValueFrom(facade.getFileURL('%'))).rejects.toThrow();
});
