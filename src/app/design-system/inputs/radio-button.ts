import {
  afterRenderEffect,
  ChangeDetectorRef,
  Component,
  computed,
  DoCheck,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { MAT_RADIO_GROUP } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { ChoiceLabel } from './choice-label';

let buttons = 0;

/** One choice of a `mat-radio-group`, which holds the page's control. By itself it shows what the page tells it. */
@Component({
  selector: 'app-radio-button',
  imports: [ChoiceLabel, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    <label appChoiceLabel [class.framed]="outline()" [class.white]="colorScheme() === 'white'">
      <input
        type="radio"
        [name]="groupName()"
        [checked]="isChosen()"
        [disabled]="disabled() || isGroupDisabled()"
        [attr.data-testid]="dataTestId()"
        (click)="leaveToPage($event)"
        (change)="choose($event)"
        (blur)="group?._touch()"
      />
      <span class="mark round"></span>
      @if (label(); as label) {
        <span class="min-w-0" [appExternalLinks]="label | translate"></span>
      }
    </label>
  `,
  styles: `
    .white {
      --ground: var(--color-primary-600);
      color: var(--color-white);
    }
    .white .mark {
      background: none;
      box-shadow: inset 0 0 0 2px currentColor;
    }
    .white :checked + .mark {
      background: currentColor;
      box-shadow:
        inset 0 0 0 2px currentColor,
        inset 0 0 0 5px var(--ground);
    }
    .white :focus-visible + .mark {
      box-shadow: var(--app-focus-ring-on-brand);
    }
  `,
})
export class RadioButton implements DoCheck {
  readonly value = input<unknown>();
  readonly label = input<string>();
  /** "white" on dark grounds */
  readonly colorScheme = input<'primary' | 'white'>('primary');
  readonly outline = input(false);
  /** In a group, chooses this button whenever it turns true. Outside of one, the button shows nothing else. */
  readonly checked = input<boolean>();
  readonly disabled = input(false);
  readonly name = input<string>();
  readonly dataTestId = input('radio-button');

  protected readonly group = inject(MAT_RADIO_GROUP, { optional: true });
  private readonly changes = inject(ChangeDetectorRef);
  private readonly ownName = `app-radio-button-${buttons++}`;
  /** Buttons that neither a group nor the page looks after exclude each other by a common name. */
  protected readonly groupName = computed(
    () =>
      this.name() ?? this.group?.name ?? (this.checked() === undefined ? 'app-radio-button' : this.ownName),
  );
  protected readonly isChosen = linkedSignal(() => this.checked() ?? false);
  protected readonly isGroupDisabled = signal(false);

  constructor() {
    afterRenderEffect(() => {
      if (this.checked()) untracked(() => this.select());
    });
  }

  /** Material's radio group only updates its own radio buttons. */
  ngDoCheck(): void {
    if (!this.group) return;
    this.isChosen.set(this.group.value === this.value());
    this.isGroupDisabled.set(this.group.disabled);
  }

  /** The page hears the click, and answers it through `checked`. */
  protected leaveToPage(click: Event): void {
    if (!this.group && this.checked() !== undefined) click.preventDefault();
  }

  protected choose(change: Event): void {
    // A `(change)` on the group would also receive the native event, which has no value.
    if (this.group) change.stopPropagation();
    this.select();
    this.group?._emitChangeEvent();
  }

  private select(): void {
    if (!this.group || this.group.value === this.value()) return;
    this.group.value = this.value();
    this.group._controlValueAccessorChangeFn(this.value());
    this.changes.markForCheck();
  }
}
