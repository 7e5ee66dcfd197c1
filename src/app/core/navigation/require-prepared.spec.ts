/*
 * Checks the guards that keep the steps of a flow from opening out of turn. Small routes use
 * `requirePrepared` with different answers, or `requireSent`, and the address reached after a move
 * of the stack tells whether the page opened or gave way to `/start`.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { of } from 'rxjs';
import { provideTestApp } from '../testing/test-app';
import { PageStack } from './page-stack';
import { requirePrepared, requireSent } from './require-prepared';

@Component({ template: '' })
class Blank {}

const opened = async (move: (pages: PageStack) => Promise<boolean>): Promise<string> => {
  // The move's own result is ignored: it is also true when a guard redirects, so only the address
  // tells the two apart.
  await move(TestBed.inject(PageStack));
  return TestBed.inject(Router).url;
};

beforeEach(() => {
  // `isPrepared` may answer with a plain value or a stream; in both forms a falsy answer, here
  // `undefined` or 0, leads to `/start`.
  const route = (path: string, isPrepared: () => unknown) => ({
    path,
    component: Blank,
    canActivate: [requirePrepared('start', isPrepared)],
  });
  TestBed.configureTestingModule({
    providers: [
      provideTestApp(),
      provideRouter([
        { path: 'start', component: Blank },
        { path: 'end', component: Blank, canActivate: [requireSent('start')] },
        route('prepared', () => ({})),
        route('prepared-stream', () => of(3)),
        route('unprepared', () => undefined),
        route('unprepared-stream', () => of(0)),
      ]),
    ],
  });
});

it.each([
  ['prepared', '/prepared'],
  ['prepared-stream', '/prepared-stream'],
  ['unprepared', '/start'],
  ['unprepared-stream', '/start'],
])('the step "%s" opens %s', async (path, expected) => {
  expect(await opened((pages) => pages.forward(path))).toBe(expected);
});

it('an ending opens for the step that leads to it and when one comes back to it, not by its address', async () => {
  // The same address is turned away as a `forward` move but opens as a `root` move. `/prepared` is
  // then stacked above it, so going back is a `back` move to `/end`, which is let through too.
  expect(await opened((pages) => pages.forward('end'))).toBe('/start');
  expect(await opened((pages) => pages.root('end'))).toBe('/end');
  expect(await opened((pages) => pages.forward('prepared'))).toBe('/prepared');
  expect(await opened((pages) => pages.back())).toBe('/end');
});
