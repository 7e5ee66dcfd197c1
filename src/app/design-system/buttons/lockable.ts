import { InjectionToken } from '@angular/core';

/** A control that can be locked independently of its `disabled` input. */
export interface Lockable {
  lock(isLocked: boolean): void;
}

/** Provided by components whose native control lies inside them, where a directive on the host cannot reach it. */
export const LOCKABLE = new InjectionToken<Lockable>('Lockable');
