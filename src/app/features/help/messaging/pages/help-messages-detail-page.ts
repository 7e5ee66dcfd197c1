/*
 * Shows one request as a conversation. The conversation supplies the answer bar that the layout
 * keeps as its sticky footer, and its `loaded` event makes the layout scroll to the bottom, where
 * the exchange ends.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpMessagesDemandDetailsComponent } from '../components/help-messages-demand-details-component';

@Component({
  selector: 'app-help-messages-detail-page',
  imports: [HelpMessagesDemandDetailsComponent, PageLayout, TranslatePipe],
  template: `
    <app-page-layout #frame [stickyFooterContent]="conversation.answerBar()">
      <h1 class="sr-only">{{ 'component.help.messages-demand-details-page.title' | translate }}</h1>
      <app-help-messages-demand-details-component #conversation (loaded)="frame.scrollToBottom()" />
    </app-page-layout>
  `,
})
export class HelpMessagesDetailPage {}
