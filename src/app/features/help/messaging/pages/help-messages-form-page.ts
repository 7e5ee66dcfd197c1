/*
 * Offers the form for a new request to those who may write, and leads the others to an error page.
 * The send button stands in the layout's sticky footer, outside the form, so it reads `canSubmit`
 * and calls `onSubmit` through the `#form` reference.
 */
import { Component, inject } from '@angular/core';
import { catchError, of } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import { HelpMessagesNewDemandFormMobileComponent } from '../components/help-messages-new-demand-form-mobile-component';

/** An employee who may not write can still come here by a deep link or the chatbot, and is told to call. */
@Component({
  selector: 'app-help-messages-form-page',
  imports: [HelpMessagesNewDemandFormMobileComponent, PageLayout, ValidateButtonComponent],
  template: `
    @if (mayWrite) {
      <app-page-layout [stickyFooterContent]="footer">
        <app-help-messages-new-demand-form-mobile-component #form />
      </app-page-layout>
      <ng-template #footer>
        <app-validate-button-component
          label="component.help.messages-form-page.form.send-button"
          [disabled]="!form.canSubmit()"
          (validate)="form.onSubmit()"
        />
      </ng-template>
    }
  `,
})
export class HelpMessagesFormPage {
  private readonly facade = inject(HelpFacade);

  /**
   * Read once at creation: the template and the constructor thus follow the same answer for the
   * life of the page.
   */
  protected readonly mayWrite = this.facade.doesUserHaveCoMailHab();

  constructor() {
    inject(HelpTracer).publish('VIEW', 'HELP_FORM');
    if (this.mayWrite) return;
    // `catchError` turns a failed phone load into one value, so the redirect still runs; otherwise
    // there would be nothing to redirect on, and the page renders nothing here.
    onEachVisit(() => this.facade.loadCallCenterPhone().pipe(catchError(() => of(undefined)))).subscribe(() =>
      this.facade.redirectToMessagesFormErrorPage(),
    );
  }
}
