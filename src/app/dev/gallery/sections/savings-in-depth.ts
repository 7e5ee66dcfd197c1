/*
 * Shows the detailed savings widgets in a desktop setting: availability, origins, evolution chart,
 * estimate, statement and funding of an empty account. One savings account is built from literal
 * amounts through the view model, and the origins and chart points are derived from it during
 * field initialisation. The constructor then puts the same account into the stores, from which the
 * availability widget's inputs are read. Dates are counted in months from today, so the past and
 * future parts keep their meaning over time.
 */
import { Component, inject } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { SavingsCompartment } from '@core/models/saving';
import type { CompositionGroup } from '@core/models/saving-values';
import { SavingHowToFundMyAccount } from '@features/home/how-to-fund/components/saving-how-to-fund-my-account';
import { AvailabilityContainer } from '@features/savings/availability/components/availability-container';
import { AvailabilityStore } from '@features/savings/availability/data/availability-store';
import { SavingsViewModel } from '@features/savings/builders/savings-view-model';
import { SavingStore } from '@features/savings/data/saving-store';
import { SavingEstimate } from '@features/savings/estimate/components/saving-estimate';
import { SavingEvolutionViewModel } from '@features/savings/evolution/builders/saving-evolution-view-model';
import { SavingEvolutionGraphComponent } from '@features/savings/evolution/components/saving-evolution-graph-component';
import { SavingOriginDetailViewModel } from '@features/savings/origin/builders/saving-origin-detail-view-model';
import { SavingOriginDetailContainer } from '@features/savings/origin/components/saving-origin-detail-container';
import { SavingDownloadStatementComponent } from '@features/savings/statement/components/saving-download-statement-component';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

const euros = (value: number) => ({ value, currencyCode: 'EUR' });
/**
 * Negative months lie in the past: inMonths(-6) is half a year ago and inMonths(0) is today.
 */
const inMonths = (months: number) => DateHelper.formatYYYYMMDD(DateHelper.createDate().add(months, 'month'));
const PRODUCT = { productCode: 'PEE', displayableProductCode: 'PEE' };

/**
 * Builds a compartment with one fund, one availability and one origin, all of the same amount. The
 * sign of release decides whether the money is free: -6 gives a date six months ago and available
 * true, 18 gives a future date and false. Zero counts as not available, although its date is
 * today.
 */
const compartment = (
  type: CompositionGroup,
  originFamily: string,
  value: number,
  release: number,
): SavingsCompartment => {
  // Spread into the fund, its availability and its origin, so the three levels cannot disagree. At
  // 40 euros a unit, 4200 becomes 105 units and 1800 becomes 45.
  const held = { amount: euros(value), units: value / 40 };
  const availability = {
    ...held,
    available: release < 0,
    availabilityDate: inMonths(release),
    origins: [{ ...held, originFamily }],
  };
  return {
    type,
    label: type,
    amount: held.amount,
    investmentOptions: [
      { id: '1', type: 'FUND', label: 'Quillane Équilibre', ...held, availabilities: [availability] },
    ],
  };
};

/**
 * Used for both the whole account and its single item. The parts must match the compartments
 * below: 4200 available plus 1800 locked in makes 6000.
 */
const AMOUNTS = { amount: euros(6000), availableAmount: euros(4200), lockedInAmount: euros(1800) };

