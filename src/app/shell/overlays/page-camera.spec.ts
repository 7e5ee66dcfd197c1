/*
 * Runs the camera page against a stubbed preview, permission and page stack, so that the test
 * decides when the permission arrives and when a page opens. The same request is made twice, first
 * with a page change before the permission and then without.
 */
import { TestBed } from '@angular/core/testing';
import { CameraPreview } from '@core/bridge/ports';
import { PermissionService } from '@core/device/permission-service';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import { identity, Subject } from 'rxjs';
import { PageCamera } from './page-camera';

it('a permission that comes once the page was left opens no camera over the next one', async () => {
  const [permission$, opening$, start] = [new Subject<boolean[]>(), new Subject<void>(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      provideTestApp(),
      { provide: CameraPreview, useValue: { start, stop: () => Promise.resolve() } },
      { provide: PermissionService, useValue: { requestCameraPermission: () => permission$ } },
      { provide: PageStack, useValue: { opening$, afterMove: () => identity } },
    ],
  });
  await render(PageCamera);
  const ask = () => TestBed.inject(EventBus).publish('TAKE_PICTURE_REQUIRED', 'a zone');
  ask();
  opening$.next();
  permission$.next([true, true]);
  // Lets pending promise callbacks run first, so that a late start would be noticed.
  await new Promise((resolve) => setTimeout(resolve));
  expect(start).not.toHaveBeenCalled();

  // Shows that the stubs do lead to a start, and that a stopped request does not block the next.
  ask();
  permission$.next([true, true]);
  await vi.waitFor(() => expect(start).toHaveBeenCalledOnce());
});
