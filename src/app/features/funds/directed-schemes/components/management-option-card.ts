/*
 * Frames projected content with the option's label and, on request, a radio button. Both the
 * checked state and the highlighted outline come from the option's subscribed flag, so the parent
 * has to feed back an updated option after a selection. All cards use the same radio name, which
 * lets the browser treat them as one group.
 */
import { Component, input, output } from '@angular/core';
import { ChoiceLabel } from '@design-system/inputs/choice-label';
import { TranslatePipe } from '@ngx-translate/core';
import type { ManagementOption } from '../models/directed-scheme';

/** The frame of one management mode. Its radio button is a footer on phones and a first column on wider screens. */
@Component({
  selector: 'app-management-option-card',
  imports: [ChoiceLabel, TranslatePipe],
  host: {
    class: 'tq5-theme-layer-xs flex flex-col md:flex-row-reverse',
    '[class.chosen]': 'isRadio() && option().subscribed',
  },
  template: `
    <div class="min-w-0 flex-1 p-4">
      <p class="font-bold">{{ option().label }}</p>
      <ng-content />
    </div>
    @if (isRadio()) {
      <label
        appChoiceLabel
        class="relative justify-between border-(--app-line) px-4 py-3.5 max-md:rounded-b-lg max-md:border-t md:rounded-l-lg md:border-r md:py-4"
      >
        <span class="min-w-0 font-semibold text-primary-600 md:sr-only">
          {{ 'component.directed-scheme-update.management-mode-choice' | translate }}
          <span class="sr-only">{{ option().label }}</span>
        </span>
        <!-- A click, not a change: after a failed update the same option has to be chosen again. -->
        <input
          type="radio"
          name="management-option"
          [checked]="option().subscribed"
          (click)="selected.emit()"
        />
        <span class="mark round"></span>
      </label>
    }
  `,
  styles: `
    :host(.chosen) {
      outline: 2px solid var(--color-primary-600);
      box-shadow: none;
    }
    :host(.chosen) label {
      background: var(--color-primary-A100);
    }
  `,
})
export class ManagementOptionCard {
  /**
   * The label appears twice: as the visible title, and hidden inside the radio label so that
   * screen readers can tell the choices apart.
   */
  readonly option = input.required<ManagementOption>();
  /**
   * False by default: the card is then purely informative, without highlight even if subscribed.
   */
  readonly isRadio = input(false);
  /**
   * Carries no value; the parent knows which option it bound to this card.
   */
  readonly selected = output();
}
