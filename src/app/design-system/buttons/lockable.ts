import { InjectionToken } from '@angular/core';

/** A control that something beside its own `disabled` input may switch off for a while. */
export interface Lockable {
  lock(isLocked: boolean): void;
}

/** Provided by components whose native control lies inside them, where a directive on the host cannot reach it. */
export const LOCKABLE = new InjectionToken<Lockable>('Lockable');
