/*
 * Presents one retirement service, chosen by the `partner-type` route parameter, and leads on to
 * it. The parameter determines the visible card and the link, and the link in turn gives the
 * page's main button its label. That button and the one inside the card both end in `onNavigate`.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppEnvironment } from '@core/config/app-environment';
import { PartnerServiceType } from '@core/models/choice-values';
import { PageStack } from '@core/navigation/page-stack';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { PenseviaFactory } from '../builders/pensevia-factory';
import { PenseviaHomeComponent } from '../components/pensevia-home-component';

const { SORVIK, PENSEVIA } = PartnerServiceType;

@Component({
  selector: 'app-retirement-pensevia-home-page',
  imports: [PageLayout, PenseviaHomeComponent],
  template: `
    <app-page-layout [primaryAction]="validateButton">
      <app-pensevia-home-component
        [showSorvik]="showSorvik"
        [showPensevia]="showPensevia"
        (navigate)="onNavigate()"
      />
    </app-page-layout>
  `,
})
export class RetirementPenseviaHomePage {
  private readonly pages = inject(PageStack);
  /**
   * Taken from the snapshot, so the type is fixed for the life of this page. The fields below
   * depend on it and must stay after it.
   */
  private readonly type = inject(ActivatedRoute).snapshot.paramMap.get('partner-type');
  private readonly link = inject(PenseviaFactory).getDisplayableServiceLink(
    this.type === PENSEVIA ? PENSEVIA : SORVIK,
  );

  protected readonly showSorvik = this.type === SORVIK;
  protected readonly showPensevia = this.type === PENSEVIA;
  protected readonly validateButton =
    this.link &&
    new ButtonConfig({
      label: this.link.label,
      dataTestId: 'button-navigate',
      onClick: () => this.onNavigate(),
    });

  protected onNavigate(): void {
    // The link emitted by the card is not needed, as the page already holds its own: PENSEVIA
    // opens the booking page in the app, SORVIK a website address in a new window.
    const { website, sorvikRedirect } = AppEnvironment.config.links;
    if (this.link?.type === PENSEVIA) void this.pages.forward(PartnerServiceRoute.APPOINTMENT_FULL);
    else window.open(website + sorvikRedirect, '_blank');
  }
}
