/*
 * Checks where the system's back button leads under different headers. Each row's options become a
 * breadcrumb in the store before `systemBack()` runs; a stubbed page stack and a subscription to
 * the bus write the outcome into one shared list.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '../events/event-bus';
import { BreadcrumbStore } from './breadcrumb-store';
import { HeaderActions } from './header-actions';
import { header, type HeaderOptions } from './page-route';
import { PageStack } from './page-stack';

it.each<[HeaderOptions | null, string]>([
  [null, 'back'],
  [{ back: false }, 'back'],
  [{ back: '/profile' }, '/profile'],
  [{ back: '/profile', exitEvent: 'OPEN' }, '/profile'],
  [{ exitEvent: 'OPEN' }, 'event'],
  [{ back: false, exitEvent: 'OPEN' }, 'event'],
])('the system’s back button under the header %j leads to: %s', (options, expected) => {
  const done: string[] = [];
  const pages = { back: () => done.push('back'), backTo: (address: string) => done.push(address) };
  TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: pages }] });
  TestBed.inject(EventBus)
    .of('OPEN')
    .subscribe(() => done.push('event'));
  // `null` goes to the store as it is, since `header()` destructures its argument and would throw
  // on it.
  TestBed.inject(BreadcrumbStore).setBreadcrumb(options && header(options));
  TestBed.inject(HeaderActions).systemBack();
  // Exactly one entry: with both an address and an event, the address wins and nothing is
  // published.
  expect(done).toEqual([expected]);
});
