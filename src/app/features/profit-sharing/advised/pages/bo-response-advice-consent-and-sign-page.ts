/*
 * Takes the employee from the consent to the signature of the advices in the reply. The page's
 * button starts the process in the container component, whose status comes back through
 * onSignatureStatus and decides the way: back to the placement, or on to the synthesis. The advice
 * ids follow the reply as it changes, while the mandatory flag and the back address are read once
 * at construction.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { boAddress } from '../../builders/bo-address';
import { BoFacade } from '../../data/bo-facade';
import { getAdviceIds } from '../../models/bo-reply';
import { BoPlaceTracer } from '../../placement/data/bo-place-tracer';
import { AdviceConsentAndSignContainerComponent } from '../components/advice-consent-and-sign-container-component';
import type { SignatureStatus } from '../data/advice-signature';

/** Stands between the placement and the recap of a reply that follows an advice. */
@Component({
  selector: 'app-bo-response-advice-consent-and-sign-page',
  imports: [AdviceConsentAndSignContainerComponent, PageLayout],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-advice-consent-and-sign-container-component
        [adviceIds]="adviceIds()"
        (signatureStatus)="onSignatureStatus($event)"
      />
    </app-page-layout>
  `,
})
export class BoResponseAdviceConsentAndSignPage {
  private readonly boFacade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(BoPlaceTracer);
  /**
   * Undefined until the view exists, hence the optional calls in the button below.
   */
  private readonly container = viewChild(AdviceConsentAndSignContainerComponent);
  private readonly reply = toSignal(this.boFacade.getBoPlaceReply$);
  /**
   * Must stay above backUrl and below boFacade, since fields are initialised in order.
   */
  private readonly mandatory = !!this.boFacade.getBo()?.mandatory;
  private readonly backUrl = boAddress('PLACE', this.mandatory);

  /** Not those of the advice store, which outlive a change of unit, scheme or allocation. */
  protected readonly adviceIds = computed(() => getAdviceIds(this.reply()));
  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    // A missing container or consent form counts as no consent, so the button starts disabled.
    disabled: () => !this.container()?.consentForm()?.isGiven(),
    onClick: () => this.container()?.startSignatureProcess(),
  });

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // The title and back address are set on each visit, not just when the page is built.
    onEachVisit(() => of(header({ title: 'page.advice.consent.title', back: this.backUrl }))).subscribe(
      (bar) => breadcrumbs.setBreadcrumb(bar),
    );
  }

  protected onSignatureStatus(status: SignatureStatus): void {
    // Declining leads back to the placement page and must return here, or the validation would be
    // traced and the synthesis opened as well.
    if (status === 'declined') {
      void this.pages.backTo(this.backUrl);
      return;
    }
    // Reached only with a signed status, so the trace stands for a completed signature.
    this.tracer.traceValidateInvestment();
    void this.pages.forward(boAddress('SYNTHESIS', this.mandatory));
  }
}
