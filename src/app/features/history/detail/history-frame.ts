/*
 * Puts projected content into the page layout, below the CMS messages of the history feature and
 * inside the load state of the page that uses it. The page hands over its PageLoad and reads the
 * loaded value itself.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FeatureCode } from '@core/models/feature-code';
import type { PageLoad } from '@core/page/load-on-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { ContributionFacade } from '@features/content/public';
import { map } from 'rxjs';

/** The frame of the history's pages: the CMS messages that the list has asked for, then the loaded content. */
@Component({
  selector: 'app-history-frame',
  imports: [CmsMessages, LoadState, PageLayout],
  host: { class: 'flex min-h-0 flex-1 flex-col' },
  template: `
    <app-page-layout>
      <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
        <app-load-state [load]="load()"><ng-content /></app-load-state>
      </app-cms-messages>
    </app-page-layout>
  `,
})
export class HistoryFrame {
  readonly load = input.required<PageLoad<unknown>>();

  /**
   * Undefined until the stream first emits, and also when the messages hold no entry for this
   * feature. toSignal and inject both need an injection context, which a field initializer gives;
   * the subscription ends with the component.
   */
  protected readonly contributionAlerts = toSignal(
    inject(ContributionFacade).contributionMessages$.pipe(
      map((messages) => messages.get(FeatureCode.EP_OP_HIS)),
    ),
  );
}
