/*
 * Checks the routes that `page()` builds: first the order and effect of their guards, then the
 * header bar in their data. The guard cases navigate for real from `/start` to `/target` and
 * compare the final address with a list of what happened on the way, to which the page's own guard
 * and the `PAGE_UNAVAILABLE` notice both write.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideTestApp } from '../testing/test-app';
import { of } from 'rxjs';
import { StyleProvider } from '../context/style-provider';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { BLOCKING_ALERTS } from './blocking-alerts';
import { page, type PageOptions } from './page-route';
import type { RouteData } from './route-data';
import { SavingRoute } from './routes/saving-route';

@Component({ template: '' })
class Blank {}
const load = () => Promise.resolve(Blank);

describe('page()', () => {
  // One authorized right is enough: `EP_OP_BO` makes up for the refused `EP_OP_RIB`. In the last
  // row that right is missing too, yet no notice is expected, because the blocking check answers
  // first and ends the chain.
  it.each<[string, PageOptions, string, string[]]>([
    ['opens with one of its rights', { rights: ['EP_OP_RIB', 'EP_OP_BO'] }, '/target', ['own guard']],
    ['is refused without any', { rights: ['EP_OP_RIB', 'EP_OP_ADR'] }, '/start', ['notice']],
    ['opens when another feature is blocked', { blockingMessages: 'EP_OP_BO' }, '/target', ['own guard']],
    [
      'gives way to a blocking message, and runs no later guard',
      { blockingMessages: 'EP_OP_HIS', rights: ['EP_OP_RIB'] },
      '/saving/blocking-messages',
      [],
    ],
  ])('%s', async (_, options, url, expected) => {
    const happened: string[] = [];
    // `push` returns the new length, so the guard records its run and answers `true` in one
    // expression.
    const guards = [() => happened.push('own guard') > 0];
    TestBed.configureTestingModule({
      providers: [
        provideTestApp(),
        { provide: StyleProvider, useValue: { initDone: () => of(true) } },
        { provide: BLOCKING_ALERTS, useValue: (code: string) => of(code === 'EP_OP_HIS' ? [{}] : null) },
        provideRouter([
          page('start', load),
          page('target', load, { ...options, guards }),
          page(SavingRoute.BLOCKING_MESSAGES_LINK, load),
        ]),
      ],
    });
    // `EP_OP_ADR` is left out on purpose of the table's second row: a right that is not listed
    // counts like one that is refused.
    TestBed.inject(UserProvider).authorizations = [
      { featureCode: 'EP_OP_BO', authorized: true },
      { featureCode: 'EP_OP_RIB', authorized: false },
    ];
    TestBed.inject(EventBus)
      .of('PAGE_UNAVAILABLE')
      .subscribe(() => happened.push('notice'));

    const router = TestBed.inject(Router);
    // Gives the router a page to stay on; a refused `/target` then shows as `/start`.
    await router.navigateByUrl('/start');
    await router.navigateByUrl('/target');
    expect([router.url, happened]).toEqual([url, expected]);
  });

  it.each<[PageOptions, object | undefined]>([
    [{}, undefined],
    [{ title: 'a' }, { hasBack: true, backRouterLink: undefined, hasClose: false }],
    [
      { title: 'a', back: 'profile' },
      { hasBack: true, backRouterLink: 'profile' },
    ],
    [
      { title: 'a', back: false, close: true },
      { hasBack: false, backRouterLink: undefined, hasClose: true },
    ],
  ])('gives %j its header bar', (options, bar) => {
    const { breadcrumb } = page('a', load, options).data as RouteData;
    // Without a title the breadcrumb must be `undefined`. Otherwise only the listed fields are
    // compared, so the row with `back: 'profile'` says nothing about `hasClose`.
    expect(breadcrumb).toEqual(bar && expect.objectContaining(bar));
  });
});
