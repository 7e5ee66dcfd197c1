/*
 * Shows three components of the directed scheme screens: the header after a change, the validation
 * footer and the compulsory payment block. Their two facades are replaced by plain objects whose
 * observables emit fixed values, so no request is made through them. The payment block also
 * receives the same product as an input.
 */
import { Component } from '@angular/core';
import { AlertFactory } from '@design-system/alerts/alert';
import { type CompulsoryPaymentVM, PartnerContractFacade } from '@features/employee/public';
import { DirectedSchemeUpdateHeaderComponent } from '@features/funds/directed-schemes/components/directed-scheme-update-header-component';
import { DirectedSchemeUpdateValidationFooterComponent } from '@features/funds/directed-schemes/components/directed-scheme-update-validation-footer-component';
import { DirectedSchemeCompulsoryPaymentComponent } from '@features/funds/directed-schemes/components/insurer/directed-scheme-compulsory-payment-component';
import type { SchemeProductVm } from '@features/funds/directed-schemes/models/directed-scheme';
import { DirectedSchemeFacade } from '@features/funds/public';
import { of } from 'rxjs';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * Shared by the facade, the payment and the input, so that all three speak of one contract.
 */
const PRODUCT: SchemeProductVm = {
  code: 'PERO',
  fullLabel: 'PERO - Plan d’épargne retraite obligatoire',
  family: 'PER',
  partnerContractId: 'BRQ-104233',
  isInsurance: true,
  containsGenerationalFundsOrOpenGrids: false,
  traceParams: {},
};
/**
 * The product code and the contract reference are read from PRODUCT rather than typed again, so
 * they cannot drift apart.
 */
const PAYMENT: CompulsoryPaymentVM = {
  accountManagerCode: 'BRQ',
  productCode: PRODUCT.code,
  contractReference: PRODUCT.partnerContractId,
};

/**
 * The useValue objects are not checked against the facades' types, so a member renamed there has
 * to be renamed here by hand, with the same spelling. Each of() emits as soon as it is subscribed
 * to, which gives the components their data without a wait.
 */
@Component({
  imports: [
    DirectedSchemeCompulsoryPaymentComponent,
    DirectedSchemeUpdateHeaderComponent,
    DirectedSchemeUpdateValidationFooterComponent,
    GalleryState,
    OnDesktop,
  ],
  providers: [
    {
      provide: DirectedSchemeFacade,
      useValue: {
        directedSchemeDataLoaded$: of(true),
        hasOnlyPERProducts$: of(true),
        selectedSchemeProduct$: of(PRODUCT),
        updateSuccessAlerts$: of(AlertFactory.success(['component.directed-scheme-update.success-message'])),
      },
    },
    {
      provide: PartnerContractFacade,
      useValue: {
        partnerCompulsaryPayment$: of(PAYMENT),
        // Nothing to load, as partnerCompulsaryPayment$ already holds the payment; the method only
        // has to be callable.
        loadPartnerContractsWithDocuments: () => undefined,
      },
    },
  ],
  template: `
    <app-gallery-state name="The scheme screen’s header after a change, outside the phone app">
      <app-directed-scheme-update-header-component />
    </app-gallery-state>
    <app-gallery-state name="Its footer" surface="white">
      <app-directed-scheme-update-validation-footer-component />
    </app-gallery-state>
    <app-gallery-state name="Compulsory payments at BRQ, outside the phone app">
      <app-directed-scheme-compulsory-payment-component appOnDesktop [selectedSchemeProduct]="product" />
    </app-gallery-state>
  `,
})
export default class FundSchemesSection {
  /**
   * Exposes the constant to the template, which cannot reach module scope.
   */
  protected readonly product = PRODUCT;
}
