import { computed, effect, Signal, signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';

/** What `read` finds in a control of the page, now and after each of its changes. */
export function fromControl<C extends AbstractControl, T>(
  control: Signal<C>,
  read: (control: C) => T,
): Signal<T> {
  const changes = signal(0);
  effect((onCleanup) => {
    const subscription = control().events.subscribe(() => changes.update((count) => count + 1));
    onCleanup(() => subscription.unsubscribe());
  });
  return computed(() => {
    changes();
    return read(control());
  });
}

/** Whether there is something to correct, once the person has been there. */
export const isToCorrect = (control: AbstractControl): boolean => control.invalid && control.touched;
