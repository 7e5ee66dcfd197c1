/*
 * Shows the early release that is currently chosen in the facade. The same stream feeds the
 * template, through a signal, and the breadcrumb, through a subscription renewed by page visits.
 * Downloads reported by the child component are published on the event bus as analytics.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EarlyReleaseTraceBuilder } from '@core/analytics/catalogue/early-release-traces';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { EarlyReleaseReasonComponent } from '../components/early-release-reason-component';
import { EarlyReleaseFacade } from '../data/early-release-facade';

@Component({
  selector: 'app-reason-page',
  imports: [EarlyReleaseReasonComponent, PageLayout],
  template: `
    <app-page-layout>
      @if (item(); as item) {
        <app-early-release-reason
          [earlyReleaseTitle]="item.title"
          [familyLabel]="item.familyLabel"
          [reason]="item.reason"
          (traceActionEvent)="traceDownload($event)"
        />
      }
    </app-page-layout>
  `,
})
export class ReasonPage {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(EarlyReleaseFacade);

  protected readonly item = toSignal(this.facade.chosenEarlyRelease$);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // Tied to visits and not just to construction, so the breadcrumb can follow a later choice of
    // release.
    onEachVisit(() => this.facade.chosenEarlyRelease$).subscribe(({ title }) =>
      breadcrumbs.setBreadcrumb(header({ title })),
    );
  }

  protected traceDownload(label: string): void {
    this.bus.publish(
      'ACTION',
      EarlyReleaseTraceBuilder.createEarlyReleaseTraceMobile('MENU_EARLY_RELEASE_ACTION_DOC_DOWNLOAD', label),
    );
  }
}
