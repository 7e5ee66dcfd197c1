import { BehaviorSubject, isObservable, Observable } from 'rxjs';
import type { ButtonVariant } from './button';

export interface ButtonOptions {
  label: string | Observable<string>;
  disabled?: boolean | Observable<boolean>;
  type?: 'button' | 'submit';
  icon?: string;
  variant?: ButtonVariant;
  dataTestId?: string;
  onClick?: () => void;
}

/** An action of a page as data, for the page frame to draw. */
export class ButtonConfig {
  readonly label: Observable<string>;
  readonly disabled: Observable<boolean>;
  readonly type: 'button' | 'submit';
  readonly icon?: string;
  readonly variant: ButtonVariant;
  readonly dataTestId: string;
  readonly onClick?: () => void;

  private readonly ownDisabled = new BehaviorSubject(false);

  constructor(options: ButtonOptions) {
    const { label, disabled = false } = options;
    this.label = isObservable(label) ? label : new BehaviorSubject(label);
    if (!isObservable(disabled)) this.ownDisabled.next(disabled);
    this.disabled = isObservable(disabled) ? disabled : this.ownDisabled;
    this.type = options.type ?? 'button';
    this.icon = options.icon;
    this.variant = options.variant ?? 'solid';
    this.dataTestId = options.dataTestId ?? 'validate-button';
    this.onClick = options.onClick;
  }

  /** A button that was given a stream follows that stream alone. */
  disable(isDisabled = true): void {
    this.ownDisabled.next(isDisabled);
  }
}
