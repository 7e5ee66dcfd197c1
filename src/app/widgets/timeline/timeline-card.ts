/*
 * Draws one step of a timeline from a single `rafter` object: chip, date, texts, tooltip, sub-list
 * and link, each under its own condition. Classes on the host carry the step's state to the
 * stylesheet, and a press on the link leaves through `buttonClick`.
 */
import { Component, computed, input, output } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import type { TooltipList } from '@design-system/feedback/tooltip-content';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { TimelineRafter } from './timeline-rafter';
import { TimelineSubListComponent } from './timeline-sub-list-component';

@Component({
  selector: 'app-timeline-card',
  imports: [ExternalLinks, Icon, Link, TimelineSubListComponent, Tooltip, TranslatePipe],
  styleUrl: './timeline-card.css',
  host: {
    role: 'listitem',
    '[class.past]': 'rafter().isActualOrPast ?? true',
    '[class]': 'state()',
    '[attr.aria-current]': "rafter().isTodayRafter ? 'date' : null",
  },
  template: `
    @let step = rafter();
    @if (!step.isSameDateAsPrevious) {
      <span class="chip"><app-icon [name]="step.chipIcon" /></span>
    }
    <div class="content">
      @if (!step.isSameDateAsPrevious) {
        <p class="date">{{ step.rafterDate }}</p>
      }
      @if (step.label; as label) {
        <p [appExternalLinks]="label"></p>
      }
      @if (step.hasSubLabel) {
        <p>{{ step.subLabel }}</p>
      }
      @if (step.isTodayRafter && step.hasToolTip && step.noResponseData) {
        <p>
          {{ 'component.timeline.no-response-mobile-wording' | translate }}
          <app-tooltip type="LIST" [title]="step.headerToolTip" [content]="explanation()" />
        </p>
      }
      @if (step.itemList; as datas) {
        <app-timeline-sub-list-component [datas]="datas" />
      }
      @if (step.hasActionButton) {
        <app-link variant="p1" class="-my-1.5 block w-fit max-w-full py-2.5" (click)="manageAction()">
          {{ step.actionButtonLabel ?? '' | translate }}
        </app-link>
      }
    </div>
  `,
})
export class TimelineCard {
  readonly rafter = input.required<TimelineRafter>();
  /**
   * Carries `actionButtonType` unchanged, so it emits undefined for a step that has a link but no
   * type.
   */
  readonly buttonClick = output<unknown>();

  /**
   * Today wins over closing, and closing over future: a step that is both today and closing gets
   * "today". A missing `isActualOrPast` counts as true, as it does for the `past` class on the
   * host. That class is set apart from this one, so a step of today without the flag has both
   * "past" and "today".
   */
  protected readonly state = computed(() => {
    const { isTodayRafter, isClosingRafter, isActualOrPast = true } = this.rafter();
    if (isTodayRafter) return 'today';
    if (isClosingRafter) return 'closing';
    return isActualOrPast ? '' : 'future';
  });
  /**
   * The template reads this only for a step of today that has both `hasToolTip` and
   * `noResponseData`. The fallbacks cover a step without that data, with an empty header and no
   * items.
   */
  protected readonly explanation = computed((): TooltipList => {
    const data = this.rafter().noResponseData;
    return { listHeader: data?.noResponseHeaderLabel ?? '', items: data?.noResponseDetails ?? [] };
  });

  protected manageAction(): void {
    this.buttonClick.emit(this.rafter().actionButtonType);
  }
}
