/*
 * Offers two reasons as radio buttons and passes the selected one to AccountConsolidationFacade as
 * the document context. The form control holds the choice, and values flow one way, from the
 * control to the facade, until the component is destroyed.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import type { ConsolidationDocumentContext } from '@core/models/transfer-values';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Heading } from '@design-system/text/heading';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';

const TEXTS = 'page.account-consolidation-document-upload.article83';

/** Why the employee may leave an article-83 contract: it decides which documents are needed. */
@Component({
  selector: 'app-account-consolidation-document-upload-art83-component',
  imports: [Heading, MatRadioGroup, RadioButton, ReactiveFormsModule, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading id="art83-reason" class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{
      '${TEXTS}.title' | translate
    }}</app-heading>
    <p class="mb-5">{{ '${TEXTS}.rights' | translate }}</p>
    <mat-radio-group class="grid grid-cols-1 gap-3" aria-labelledby="art83-reason" [formControl]="reason">
      <app-radio-button
        label="${TEXTS}.terminated-contract"
        value="ART83_TERMINATION_OF_COMPANY_CONTRACT"
        [outline]="true"
      />
      <app-radio-button
        label="${TEXTS}.leave-company"
        value="ART83_TERMINATION_OF_EMPLOYMENT_CONTRACT"
        [outline]="true"
      />
    </mat-radio-group>
  `,
})
export class AccountConsolidationDocumentUploadArt83Component {
  /**
   * Starts on the first radio button, so a reason is selected before the user acts. With
   * nonNullable, a reset returns to this value and not to null.
   */
  protected readonly reason = new FormControl<ConsolidationDocumentContext>(
    'ART83_TERMINATION_OF_COMPANY_CONTRACT',
    { nonNullable: true },
  );

  constructor() {
    const facade = inject(AccountConsolidationFacade);
    // valueChanges does not emit the initial value, so without startWith the facade would not get
    // the preselected reason until the user changed it. takeUntilDestroyed without an argument
    // needs an injection context, which the constructor provides.
    this.reason.valueChanges
      .pipe(startWith(this.reason.value), takeUntilDestroyed())
      .subscribe((reason) => facade.setSelectedDocumentContext(reason));
  }
}
