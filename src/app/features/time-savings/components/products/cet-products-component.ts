/*
 * Joins the placement step to the facade: the facade's streams become signals for the template,
 * while unit changes and resets go back as facade calls. Creating the component asks for the
 * global employer estimate, and also for the computed one when a total was entered before. The
 * component keeps no copy of the split, and it leaves product selection and navigation to its
 * parent through outputs.
 */
import { Component, inject, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import type { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { CetFacade } from '../../data/cet-facade';
import type { CetInterrogationProduct } from '../../models/cet';
import { CetProductsRemainingAmount } from '../cet-products-remaining-amount';
import { CetProductsEmployerContribution } from './cet-products-employer-contribution';
import { CetProductsFamily } from './cet-products-family';
import { CetProductsLimitationCard } from './cet-products-limitation-card';
import { CetProductsPlacementCard } from './cet-products-placement-card';
import { CetProductsUnitSelector } from './cet-products-unit-selector';

/** The split of the days over the plans. */
@Component({
  selector: 'app-cet-products-component',
  imports: [
    Button,
    CetProductsEmployerContribution,
    CetProductsFamily,
    CetProductsLimitationCard,
    CetProductsPlacementCard,
    CetProductsRemainingAmount,
    CetProductsUnitSelector,
  ],
  host: { class: 'block' },
  templateUrl: './cet-products-component.html',
})
export class CetProductsComponent {
  readonly selectProduct = output<CetInterrogationProduct>();
  readonly navigateToDirectedScheme = output<string>();
  /** Only outside the phone app, whose page has its own bar and header. */
  readonly navigateForward = output();
  readonly navigateBack = output();

  private readonly facade = inject(CetFacade);
  protected readonly media = inject(MediaProvider);
  protected readonly options = toSignal(this.facade.cetInterrogationOptions$);
  /**
   * With requireSync, toSignal throws unless the stream emits on subscription; in return the
   * signal's type has no undefined.
   */
  protected readonly total = toSignal(this.facade.totalToTransfer$, { requireSync: true });
  protected readonly totalEntered = toSignal(this.facade.totalEntered$);
  protected readonly unit = toSignal(this.facade.placeContextUnit$, { requireSync: true });

  constructor() {
    // take(1) lets the first answer decide, so a later change of availability asks for nothing
    // here. Field initialisers run before this body, so totalEntered is already subscribed when
    // the callback reads it, even if the answer comes at once.
    this.facade.employerContributionSimulationAvailable$
      .pipe(take(1), takeUntilDestroyed())
      .subscribe((isAvailable) => {
        if (isAvailable && this.totalEntered())
          this.facade.initInterrogationComputedEmployerContributionSimulation();
      });
    this.facade.initInterrogationGlobalEmployerContributionSimulation();
  }

  protected onContextUnitChange(unit: ContextUnit): void {
    // A figure typed in one unit means something else in another (50 percent is not 50 days), so
    // the split is emptied after the switch.
    this.facade.updatePlaceContextUnit(unit);
    this.reset();
  }

  /**
   * The computed estimate belongs to the placements being removed, so it goes with them; the
   * global one is left alone.
   */
  protected reset(): void {
    this.facade.resetCetInterrogationOptionsPlacements();
    this.facade.resetComputedEmployerContributionSimulation();
  }
}
