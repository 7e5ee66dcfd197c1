import { computed, effect, Signal, signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';

/** A signal of `read(control)`, updated at each change of the control. */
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

/** Whether the control is invalid and touched. */
export const isToCorrect = (control: AbstractControl): boolean => control.invalid && control.touched;
