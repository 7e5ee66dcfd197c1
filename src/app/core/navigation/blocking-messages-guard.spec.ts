/*
 * Runs the guard inside an injection context with a stubbed alert source, and compares its first
 * answer, as text, with the expected destination.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { firstValueFrom, NEVER, Observable, of, startWith } from 'rxjs';
import type { FeatureCode } from '../models/feature-code';
import { BLOCKING_ALERTS } from './blocking-alerts';
import { BlockingMessagesCanActivate } from './blocking-messages-guard';
import type { RouteData } from './route-data';

describe('BlockingMessagesCanActivate', () => {
  // The three cases are a page without a code, one whose feature is open, and one whose feature is
  // closed.
  it.each<[RouteData, string]>([
    [{}, 'true'],
    [{ blockingMessagesFeatureCode: 'EP_OP_BO' }, 'true'],
    [{ blockingMessagesFeatureCode: 'EP_OP_HIS' }, '/saving/blocking-messages'],
  ])('leads from a page with %j to %s', async (data, destination) => {
    // The closed feature's stream emits once and never completes, so a guard that waited for
    // completion would hang.
    const closed = (code: FeatureCode): Observable<object[] | null> =>
      code === 'EP_OP_HIS' ? NEVER.pipe(startWith([{}])) : of(null);
    TestBed.configureTestingModule({ providers: [{ provide: BLOCKING_ALERTS, useValue: closed }] });

    const route = { data } as unknown as ActivatedRouteSnapshot;
    const answer = TestBed.runInInjectionContext(() =>
      BlockingMessagesCanActivate(route, {} as RouterStateSnapshot),
    );
    // `String` turns both results into comparable text: `true` stays 'true', and a UrlTree becomes
    // its path.
    expect(String(await firstValueFrom(answer as Observable<unknown>))).toBe(destination);
  });
});
