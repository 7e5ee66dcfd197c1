/*
 * Shows the products among which the invested part is spread, and routes to the amounts page, the
 * advice, the directed scheme or the next step. Each load runs `enter()`, which sets the
 * breadcrumb, initialises the placement and yields the units on offer; the content needs those
 * units, a placement and a selected unit. Amounts aren't held here: the total is derived from the
 * reply in `BoFacade`, which the other pages share. Blocking messages hide both the gauge and the
 * footer, and the footer also waits until the container says that the user can continue.
 */
import { Component, computed, inject, Injector, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { once } from 'es-toolkit';
import { map, type Observable } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { ContextUnit } from '@core/models/context-unit';
import { FeatureCode } from '@core/models/feature-code';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { boAddress, type BoStep } from '../../builders/bo-address';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import type { BoPlace, BoPlaceProduct } from '../../models/bo-place';
import { type BoUnit, hasAdvisedBoPlaceProductReply } from '../../models/bo-reply';
import { BoPlaceGauge } from '../components/bo-place-gauge';
import { BoPlaceProductContainer } from '../components/bo-place-product-container';
import { BoPlaceTracer } from '../data/bo-place-tracer';
import { injectReplyMessages } from '../data/bo-reply-messages';

/** Spreads the invested part over plans and charities. The amounts are entered on the page of each. */
@Component({
  selector: 'app-bo-response-place-product-page',
  imports: [
    BoPlaceGauge,
    BoPlaceProductContainer,
    CmsMessages,
    LoadState,
    PageLayout,
    ValidateButtonComponent,
  ],
  template: `
    @let units = availableUnits.value();
    @let place = boPlace();
    @let unit = selectedUnit();
    @let isShown = units && !messages()?.isBlocking;
    <app-page-layout
      [stickyHeaderContent]="isShown ? gauge : undefined"
      [stickyFooterContent]="isShown && container()?.canContinue() ? footer : undefined"
    >
      <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
        <app-load-state [load]="availableUnits">
          @if (units && place && unit) {
            <app-bo-place-product-container
              [boOption]="place"
              [boAmount]="boAmount()"
              [reply]="reply()"
              [totalEntered]="totalEntered()"
              [availableUnits]="units"
              [selectedUnit]="unit"
              [computedContribution]="computedContribution()"
              (unitChange)="onUnitChange($event)"
              (selectProduct)="navigateToProduct($event)"
              (navigateToDirectedScheme)="navigateToDirectedScheme()"
            />
          }
        </app-load-state>
      </app-cms-messages>
    </app-page-layout>
    <ng-template #gauge>
      <app-bo-place-gauge [totalEntered]="totalEntered()" [boAmount]="boAmount()" [selectedUnit]="unit" />
    </ng-template>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-continue"
        [disabled]="false"
        (validate)="goToNextStep()"
      />
    </ng-template>
  `,
})
export class BoResponsePlaceProductPage {
  private readonly facade = inject(BoFacade);
  private readonly injector = inject(Injector);
  private readonly pages = inject(PageStack);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly tracer = inject(BoPlaceTracer);
  /**
   * Decides two things: whether the investor profile is preloaded, and whether an advisable
   * product in euros opens the advice instead of the amounts form.
   */
  private readonly mayBeAdvised = inject(UserProvider).isAuthorized(FeatureCode.EP_OP_OPT_NEW);
  /**
   * Read once per page instance. A mixed reply changes where the back link leads and can narrow
   * the units to the one already selected.
   */
  private readonly isMixed = this.facade.getReplyType() === ProfitSharingReplyType.MIXED;
  /**
   * `enter()` may run again on a later visit, but `once` lets the navigation be traced a single
   * time per page instance.
   */
  private readonly traceFirstEntry = once(() => this.tracer.traceNavigation());

  protected readonly container = viewChild(BoPlaceProductContainer);
  protected readonly messages = injectReplyMessages();
  protected readonly boPlace = toSignal(this.facade.getBoPlace$);
  protected readonly boAmount = toSignal(this.facade.boAmount$);
  protected readonly reply = toSignal(this.facade.getBoPlaceReply$);
  protected readonly selectedUnit = toSignal(this.facade.selectedUnit$);
  protected readonly computedContribution = toSignal(this.facade.computedContribution$);
  /**
   * Derived from the stored reply, so it follows changes made on other pages. On the amounts page
   * the total comes from the form's output instead.
   */
  protected readonly totalEntered = computed(() => BoPlaceUtils.getBoPlaceTotalEntered(this.reply()));
  protected readonly availableUnits = loadOnVisit(() => this.enter());

  constructor() {
    if (this.mayBeAdvised) void this.preloadInvestorProfile();
  }

  /**
   * Runs for a change made by the user. The default picked in `initUnit()` is neither traced nor
   * passed with the `true` flag.
   */
  protected onUnitChange(unit: BoUnit): void {
    this.tracer.traceUnitChangeAction(unit);
    this.facade.setSelectedUnit(unit, true);
  }

  /**
   * The product is stored before navigating, because the amounts page reads it once while it is
   * being constructed. For example, an advisable plan in euros opens the advice if the user has
   * the feature; the same plan in percent opens `PLACE_PRODUCT`.
   */
  protected navigateToProduct(product: BoPlaceProduct): void {
    this.facade.setSelectedProduct(product);
    // An advice gives orders in euros, which must not be taken for percents.
    const isAdvised = product.isAdvisable && this.mayBeAdvised && product.unit === ContextUnit.EUR;
    // Worked out even when the advice is opened instead. Having charities is what sends a product
    // to the donation step.
    const form = this.addressOf(product.charities.length ? 'PLACE_DONATION' : 'PLACE_PRODUCT');
    void this.pages.forward(isAdvised ? ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_FULL : form);
  }

  protected navigateToDirectedScheme(): void {
    this.tracer.traceDirectedScheme();
    void this.pages.forward(this.addressOf('DIRECTED_SCHEME'));
  }

  protected goToNextStep(): void {
    // A reply that holds an advised product goes straight to the advice's content and signature
    // page. It skips the synthesis, and the investment validation isn't traced.
    if (hasAdvisedBoPlaceProductReply(this.reply())) {
      void this.pages.forward(ProfitSharingResponseRoute.BO_RESPONSE_ADVICE_CONTENT_AND_SIGN_FULL);
      return;
    }
    this.tracer.traceValidateInvestment();
    void this.pages.forward(this.addressOf('SYNTHESIS'));
  }

  /** For the advice pages; this one shows nothing of it, so it doesn't wait for that code. */
  private async preloadInvestorProfile(): Promise<void> {
    // The dynamic import keeps the advice code out of this page's own bundle. After the `await`
    // there is no injection context left, so the facade has to come from the stored `Injector`
    // rather than from `inject()`.
    const { AdviceFacade } = await import('@features/advice/public');
    this.injector.get(AdviceFacade).loadInvestorProfile();
  }

  /**
   * Builds the back link first, so the header is in place while the placement is still loading.
   * The returned observable ends in `initUnit()`, so a unit is selected by the time the list of
   * units is emitted.
   */
  private enter(): Observable<readonly BoUnit[]> {
    const back = this.addressOf(this.isMixed ? 'MIXED' : 'CHOICE');
    this.breadcrumbs.setBreadcrumb(header({ title: 'component.transaction.bo.title-place-all', back }));
    const place$ = this.facade.initBoPlace();
    this.facade.updateComputedEmployerContribution();
    this.traceFirstEntry();
    return place$.pipe(map((place) => this.initUnit(place)));
  }

  /** Selects a unit if none is, and gives those on offer: after a split, only the one it was made in. */
  private initUnit(place: BoPlace | null): readonly BoUnit[] {
    // With no unit selected and two on offer, the first is selected and both are returned. With
    // one selected in a mixed reply, the list is just that one, whatever the placement allows.
    // With one selected otherwise, the selection is kept and the full list is returned.
    const selected = this.facade.getSelectedUnit();
    if (selected && this.isMixed) return [selected];
    const units = BoPlaceUtils.getAvailableUnits(place?.allocationUnit);
    if (!selected) this.facade.setSelectedUnit(units[0]);
    return units;
  }

  /**
   * Looks up the mandatory flag on each call, so an address follows the bonus that is current at
   * that moment. No bonus counts as not mandatory.
   */
  private addressOf(step: BoStep): string {
    return boAddress(step, !!this.facade.getBo()?.mandatory);
  }
}