@Component({
  imports: [
    AvailabilityContainer,
    GalleryState,
    OnDesktop,
    SavingDownloadStatementComponent,
    SavingEstimate,
    SavingEvolutionGraphComponent,
    SavingHowToFundMyAccount,
    SavingOriginDetailContainer,
  ],
  template: `
    <div appOnDesktop>
      <app-gallery-state name="availability, outside the phone app">
        <app-availability-container
          [availability]="availability.getAvailability()"
          [availabilityNext]="availability.getAvailabilityNext()"
          [availableAssetsDetail]="availability.getAvailableAssetsDetail()"
          [blockedAssetsDetail]="availability.getBlockedAssetsDetail()"
          [applyPadding]="true"
        />
      </app-gallery-state>
      <app-gallery-state name="origins side by side, with their toggles">
        <app-saving-origin-detail-container [savingOriginDetail]="origins" [showMiddleLibelle]="true" />
      </app-gallery-state>
      <app-gallery-state name="the chart that shows operations above their point" surface="white">
        <app-saving-evolution-graph-component [graphModel]="points" />
      </app-gallery-state>
      <app-gallery-state name="the estimate as an accordion"><app-saving-estimate /></app-gallery-state>
      <app-gallery-state name="the statement in a browser"
        ><app-saving-download-statement-component
      /></app-gallery-state>
      <app-gallery-state name="the ways to fund an empty account">
        <app-saving-how-to-fund-my-account
          [saving]="nothing"
          [profitSharings]="[{ type: 'MANDATORY_PROFIT_SHARING', lowerShares: false }]"
          [hasDayOff]="true"
        />
      </app-gallery-state>
    </div>
  `,
})
export default class SavingsInDepthSection {
  /**
   * The template calls this store's getters for the four availability inputs, so they reflect what
   * the constructor has put in.
   */
  protected readonly availability = inject(AvailabilityStore);

  /**
   * Must stay above origins and points, which read it while they initialise.
   */
  private readonly saving = inject(SavingsViewModel).buildSavingsVm({
    additionalInformation: {
      ...AMOUNTS,
      date: inMonths(0),
      socialContributionsRate: 17.2,
      socialContributionsStartDate: '2018-01-01',
    },
    items: [
      {
        ...AMOUNTS,
        id: '1',
        code: 'PEE',
        family: 'PEE',
        displayableProductCode: 'PEE',
        displayableProductLabel: 'Plan d’épargne entreprise',
        amountAfterTaxesContribution: euros(5845.2),
        compartments: [
          compartment('EMPLOYEE_SAVINGS', 'INT', 4200, -6),
          compartment('COMPULSORY_CONTRIBUTIONS', 'VOB', 1800, 18),
        ],
      },
    ],
  });
  /**
   * An account with no items and zero amounts, for the state that explains how to fund it.
   */
  protected readonly nothing = {
    items: [],
    additionalInformation: { amount: euros(0), cashAmount: euros(0) },
  };
  protected readonly origins = inject(SavingOriginDetailViewModel).buildSavingOriginDetail(this.saving);
  /**
   * The six amounts fall on months -6 to -1, as index - 6. The fourth, 5700, shares month -3 with
   * the two movements of 1000 and 500, which account for 1500 of the 1550 rise from 4150. The
   * points of all returned series are joined into one list, and a missing result gives an empty
   * one.
   */
  protected readonly points =
    inject(SavingEvolutionViewModel)
      .buildSavingEvolution(
        this.saving,
        [4100, 4180, 4150, 5700, 5820, 6000].map((savingsAmount, index) => ({
          valueDate: inMonths(index - 6),
          savingsAmount,
          savingsPerProduct: [],
        })),
        undefined,
        [
          {
            date: inMonths(-3),
            accountMovements: [
              {
                product: PRODUCT,
                natureCode: 'VER',
                originFamily: 'VVO',
                type: 'FUND',
                amount: euros(1000),
                requestingDate: inMonths(-4),
              },
              { product: PRODUCT, natureCode: 'VER', originFamily: 'ABD', type: 'FUND', amount: euros(500) },
            ],
          },
        ],
      )
      ?.series.flatMap(({ points }) => points) ?? [];

  /**
   * Runs after the field initialisers, so saving is complete, and before the template is first
   * rendered, so the getters find their data. The estimate and statement components are given no
   * inputs here.
   */
  constructor() {
    inject(SavingStore).patchState({ saving: this.saving });
    this.availability.updateAvailability(this.saving);
    this.availability.updateDetails(this.saving);
  }
}
