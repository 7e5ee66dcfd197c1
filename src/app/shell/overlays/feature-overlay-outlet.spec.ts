/*
 * Checks how a route's guard, the overlay outlet and the event bus work together. Root is created
 * before any navigation, so its outlet already exists when the first guarded route asks for the
 * overlay. Both guarded routes share one loader and one page type, and the number in the rendered
 * text shows how many events the overlay has heard.
 */
import { Component, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, RouterOutlet } from '@angular/router';
import { EventBus } from '@core/events/event-bus';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { FeatureOverlayOutlet } from './feature-overlay-outlet';

@Component({ template: 'heard {{ count() }}' })
class Overlay {
  protected readonly count = signal(0);

  constructor() {
    inject(EventBus)
      .of('OPEN')
      .subscribe(() => this.count.update((count) => count + 1));
  }
}

@Component({ template: '' })
class RaisingPage {
  constructor() {
    inject(EventBus).publish('OPEN');
  }
}

@Component({
  imports: [FeatureOverlayOutlet, RouterOutlet],
  template: '<router-outlet /><ng-container appFeatureOverlayOutlet />',
})
class Root {}

it('a feature’s overlay loads with its first page, hears that page’s first event and is mounted once', async () => {
  // The timer makes the load truly asynchronous: a guard that let the page in early would have it
  // publish before the overlay listens.
  const load = vi.fn(() => new Promise<typeof Overlay>((resolve) => setTimeout(() => resolve(Overlay))));
  const raising = { component: RaisingPage, canActivate: [mountOverlay(load)] };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'elsewhere', children: [] },
        { path: 'first', ...raising },
        { path: 'second', ...raising },
      ]),
    ],
  });
  const root = TestBed.createComponent(Root);
  const textAt = async (url: string): Promise<string> => {
    await TestBed.inject(Router).navigateByUrl(url);
    await root.whenStable();
    return root.nativeElement.textContent;
  };

  expect(await textAt('/elsewhere')).toBe('');
  expect(load).not.toHaveBeenCalled();
  expect(await textAt('/first')).toBe('heard 1');
  // A second mounted copy would add its own "heard 1" to the text.
  expect(await textAt('/second')).toBe('heard 2');
  // The overlay outlives the page that brought it in.
  expect(await textAt('/elsewhere')).toBe('heard 2');
});
