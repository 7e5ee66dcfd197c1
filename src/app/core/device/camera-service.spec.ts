/*
 * Drives CameraService through a stubbed preview whose promises each test can hold back or reject,
 * to pin down what happens when requests, starts, shots and stops overlap. `isOpen` reads both
 * signs of an open camera, the stream and the class on the body, which must change together.
 * Photos arrive on a Subject that replays nothing, so each test subscribes before it takes the
 * shot.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { CameraPreview } from '../bridge/ports';
import { CameraService } from './camera-service';
import { PermissionService } from './permission-service';

describe('CameraService', () => {
  let camera: CameraService;
  const preview = {
    start: vi.fn(() => Promise.resolve()),
    capture: vi.fn(() => Promise.resolve('JPEG')),
    stop: vi.fn(() => Promise.resolve()),
  };

  beforeEach(() => {
    // The tests rely on the reset bringing back the implementations passed to `vi.fn`; it also
    // keeps a rejection set by one test out of the next.
    vi.resetAllMocks();
    // The permission stub emits two refusals and the camera still opens: the service starts it
    // whatever the answer holds, and only a failing start counts as refused.
    TestBed.configureTestingModule({
      providers: [
        { provide: CameraPreview, useValue: preview },
        { provide: PermissionService, useValue: { requestCameraPermission: () => of([false, false]) } },
      ],
    });
    camera = TestBed.inject(CameraService);
  });

  const isOpen = (): boolean[] => [camera.cameraOpen$.value, document.body.classList.contains('camera-open')];

  it('shows the camera, takes one photo and closes', async () => {
    const picture = firstValueFrom(camera.getPicture());
    // The start waits its turn in a promise chain, so the camera is not yet open when `getPicture`
    // returns.
    await vi.waitFor(() => expect(isOpen()).toEqual([true, true]));
    await camera.takePicture();
    await expect(picture).resolves.toEqual(['JPEG']);
    expect(isOpen()).toEqual([false, false]);
  });

  it.each([
    ['the camera may not be used', () => preview.start.mockRejectedValue(new Error('refused'))],
    ['the shot fails', () => preview.capture.mockRejectedValue(new Error('broken'))],
  ])('ends without a photo when %s', async (_, fail) => {
    fail();
    const picture = firstValueFrom(camera.getPicture());
    await new Promise((resolve) => setTimeout(resolve));
    // A refused start has already closed the session and delivered null, so a shot is due only in
    // the second case.
    if (camera.cameraOpen$.value) await camera.takePicture();
    await expect(picture).resolves.toBeNull();
    expect(isOpen()).toEqual([false, false]);
  });

  describe('while the camera starts', () => {
    const settle = () => new Promise((resolve) => setTimeout(resolve));
    let finishStart: () => void;
    beforeEach(async () => {
      // Holds the start open until the test calls `finishStart`; only the first start is replaced.
      preview.start.mockReturnValueOnce(new Promise((resolve) => (finishStart = resolve)));
      camera.getPicture();
      await settle();
    });

    it('lets a second request take the start over', async () => {
      camera.getPicture();
      finishStart();
      await settle();
      expect(preview.start).toHaveBeenCalledOnce();
      expect(isOpen()).toEqual([true, true]);
    });

    it('stops a dropped start once it has come through', async () => {
      camera.stopCamera();
      await settle();
      // The stop is queued behind the unfinished start, so it cannot have reached the preview yet.
      expect(preview.stop).not.toHaveBeenCalled();
      finishStart();
      await settle();
      expect(preview.stop).toHaveBeenCalledOnce();
      expect(isOpen()).toEqual([false, false]);
    });
  });

  it('gives the next request no photo that was under way when the camera was closed', async () => {
    let shoot: (photo: string) => void = () => undefined;
    preview.capture.mockReturnValueOnce(new Promise((resolve) => (shoot = resolve)));
    camera.getPicture();
    await vi.waitFor(() => expect(isOpen()).toEqual([true, true]));
    const shot = camera.takePicture();
    // Closing ends the session that the shot belongs to, and the request below opens another. The
    // shot compares the two when it comes through and drops its photo.
    camera.stopCamera();
    const next = vi.fn();
    // Subscribes after `getPicture` has sent its null to earlier waiters, so any call of `next`
    // would have to come from the old shot.
    camera.getPicture().subscribe(next);
    shoot('JPEG');
    await shot;
    expect(next).not.toHaveBeenCalled();
  });

  it('gives the photo to the latest request only', async () => {
    const first = firstValueFrom(camera.getPicture());
    const second = firstValueFrom(camera.getPicture());
    await new Promise((resolve) => setTimeout(resolve));
    await camera.takePicture();
    // The second request sent null to whoever was waiting, which ends the first one without a
    // photo.
    await expect(first).resolves.toBeNull();
    await expect(second).resolves.toEqual(['JPEG']);
  });
});
