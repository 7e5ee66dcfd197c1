/*
 * Draws the steps as an ordered list of buttons, highlights the current one and ticks the
 * completed ones. It keeps no state of its own: the inputs decide what is drawn, and a click
 * reports the item to the host. Being current depends on the position and being completed on the
 * status, so a step can be both.
 */
import { Component, input, output } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import type { StepMenuItem } from '../models/questionnaire';

/** All steps with their state. Its texts are translated already; an element marked `footer` follows the list. */
@Component({
  selector: 'app-step-menu',
  imports: [Heading, Icon, Paragraph, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <app-heading class="[&>*]:mt-0 [&>*]:mb-3" variant="h2">{{ title() }}</app-heading>
    @if (subtitle()) {
      <app-paragraph variant="p2" weight="bold">{{ subtitle() }}</app-paragraph>
    }
    @if (information()) {
      <app-paragraph variant="p2" color="grey">{{ information() }}</app-paragraph>
    }
    <ol class="mt-6 list-none p-0">
      @for (item of items(); track $index) {
        @let isCurrent = $index === currentItemIdx();
        @let isCompleted = item.status === 'COMPLETED';
        <li>
          <button
            type="button"
            class="flex w-full items-center gap-3 rounded-lg border p-4 text-left text-primary-600 disabled:text-grey-400"
            [class]="
              isCurrent
                ? 'border-primary-600 bg-primary-A200'
                : 'border-(--app-line) bg-white disabled:bg-grey-A200'
            "
            [disabled]="item.status === 'DISABLED'"
            [attr.aria-current]="isCurrent ? 'step' : null"
            (click)="itemClicked.emit(item.value)"
          >
            <app-icon
              class="rounded-full ring-primary-100"
              [class.ring-4]="isCurrent"
              [name]="isCompleted ? 'check_circle' : 'radio_button_unchecked'"
              [ariaLabel]="
                isCompleted ? ('component.advice.questionnaire.menu.completed' | translate) : undefined
              "
            />
            <span class="min-w-0">
              <span class="block text-base" [class]="isCurrent ? 'font-bold' : 'font-medium'">{{
                item.label
              }}</span>
              <span class="block text-sm text-grey-400">{{ item.description }}</span>
            </span>
          </button>
          @if (!$last) {
            <div class="ml-7 h-4 w-0.5" [class]="isCompleted ? 'bg-primary-600' : 'bg-grey-50'"></div>
          }
        </li>
      }
    </ol>
    <ng-content select="[footer]" />
  `,
})
export class StepMenu {
  /**
   * The host binding sets the native title attribute to null, so the browser shows no tooltip with
   * this text.
   */
  readonly title = input('');
  /**
   * When empty, its paragraph is left out, and the same goes for the information.
   */
  readonly subtitle = input('');
  readonly information = input('');
  /**
   * Compared with the position in the list, counted from 0. A value outside the list highlights no
   * step.
   */
  readonly currentItemIdx = input(0);
  /**
   * A line joins each item to the next, so three items have two lines, and a line takes the
   * primary colour when the item above it is completed.
   */
  readonly items = input<readonly StepMenuItem[]>([]);
  /**
   * Carries the item's value, not its position. An item with the status DISABLED does not emit,
   * because a disabled button gets no click.
   */
  readonly itemClicked = output<string>();
}
