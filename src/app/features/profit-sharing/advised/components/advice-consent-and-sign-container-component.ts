/*
 * Renders the consent form for profit sharing and turns start calls into signature statuses. A
 * host calls startSignatureProcess, which feeds a subject; the stream set up in the constructor
 * signs the advices and emits each status it receives.
 */
import { Component, inject, input, output, viewChild } from '@angular/core';
import { exhaustMap, Subject } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { AdviceSignature, type SignatureStatus } from '../data/advice-signature';
import { ConsentFormComponent } from './consent-form-component';

/** Shows the consents and runs one signature at a time, for as long as its page is in front. */
@Component({
  selector: 'app-advice-consent-and-sign-container-component',
  imports: [ConsentFormComponent],
  template: '<app-consent-form-component [isProfitSharing]="true" />',
})
export class AdviceConsentAndSignContainerComponent {
  readonly adviceIds = input.required<readonly string[]>();
  readonly signatureStatus = output<SignatureStatus>();
  /**
   * Lets a host read the form's isGiven; undefined until the view exists.
   */
  readonly consentForm = viewChild(ConsentFormComponent);

  private readonly starts = new Subject<void>();

  constructor() {
    const signature = inject(AdviceSignature);
    // exhaustMap ignores starts while a signature is running, so a double click does not begin a
    // second one. The ids are read at each start, since a required input has no value yet in the
    // constructor.
    onEachVisit(() => this.starts.pipe(exhaustMap(() => signature.sign(this.adviceIds())))).subscribe(
      (status) => this.signatureStatus.emit(status),
    );
  }

  startSignatureProcess(): void {
    this.starts.next();
  }
}
