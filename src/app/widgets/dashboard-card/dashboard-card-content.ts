/*
 * Draws the middle of a card in one of two layouts. The history layout shows the first line alone,
 * centred, exactly as it was given; the ordinary one shows the alert and then every line,
 * translated.
 */
import { Component, input } from '@angular/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { TranslatePipe } from '@ngx-translate/core';
import type { CardAlert, CardContent } from './dashboard-card';

@Component({
  selector: 'app-dashboard-card-content',
  imports: [AlertComponent, TranslatePipe],
  host: {
    class: 'flex flex-1 flex-col gap-0.5 px-4 pt-2.5',
    '[class]': 'hasFooter() ? "pb-4" : "pb-5"',
  },
  template: `
    @if (operationhistoryCardTemplate()) {
      @if (contents()?.[0]; as line) {
        <div class="my-auto text-center">
          <p class="amount-lg whitespace-normal">{{ line.primaryValue }}</p>
          <p class="soft">{{ line.label }}</p>
        </div>
      }
    } @else {
      @if (alert(); as alert) {
        <app-alert class="mb-2" [alertType]="alert.type" [text]="alert.message" />
      }
      @for (line of contents(); track $index) {
        @let label = line.showLabelXs && line.label;
        @if (line.primaryValueXs) {
          <p class="flex flex-wrap items-baseline gap-x-4">
            @if (label) {
              <span class="soft">{{ label | translate }}</span>
            }
            <span [class]="line.focusXs ? 'amount-lg' : 'font-bold'" [class.ml-auto]="label">
              {{ line.primaryValueXs | translate }}
            </span>
          </p>
        }
        @if (line.secondaryValue) {
          <p class="soft text-sm" [class.text-right]="label && line.primaryValueXs">
            {{ line.secondaryValue | translate }}
          </p>
        }
      }
    }
  `,
})
export class DashboardCardContent {
  readonly alert = input<CardAlert>();
  /**
   * In the ordinary layout a label needs both showLabelXs and a primaryValueXs beside it: a line
   * with a label and only primaryValue draws neither. The secondary value stands on its own and
   * moves to the right when a label and value are above it. Lines are tracked by index, as they
   * carry no id.
   */
  readonly contents = input<readonly CardContent[]>();
  readonly hasFooter = input(false);
  /**
   * The history layout ignores the alert and does not translate, so its texts must arrive
   * finished.
   */
  readonly operationhistoryCardTemplate = input<boolean>();
}
