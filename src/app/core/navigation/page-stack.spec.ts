/*
 * Drives `PageStack` through a real router whose routes refuse, redirect, load slowly or fail.
 * Each test starts from the same three pages and compares the addresses left in the stack after
 * its moves. Late answers, page state and the depth limit are covered as well.
 */
import { ErrorHandler, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type Routes } from '@angular/router';
import { Subject, takeUntil } from 'rxjs';
import { header } from './page-route';
import { PageStack } from './page-stack';

/**
 * A timer and not a bare promise, so a guard that waits for it keeps its navigation pending while
 * the test goes on.
 */
const pause = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

const ROUTES: Routes = [
  { path: 'refused', canActivate: [() => false], children: [] },
  { path: 'redirected', canActivate: [() => inject(Router).parseUrl('/blocked')], children: [] },
  { path: 'slow', canActivate: [() => pause().then(() => true)], children: [] },
  { path: 'slowly-refused', canActivate: [() => pause().then(() => false)], children: [] },
  { path: 'lost', loadComponent: () => Promise.reject(new Error('No network')) },
  { path: 'skipped', data: { breadcrumb: header({ back: 'form' }) }, children: [] },
  { path: 'elsewhere', data: { breadcrumb: header({ back: 'more' }) }, children: [] },
  { path: '**', children: [] },
];

describe('PageStack', () => {
  let stack: PageStack;
  const urls = (): string[] => stack.pages.map(({ url }) => url);

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [provideRouter(ROUTES), { provide: ErrorHandler, useValue: { handleError: vi.fn() } }],
    });
    stack = TestBed.inject(PageStack);
    // One at a time, since a move started before the last one has ended would take over from it.
    for (const url of ['/saving', '/form?plan=1', '/recap']) await stack.forward(url);
  });

  // Pages are matched by path, without the query: `/form?plan=2` replaces `/form?plan=1` and drops
  // `/recap`. `/skipped` names `form` as its parent and lands above it, while `/elsewhere` names a
  // page that is not stacked and becomes the root, as `/history` does without any parent.
  it.each<['forward' | 'backTo' | 'replace' | 'root', string, string[]]>([
    ['forward', 'done', ['/saving', '/form?plan=1', '/recap', '/done']],
    ['forward', '/form?plan=2', ['/saving', '/form?plan=2']],
    ['backTo', 'form', ['/saving', '/form?plan=1']],
    ['backTo', '/history', ['/history']],
    ['backTo', '/skipped', ['/saving', '/form?plan=1', '/skipped']],
    ['backTo', '/elsewhere', ['/elsewhere']],
    ['replace', '/done', ['/saving', '/form?plan=1', '/done']],
    ['root', '/done', ['/done']],
    ['root', '/recap', ['/recap']],
    ['root', '/redirected', ['/blocked']],
  ])('%s(%s) leaves %j', async (move, address, expected) => {
    expect(await stack[move](address)).toBe(true);
    expect(urls()).toEqual(expected);
  });

  it.each(['/refused', '/lost'])('stays as it is when %s does not open', async (address) => {
    // The stack is a new array after each opening, so the same reference afterwards proves that
    // nothing was recorded.
    const before = stack.pages;
    expect(await stack.root(address)).toBe(false);
    expect(stack.pages).toBe(before);
  });

  it('keeps a move that takes over from an unfinished one', async () => {
    expect(await Promise.all([stack.forward('/help'), stack.root('/logout')])).toEqual([false, true]);
    expect(urls()).toEqual(['/logout']);
  });

  it.each([
    ['gives way to a page that is loading', '/slow', ['/saving', '/form?plan=1', '/recap', '/slow']],
    [
      'goes on after one that did not open',
      '/slowly-refused',
      ['/saving', '/form?plan=1', '/recap', '/wealth'],
    ],
  ])('%s, after a late answer', async (_, address, expected) => {
    // The order of the operators matters: `takeUntil` comes after `afterMove`, so the opening of
    // `/slow` also discards an answer that is being held back. `/slowly-refused` opens nothing, so
    // its answer is released once the navigation has ended.
    const answers = new Subject<string>();
    answers
      .pipe(stack.afterMove(), takeUntil(stack.opening$))
      .subscribe((redirection) => void stack.forward(redirection));
    const asked = stack.forward(address);
    answers.next('/wealth');
    await asked;
    // The released answer starts a move of its own, which may still be running when `asked`
    // resolves.
    await vi.waitFor(() => expect(urls()).toEqual(expected));
  });

  it('goes home from an ending page, but not from a mandatory one', async () => {
    await stack.root('/step', { mandatory: true });
    await stack.back();
    expect(urls()).toEqual(['/step']);
    // The new root does not inherit `mandatory`, so back finds no page below and opens the home
    // page.
    await stack.root('/done');
    await stack.back();
    expect(urls()).toEqual(['/saving']);
  });

  it('gives a page its state again on coming back', async () => {
    await stack.forward('/advice', { state: { isProfitSharingJourney: true } });
    await stack.forward('/help');
    expect(stack.getState()).toEqual({});
    await stack.back();
    expect(stack.getState()).toEqual({ isProfitSharingJourney: true });
  });

  it('keeps its root and the latest pages when it gets too deep', async () => {
    // Three pages plus 17 funds fill the stack to 20. The other 13 moves each drop the page just
    // above the root: `/form`, `/recap` and funds 1 to 11, which leaves `/fund/12` second.
    for (let id = 1; id <= 30; id++) await stack.forward(`/fund/${id}`);
    expect([urls().length, urls()[0], urls()[1]]).toEqual([20, '/saving', '/fund/12']);
  });
});
