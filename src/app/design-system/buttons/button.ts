import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  forwardRef,
  inject,
  Injector,
  input,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';
import { Lockable, LOCKABLE } from './lockable';

export type ButtonVariant = 'solid' | 'outline' | 'ghost';

/** The push button of every page. Pages listen to its click: a disabled button lets none through. */
@Component({
  selector: 'app-button',
  imports: [ExternalLinks, Icon, TranslatePipe],
  providers: [{ provide: LOCKABLE, useExisting: forwardRef(() => Button) }],
  host: { class: 'pointer-events-none inline-block' },
  template: `
    <button
      class="button pointer-events-auto h-full w-full"
      [class]="look()"
      [type]="type()"
      [disabled]="disabled() || isLocked()"
      [attr.title]="title()"
      [attr.aria-label]="ariaLabel() | translate"
      [attr.data-testid]="dataTestId()"
    >
      @if (icon() && iconPlace() === 'left') {
        <app-icon class="pointer-events-none" [name]="icon()" />
      }
      @if (label(); as label) {
        <span class="pointer-events-none min-w-0" [appExternalLinks]="label | translate"></span>
      }
      @if (icon() && iconPlace() === 'right') {
        <app-icon class="pointer-events-none" [name]="icon()" />
      }
    </button>
  `,
})
export class Button implements Lockable {
  /** May hold emphasis. */
  readonly label = input<string | null>();
  readonly variant = input<ButtonVariant>('solid');
  readonly type = input<'button' | 'submit'>('button');
  readonly disabled = input(false);
  readonly icon = input<string>();
  readonly iconPlace = input<'left' | 'right' | 'none'>('left');
  /** Needed when there is nothing but an icon. */
  readonly ariaLabel = input<string>();
  readonly title = input<string>();
  readonly dataTestId = input('button-test-id');

  protected readonly isLocked = signal(false);
  protected readonly look = computed(() => {
    const variant = this.variant();
    return variant === 'outline' ? 'outline outline-button' : variant;
  });

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const injector = inject(Injector);
    let isPressed = false;
    // A busy phone can deliver both clicks of a double tap before change detection disables the button.
    const takeOne = (event: Event): void => {
      if (isPressed) {
        event.preventDefault();
        event.stopImmediatePropagation();
      } else {
        isPressed = true;
        afterNextRender({ read: () => (isPressed = false) }, { injector });
      }
    };
    nativeElement.addEventListener('click', takeOne, { capture: true });
  }

  lock(isLocked: boolean): void {
    this.isLocked.set(isLocked);
  }
}
