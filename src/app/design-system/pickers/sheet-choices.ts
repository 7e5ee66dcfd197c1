import { Component, computed, inject, input } from '@angular/core';
import { MatBottomSheetRef } from '@angular/material/bottom-sheet';
import { Icon } from '../text/icon';
import { SheetHeader } from '../dialogs/sheet-header';

/** How a choice stands in its list. */
export interface ChoiceFlags {
  /** Names the choices after it, and cannot be chosen. */
  heading?: boolean;
  indented?: boolean;
  disabled?: boolean;
}

export interface SheetChoice extends ChoiceFlags {
  value: unknown;
  /** Texts are shown as they are. */
  name: string;
  detail?: string;
  isPresent?: boolean;
}

/** What all sheets of choices look like. A press closes the sheet with the value. */
@Component({
  selector: 'app-sheet-choices',
  imports: [Icon, SheetHeader],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <app-sheet-header
      class="sticky -top-2 z-1 bg-white pl-9 text-center"
      [title]="title()"
      (closed)="sheet.dismiss()"
    />
    <ul class="border-t border-grey-50">
      @for (choice of choices(); track $index) {
        <li class="border-b border-grey-50">
          @if (choice.heading) {
            <h3 class="soft pt-5 pb-2 text-sm font-semibold italic">{{ choice.name }}</h3>
          } @else {
            <button
              type="button"
              class="relative grid min-h-13 w-full content-center py-2.5 pr-8 disabled:cursor-default disabled:text-grey-400"
              [class]="isOutline() ? 'text-left' : 'pl-8 text-center'"
              [class.pl-5]="choice.indented"
              [disabled]="choice.disabled"
              [attr.aria-current]="choice.isPresent || null"
              (click)="sheet.dismiss(choice.value)"
            >
              <span [class.font-semibold]="!choice.disabled" [class.text-primary-600]="choice.isPresent">{{
                choice.name
              }}</span>
              <span class="text-grey-400">{{ choice.detail }}</span>
              @if (choice.isPresent) {
                <app-icon class="absolute right-0 self-center text-primary-600" name="check" />
              }
            </button>
          }
        </li>
      }
    </ul>
  `,
})
export class SheetChoices {
  readonly title = input<string>();
  readonly choices = input.required<readonly SheetChoice[]>();
  protected readonly sheet = inject(MatBottomSheetRef);
  /** Headings and indents only show in a list that is aligned left. */
  protected readonly isOutline = computed(() =>
    this.choices().some(({ heading, indented }) => heading || indented),
  );
}
