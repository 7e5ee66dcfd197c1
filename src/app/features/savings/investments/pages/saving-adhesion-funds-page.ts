/*
 * Shows the funds of one directed scheme, named by the route together with two display flags. The
 * scheme is rebuilt from the plans held in the saving facade, which the investments page must have
 * stored before coming here. If the scheme can't be found among them, the page shows its empty
 * state. Bells on the funds go to the alert opener, and the alert options stay live while the
 * scheme itself is fixed at creation.
 */
import { Component, inject, viewChild } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Alerts } from '@design-system/alerts/alerts';
import { EmptyState } from '@design-system/feedback/empty-state';
import { PageLayout } from '@design-system/page/page-layout';
import { FundAlertOpener, FundFacade, injectFundAlertNotice } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { SavingInvestmentOptionsViewmodel } from '../../builders/saving-investment-options-viewmodel';
import { SavingFacade } from '../../data/saving-facade';
import { SavingDsFundlistMobile } from '../../directed-schemes/components/saving-ds-fundlist-mobile';
import type { SavingsInvestmentOptionVm } from '../../models/savings';
import { HoldingBand } from '../components/holding-band';
import { injectFundAlertMap } from '../data/fund-alert-options';

/** The funds of one directed scheme, out of the plans that the investments page has left for it. */
@Component({
  selector: 'app-saving-adhesion-funds-page',
  imports: [Alerts, EmptyState, HoldingBand, PageLayout, SavingDsFundlistMobile],
  template: `
    <app-page-layout [fullWidth]="true">
      @if (directedScheme; as scheme) {
        <app-holding-band [name]="scheme.label" [amount]="scheme.amount?.value" />
        <app-alerts class="page-column pt-5 empty:hidden" [alerts]="alertNotice()" />
        <app-saving-ds-fundlist-mobile
          class="page-column py-5"
          [adhesionFundList]="scheme.adhesionFundList"
          [showShares]="showShares"
          [showGainOrLoss]="showGainOrLoss"
          [mapFundAlerts]="mapFundAlerts()"
          (createOrUpdateAlert)="alertForm.open($event)"
        />
      } @else {
        <app-empty-state
          class="page-column py-12"
          title="component.saving-investments.empty.title"
          text="component.saving-directed-scheme.adhesion-funds-list.empty"
        />
      }
    </app-page-layout>
  `,
})
export class SavingAdhesionFundsPage {
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  private readonly savings = inject(SavingFacade);
  private readonly options = inject(SavingInvestmentOptionsViewmodel);
  protected readonly alertForm = inject(FundAlertOpener);
  /**
   * Handed on as a signal and not read here: a required view query throws if it is read before the
   * view exists.
   */
  private readonly frame = viewChild.required(PageLayout);
  protected readonly alertNotice = injectFundAlertNotice(this.frame);

  /**
   * Only the exact text "true" switches a flag on. "false", or a missing parameter, leaves it off.
   */
  protected readonly showShares = this.params.get('showShares') === 'true';
  protected readonly showGainOrLoss = this.params.get('showGainOrLoss') === 'true';
  /**
   * Keyed by fund id. Its source must already have a value when this field is set, before the
   * constructor body asks for the data; options that load later arrive through the signal.
   */
  protected readonly mapFundAlerts = injectFundAlertMap();
  /** Read once: the next build of the compositions forgets the plans. */
  protected readonly directedScheme = this.findScheme(this.params.get('directedSchemeId') ?? '');

  constructor() {
    inject(FundFacade).loadInitialData();
  }

  /**
   * Goes from the scheme id to its plan, then to the schemes that plan holds, and picks the one
   * with this id, or undefined. It runs inside a field initialiser, so `params`, `savings` and
   * `options` have to stay declared above `directedScheme`.
   */
  private findScheme(id: string): SavingsInvestmentOptionVm | undefined {
    const productId = this.options.getProductIdFromDirectedSchemeId(id);
    const product = this.savings.getFilteredProducts()?.find((plan) => plan.id === productId);
    const held = this.options.getDirectedSchemesFromProduct(product);
    return DirectedSchemeHelper.buildInvestmentOptionsByDirectedSchemesIds(held).get(id);
  }
}
