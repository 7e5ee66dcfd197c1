/*
 * Takes the plans of a composition, gathers their directed schemes and shows them in the phone
 * list or the wide-screen list. A chain of computed signals does the work: the plans give a map of
 * products and a list of schemes, the list is merged by scheme id, and the result is split into
 * ordinary and profiled schemes. Both lists receive the same data, and their events are passed on
 * unchanged.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { FundByFcp } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { SavingInvestmentOptionsViewmodel } from '../../builders/saving-investment-options-viewmodel';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import { injectFundAlertMap } from '../../investments/data/fund-alert-options';
import type { ProductVm } from '../../models/savings';
import { isProfiledScheme, SchemeReference } from '../models/scheme-reference';
import { SavingDirectedSchemeDesktop } from './saving-directed-scheme-desktop';
import { SavingDirectedSchemeMobile } from './saving-directed-scheme-mobile';

/** The directed schemes of a composition, each once however many compartments hold it. */
@Component({
  selector: 'app-saving-directed-scheme',
  imports: [SavingDirectedSchemeDesktop, SavingDirectedSchemeMobile],
  host: { class: 'block empty:hidden' },
  template: `
    @if (hasDirectedSchemesToShow()) {
      @if (mobile()) {
        <app-saving-directed-scheme-mobile
          [directedSchemes]="directedSchemes()"
          [directedSchemesProfiled]="directedSchemesProfiled()"
          [displayableProductLabel]="composition()?.title"
          [mapProduct]="held().mapProduct"
          [showGainOrLoss]="showsGains()"
          [showCash]="showCash()"
          [showShares]="showShares()"
          (navAdhesionFundList)="navAdhesionFundList.emit($event)"
          (navRetirementDateChange)="navRetirementDateChange.emit($event)"
        />
      } @else {
        <!-- Keeps the option cards out of the script that phones load. -->
        @defer (on immediate) {
          <app-saving-directed-scheme-desktop
            [directedSchemes]="directedSchemes()"
            [directedSchemesProfiled]="directedSchemesProfiled()"
            [displayableProductLabel]="composition()?.title"
            [mapProduct]="held().mapProduct"
            [mapFundAlerts]="mapFundAlerts()"
            [showGainOrLoss]="showsGains()"
            [showCash]="showCash()"
            [showShares]="showShares()"
            (createOrUpdateAlert)="createOrUpdateAlert.emit($event)"
            (navRetirementDateChange)="navRetirementDateChange.emit($event)"
          />
        }
      }
    }
  `,
})
export class SavingDirectedScheme {
  readonly composition = input<SavingCompositionVm>();
  readonly mobile = input(false);
  readonly showGainOrLoss = input(true);
  readonly showCash = input(true);
  readonly showShares = input(true);
  readonly hasChangedSelectedOriginFilter = input(false);

  /**
   * Carries ids only, whereas navRetirementDateChange below carries the whole plan.
   */
  readonly navAdhesionFundList = output<SchemeReference>();
  readonly navRetirementDateChange = output<ProductVm>();
  /**
   * Comes from the wide-screen list alone: the phone list shows no funds, so it has no alerts to
   * offer.
   */
  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly options = inject(SavingInvestmentOptionsViewmodel);
  private readonly products = inject(SavingProductViewmodel);
  protected readonly mapFundAlerts = injectFundAlertMap();

  /**
   * Computed once for both results: ds feeds the merge below, and mapProduct goes to the lists,
   * which use it to group schemes by plan and to find a plan again from a scheme.
   */
  protected readonly held = computed(() =>
    this.options.fillMapProductsAndDirectedSchemeList(this.composition()?.products),
  );
  /**
   * The helper returns a map keyed by scheme id, so a scheme found in two compartments gives one
   * entry. With 10 in one compartment and 21 in the other, it shows 31.
   */
  private readonly schemes = computed(() => [
    ...DirectedSchemeHelper.buildInvestmentOptionsByDirectedSchemesIds(this.held().ds).values(),
  ]);
  /**
   * The exact opposite of the filter below, so a scheme lands in one of the two lists and never in
   * both.
   */
  protected readonly directedSchemes = computed(() =>
    this.schemes().filter((scheme) => !isProfiledScheme(scheme)),
  );
  protected readonly directedSchemesProfiled = computed(() => this.schemes().filter(isProfiledScheme));
  /**
   * When false, nothing is rendered, and the host's empty:hidden class then removes the block from
   * the page so that it takes no room.
   */
  protected readonly hasDirectedSchemesToShow = computed(() => this.schemes().length > 0);
  /**
   * All three conditions must hold. The insurance check covers the whole composition, so one
   * insurer's plan hides the gains of the schemes in the other plans as well.
   */
  protected readonly showsGains = computed(
    () =>
      this.showGainOrLoss() &&
      !this.hasChangedSelectedOriginFilter() &&
      !this.products.hasInsuranceProduct(this.composition()?.products),
  );
}
