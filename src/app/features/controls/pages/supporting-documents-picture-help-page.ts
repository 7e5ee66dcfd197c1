/*
 * Shows advice on photographing supporting documents, with one footer button that returns to the
 * page before. The same press carries an analytics trace through the appTraceAction directive, so
 * navigation and tracing both hang on that button.
 */
import { Component, inject } from '@angular/core';
import { InvestmentTraceBuilder, InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { PageStack } from '@core/navigation/page-stack';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { SupportingDocumentsPictureHelpComponent } from '../components/supporting-documents-picture-help-component';

@Component({
  selector: 'app-supporting-documents-picture-help-page',
  imports: [Button, PageLayout, SupportingDocumentsPictureHelpComponent, TraceAction],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-supporting-documents-picture-help-component />
    </app-page-layout>
    <ng-template #footer>
      <app-button
        label="page.kyc.supporting-documents-picture-help.understood"
        [appTraceAction]="understoodTrace"
        (click)="pages.back()"
      />
    </ng-template>
  `,
})
export class SupportingDocumentsPictureHelpPage {
  /**
   * Protected rather than private, because the template calls back() on it directly.
   */
  protected readonly pages = inject(PageStack);
  /**
   * Built once with the page and handed to the directive as an input, so its content doesn't
   * depend on anything that happens while the page is open.
   */
  protected readonly understoodTrace = InvestmentTraceBuilder.createCompleteTrace(
    true,
    InvestmentTraceCode.INVESTMENT_PAYMENT_PICTURE_HELP_UNDERSTOOD_CLICK,
    { isOneTime: false },
  );
}
