/*
 * Presents a plan as one large button, with an optional note and projected content below its name.
 * The component keeps no state: a click on the native button emits openPlan. The button's ::after
 * layer is stretched over the host, which is positioned for that purpose, so a press on the note
 * or the content reaches the same button.
 */
import { Component, input, output } from '@angular/core';
import { CardPanel } from '@design-system/cards/card-panel';
import { Icon } from '@design-system/text/icon';

/** A plan that a press opens: its name, when its savings are free, and as content what is placed on it. */
@Component({
  selector: 'app-plan-line',
  imports: [CardPanel, Icon],
  host: { class: 'relative block rounded-md has-focus-visible:shadow-(--app-focus-ring)' },
  template: `
    <app-card-panel backgroundColor="lightpurple">
      <h4 class="tq5-component-heading m-0" aria-level="2">
        <button type="button" [disabled]="disabled()" (click)="openPlan.emit()">
          <span class="min-w-0">
            {{ name() }}
            @if (nameIcon(); as icon) {
              <app-icon size="sm" [name]="icon" />
            }
          </span>
          @if (!disabled()) {
            <app-icon name="chevron_right" />
          }
        </button>
      </h4>
    </app-card-panel>
    <div class="flex flex-wrap gap-x-4 px-2 pt-2 empty:hidden">
      @if (note(); as text) {
        <p class="soft min-w-0 flex-[1_1_40%]">{{ text }}</p>
      }
      <ng-content />
    </div>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 0.5rem;
      width: 100%;
      text-align: left;
      color: var(--color-purple-600);
    }
    button:disabled {
      color: var(--color-grey-400);
      cursor: default;
    }
    button:focus-visible {
      box-shadow: none;
    }
    /* A press anywhere on the plan counts. */
    button::after {
      position: absolute;
      inset: 0;
      content: '';
    }
  `,
})
export class PlanLine {
  readonly name = input.required<string>();
  readonly nameIcon = input<string>();
  /**
   * Without a text no paragraph is rendered, and the projected content has the row to itself.
   */
  readonly note = input<string>();
  /**
   * Set on the native button, which then fires no click, so openPlan stays silent; the chevron
   * goes too.
   */
  readonly disabled = input(false);
  readonly openPlan = output();
}
