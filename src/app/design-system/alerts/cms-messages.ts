/*
 * Decides which messages apply and hands them to `Alerts` as HTML: a blocking one laid out in
 * full, the informative and warning groups as rows that open a sheet. The messages come from the
 * function behind `CMS_MESSAGES` when there is a feature code, and from an input otherwise.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FeatureCode } from '@core/models/feature-code';
import { of, switchMap } from 'rxjs';
import { Alerts } from './alerts';
import { CMS_MESSAGES } from './cms-messages-token';
import type { ContributionAlerts } from './contribution-alerts';

/** Shows the keeper's messages above what it wraps; a blocking one takes its place. */
@Component({
  selector: 'app-cms-messages',
  imports: [Alerts],
  host: { class: 'block', '[class.space-y-4]': 'spacing()' },
  template: `
    @if (blocking(); as blocking) {
      <app-alerts [alerts]="blocking" [isHtmlContent]="true" />
    } @else {
      @if (showInfo() && alerts()?.informativeMessages; as messages) {
        <app-alerts [alerts]="messages" [isAccordion]="true" [isHtmlContent]="true" />
      }
      @if (showWarning() && alerts()?.warningMessages; as messages) {
        <app-alerts [alerts]="messages" [isAccordion]="true" [isHtmlContent]="true" />
      }
      <ng-content />
    }
  `,
})
export class CmsMessages {
  readonly featureCode = input<FeatureCode>();
  /** Used when there is no `featureCode`. */
  readonly contributionAlerts = input<ContributionAlerts | null>();
  readonly showBlocking = input(true);
  readonly showInfo = input(true);
  readonly showWarning = input(true);
  readonly spacing = input(false);

  /**
   * Optional, so the component also works where nothing provides the token; a feature code then
   * yields no messages.
   */
  private readonly messagesOf = inject(CMS_MESSAGES, { optional: true });
  /**
   * When the code changes, `switchMap` drops the stream of the previous one, so a late answer
   * cannot replace the new feature's messages.
   */
  private readonly ofFeature = toSignal(
    toObservable(this.featureCode).pipe(
      switchMap((code) => (code && this.messagesOf ? this.messagesOf(code) : of(undefined))),
    ),
  );
  /**
   * A feature code rules out `contributionAlerts` altogether, even while its own messages have yet
   * to arrive.
   */
  protected readonly alerts = computed(() =>
    this.featureCode() ? this.ofFeature() : this.contributionAlerts(),
  );
  protected readonly blocking = computed(() =>
    this.showBlocking() && this.alerts()?.isBlocking ? this.alerts()?.blockingMessage : undefined,
  );
}
