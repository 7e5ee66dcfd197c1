/*
 * Checks that a page whose code can't be loaded is announced on the event bus, while the caller of
 * the navigation still gets the error.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventBus } from '@core/events/event-bus';
import { withNoticeOfFailedPages } from './failed-pages';

it('a failed lazy load publishes HTTP_UNKNOWN', async () => {
  // The rejected promise plays the part of a chunk that can't be fetched.
  const lost = { path: 'lost', loadComponent: () => Promise.reject(new Error('No network')) };
  TestBed.configureTestingModule({ providers: [provideRouter([lost], withNoticeOfFailedPages())] });
  const heard = vi.fn();
  TestBed.inject(EventBus).of('HTTP_UNKNOWN').subscribe(heard);
  await expect(TestBed.inject(Router).navigateByUrl('/lost')).rejects.toThrow('No network');
  expect(heard).toHaveBeenCalledOnce();
});
