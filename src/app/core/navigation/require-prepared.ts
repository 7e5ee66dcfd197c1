import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { isObservable, map } from 'rxjs';
import { PageStack } from './page-stack';

/**
 * For a page that has nothing true to show without what earlier pages have prepared. Opened without it, as by its
 * address alone, it leads to `start`. `isPrepared` may inject, and give a stream.
 */
export const requirePrepared =
  (start: string, isPrepared: () => unknown): CanActivateFn =>
  () => {
    const otherwise = inject(Router).parseUrl(start);
    const answer = isPrepared();
    return isObservable(answer) ? answer.pipe(map((value) => !!value || otherwise)) : !!answer || otherwise;
  };

/**
 * For the ending page of an operation. The step that has sent it opens the page in its own place; whatever only knows
 * the address opens it above the current page, and gets the start of the operation.
 */
export const requireSent = (start: string): CanActivateFn =>
  requirePrepared(start, () => inject(PageStack).pendingMove !== 'forward');
