/*
 * Draws a timeline with its optional payment label and alerts, choosing between two streams of the
 * facade. `recapMode` decides which one is shown: the simulated steps on the recap, otherwise
 * those of the actual demand. A timeline without steps counts as absent, so the whole block
 * disappears, heading included.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Heading } from '@design-system/text/heading';
import { Timeline } from '@widgets/timeline/timeline';
import { RedemptionFacade } from '../../data/redemption-facade';

/** The steps of the demand in progress or, on the recap, those that the keeper foresees. */
@Component({
  selector: 'app-redemption-timeline-container',
  imports: [AlertComponent, Heading, Timeline, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (timeline(); as timeline) {
      <app-heading variant="h3">
        {{ 'component.redemption.timeline.in-progress-screen.title' | translate }}
      </app-heading>
      <div class="grid grid-cols-1 gap-3">
        @if (timeline.paymentNumberLabel) {
          <p>{{ timeline.paymentNumberLabel }}</p>
        }
        @if (timeline.vlAlert) {
          <app-alert type="info" icon="report_problem" [text]="timeline.vlAlert" />
        }
        <app-timeline [timeline]="timeline.timelineRafters" />
        @if (timeline.bankInfoWording) {
          <app-alert type="info" icon="info" [text]="timeline.bankInfoWording" />
        }
      </div>
    }
  `,
})
export class RedemptionTimelineContainer {
  readonly recapMode = input(false);

  private readonly facade = inject(RedemptionFacade);
  /**
   * Both streams are subscribed from creation, whatever the mode, so a switch of `recapMode` shows
   * the other stream's latest value without a new subscription.
   */
  private readonly simulated = toSignal(this.facade.timelineRecapDatas$);
  private readonly actual = toSignal(this.facade.timelineDatas$);

  /**
   * Recomputed when the mode or the chosen stream changes.
   */
  protected readonly timeline = computed(() => {
    const timeline = this.recapMode() ? this.simulated() : this.actual();
    // With `timelineRafters: []` the length is 0 and the result is undefined, even if `vlAlert` or
    // `bankInfoWording` is set: the alerts are never shown without steps. The host is then empty
    // and hides itself.
    return timeline?.timelineRafters.length ? timeline : undefined;
  });
}
