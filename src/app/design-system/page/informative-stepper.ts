import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import { Paragraph } from '../text/paragraph';

/** A step of a flow. */
export interface InformativeStep {
  /** 0 is a valid id. */
  id: unknown;
  /** Translation key. */
  label: string;
  /** Reached; used when the page names no current step. */
  active?: boolean;
}

/** How far somebody is in a flow. Phones and large texts only leave room for the rings: then the labels are for screen readers. */
@Component({
  selector: 'app-informative-stepper',
  imports: [Icon, NgTemplateOutlet, Paragraph, TranslatePipe],
  host: { class: '@container block' },
  template: `
    @if (steps().length) {
      <ol class="tq5-component-informative-stepper m-0 [--app-icon-limit:7vw]">
        @for (step of steps(); track $index; let i = $index) {
          @let isReached = i <= selected();
          <li class="contents" [attr.aria-current]="i === selected() ? 'step' : null">
            @if (i > 0) {
              <i class="tq5-component-informative-stepper-container-separator" [class.active]="isReached"></i>
            }
            @if (navigable() && i < selected()) {
              <button type="button" class="flex items-center gap-2" (click)="stepClick.emit(step)">
                <ng-container [ngTemplateOutlet]="content" />
              </button>
            } @else {
              <ng-container [ngTemplateOutlet]="content" />
            }
            <ng-template #content>
              <span
                class="tq5-component-informative-stepper-item"
                [class.done]="i < selected()"
                [class.current]="i === selected()"
              >
                <app-icon [name]="isReached ? 'radio_button_checked' : 'radio_button_unchecked'" />
              </span>
              <app-paragraph
                class="@max-3xl:sr-only"
                variant="p2"
                [color]="isReached ? 'purple' : 'grey'"
                [weight]="isReached ? 'bold' : 'regular'"
              >
                {{ step.label | translate }}
              </app-paragraph>
            </ng-template>
          </li>
        }
      </ol>
    }
  `,
})
export class InformativeStepper {
  readonly steps = input<readonly InformativeStep[]>([]);
  /** The id of a step. */
  readonly currentStep = input<unknown>();
  /** Steps that are done lead back to their page. */
  readonly navigable = input(false);
  readonly stepClick = output<InformativeStep>();

  protected readonly selected = computed(() => {
    const current = this.currentStep();
    return current === undefined || current === null
      ? this.steps().findLastIndex(({ active }) => active)
      : this.steps().findIndex(({ id }) => id === current);
  });
}
