import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  EnvironmentInjector,
  inject,
  input,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';

export type ButtonVariant = 'solid' | 'outline' | 'ghost';

/**
 * The push button of every page. Pages listen to its click: a disabled button lets none through, and keeps the focus,
 * which the browser would take from a natively disabled one.
 */
@Component({
  selector: 'app-button',
  imports: [ExternalLinks, Icon, TranslatePipe],
  host: { class: 'pointer-events-none inline-block max-w-full' },
  template: `
    <button
      class="button pointer-events-auto h-full w-full"
      [class]="look()"
      [type]="type()"
      [attr.aria-disabled]="isOff() || null"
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
export class Button {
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

  private readonly isLocked = signal(false);
  protected readonly isOff = computed(() => this.disabled() || this.isLocked());
  protected readonly look = computed(() => {
    const variant = this.variant();
    return variant === 'outline' ? 'outline outline-button' : variant;
  });

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // The listener outlives the component, whose own injector refuses hooks from then on.
    const injector = inject(EnvironmentInjector);
    let isPressed = false;
    // Keys and the submission of a form arrive as clicks too. A busy phone can deliver both clicks of a double tap
    // before change detection disables the button.
    const takeOne = (event: Event): void => {
      if (isPressed || this.isOff()) {
        event.preventDefault();
        event.stopImmediatePropagation();
      } else {
        isPressed = true;
        afterNextRender({ read: () => (isPressed = false) }, { injector });
      }
    };
    nativeElement.addEventListener('click', takeOne, { capture: true });
  }

  /** Independently of the input `disabled`. */
  lock(isLocked: boolean): void {
    this.isLocked.set(isLocked);
  }
}
