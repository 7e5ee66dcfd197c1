/*
 * Shows the employee's tax documents by year, or a load state for as long as the facade gives no
 * years. The page itself only connects: data comes from the facade as a signal, and the outputs of
 * the child component go to the page stack, the in-app browser or the event bus. The wording and
 * the target of the error popup are handed to the facade when the page is created.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  TaxInformationTraceBuilder,
  TaxInformationTraceCode,
} from '@core/analytics/catalogue/tax-information-traces';
import { InAppBrowser } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { NoTaxTransaction } from '../components/no-tax-transaction';
import { TaxInformationComponent } from '../components/tax-information-component';
import { TaxInformationFacade } from '../data/tax-information-facade';

@Component({
  selector: 'app-tax-information-page',
  imports: [LoadState, NoTaxTransaction, PageLayout, TaxInformationComponent],
  template: `
    <app-page-layout>
      @if (taxInformationYears(); as years) {
        <app-tax-information-component
          [taxInformationYears]="years"
          [documentsLink]="documentsLink"
          [documentationLink]="documentationLink"
          (traceDownloadDocument)="trace('TAX_INFORMATION_DOWNLOAD_DOCUMENT', $event)"
          (traceYearChange)="trace('TAX_INFORMATION_TAB_CLICK')"
          (navigationClick)="pages.forward($event)"
          (openBrowserClick)="browser.open($event, '_system', 'location=yes').show()"
        />
      } @else {
        <app-load-state [load]="load"><app-no-tax-transaction /></app-load-state>
      }
    </app-page-layout>
  `,
})
export class TaxInformationPage {
  private readonly facade = inject(TaxInformationFacade);
  private readonly bus = inject(EventBus);
  protected readonly pages = inject(PageStack);
  protected readonly browser = inject(InAppBrowser);

  protected readonly documentsLink = DocumentsRoute.DOCUMENTS;
  protected readonly documentationLink = HelpRoute.HELP_DOCUMENTATION_LINK;
  /**
   * Undefined until the stream first emits. The template tests for truthiness, so an empty array
   * also counts as years and hides the load state.
   */
  protected readonly taxInformationYears = toSignal(this.facade.taxInformationYears$);
  /**
   * Field initialisers run before the constructor body, so the popup options are not yet set when
   * this line runs.
   */
  protected readonly load = loadOnVisit(() => this.facade.loadTaxInformationDocuments());

  constructor() {
    this.facade.setDisplayPopupErrorOptions({
      errorMessage: 'error.page.not-available-title',
      redirectUrl: ProfileRoute.ROOT,
      redirectOptions: { animated: false },
    });
  }

  /**
   * A download passes the event's value as the label; a year change passes none.
   */
  protected trace(code: TaxInformationTraceCode, label?: string): void {
    this.bus.publish('ACTION', TaxInformationTraceBuilder.createTrace(true, code, label));
  }
}
