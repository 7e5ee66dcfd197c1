import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { PageLayout } from '@design-system/page/page-layout';
import { BlockingMessagesFacade } from '../data/blocking-messages-facade';

/** Opens instead of a feature that the keeper has closed, with the message that says why. */
@Component({
  selector: 'app-blocking-messages-page',
  imports: [CmsMessages, PageLayout],
  template: `
    <app-page-layout>
      <app-cms-messages [contributionAlerts]="alerts()" />
    </app-page-layout>
  `,
})
export class BlockingMessagesPage {
  protected readonly alerts = toSignal(inject(BlockingMessagesFacade).getCurrentAlerts());
}
