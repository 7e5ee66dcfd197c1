import { computed, signal, WritableSignal } from '@angular/core';
import { isObservable, Observable, of } from 'rxjs';
import type { ButtonVariant } from './button';

/** A fixed value, or one that the button follows: a signal, a function that reads signals, or a stream. */
export type Live<T> = T | (() => T) | Observable<T>;

export interface ButtonOptions {
  label: Live<string>;
  disabled?: Live<boolean>;
  type?: 'button' | 'submit';
  icon?: string;
  variant?: ButtonVariant;
  dataTestId?: string;
  onClick?: () => void;
}

const toStream = <T extends string | boolean>(value: Live<T>): Observable<T> => {
  if (isObservable(value)) return value;
  return of(typeof value === 'function' ? value() : value);
};

/** An action of a page as data, for the page frame to draw. */
export class ButtonConfig {
  private readonly options: WritableSignal<ButtonOptions>;
  private readonly label$ = computed(() => toStream(this.options().label));
  private readonly disabled$ = computed(() => toStream(this.options().disabled ?? false));

  constructor(options: ButtonOptions) {
    this.options = signal(options);
  }

  get label(): Observable<string> {
    return this.label$();
  }

  get disabled(): Observable<boolean> {
    return this.disabled$();
  }

  get type(): 'button' | 'submit' {
    return this.options().type ?? 'button';
  }

  get icon(): string | undefined {
    return this.options().icon;
  }

  get variant(): ButtonVariant {
    return this.options().variant ?? 'solid';
  }

  get dataTestId(): string {
    return this.options().dataTestId ?? 'validate-button';
  }

  get onClick(): (() => void) | undefined {
    return this.options().onClick;
  }

  /** Replaces these options, also while the button is shown. */
  update(changes: Partial<ButtonOptions>): void {
    this.options.update((options) => ({ ...options, ...changes }));
  }

  /** No effect on a button that follows a signal or a stream. */
  disable(isDisabled = true): void {
    this.options.update((options) =>
      typeof (options.disabled ?? false) === 'boolean' ? { ...options, disabled: isDisabled } : options,
    );
  }
}
