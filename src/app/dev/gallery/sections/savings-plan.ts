/*
 * Shows how a savings plan is composed: by directed scheme, by investment and by fund, with the
 * filter chips for origins. Two funds are defined first and reused inside two directed schemes,
 * then all four options go into one PEE item. The savings view model turns that into an account,
 * from which the composition builder derives one structure for the scheme and composition widgets
 * and another for the fund widget. The totals are written by hand and have to agree with the
 * funds.
 */
import { Component, inject } from '@angular/core';
import type { SavingsInvestmentOption } from '@core/models/saving';
import { SavingCompositionViewModel } from '@features/savings/composition/builders/saving-composition-view-model';
import { SavingsViewModel } from '@features/savings/builders/savings-view-model';
import { SavingComposition } from '@features/savings/composition/components/saving-composition';
import { SavingCompositionFund } from '@features/savings/composition/components/saving-composition-fund';
import { SavingDirectedScheme } from '@features/savings/directed-schemes/components/saving-directed-scheme';
import { SavingInvestmentsChipsListFilter } from '@features/savings/origin/components/saving-investments-chips-list-filter';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

const euros = (value: number) => ({ value, currencyCode: 'EUR' });

/**
 * The sign of gain picks the profile: 612.3 gives ACTION with risk 5, while -86.12 gives
 * OBLIGATIONS with risk 2; zero falls on the second side. The one-year performance is gain / 100,
 * so 6.123 and -0.8612, and 4200.5 at 40 a unit is 105.0125 units.
 */
const fund = (fundId: number, label: string, value: number, gain: number): SavingsInvestmentOption => ({
  id: String(fundId),
  fundId,
  label,
  type: 'FUND',
  assetClass: gain > 0 ? 'ACTION' : 'OBLIGATIONS',
  levelOfRisk: gain > 0 ? 5 : 2,
  esgAllocationCode: '8',
  percentagePerformance1year: gain / 100,
  percentagePerformance3years: 11.4,
  amount: euros(value),
  units: value / 40,
  gainsOrLossesAmount: euros(gain),
});

/**
 * Together worth 6000.5 with a net gain of 612.3 - 86.12 = 526.18, the totals repeated in scheme
 * below. Change them together.
 */
const FUNDS = [
  fund(1, 'Quillane Actions Monde', 4200.5, 612.3),
  fund(2, 'Quillane Obligations', 1800, -86.12),
];

/**
 * The fields are spread last, so they can override any default, including the amounts. The type
 * makes label compulsory although the rest is optional.
 */
const scheme = (
  id: string,
  fields: Partial<SavingsInvestmentOption> & { label: string },
): SavingsInvestmentOption => ({
  id,
  directedSchemeId: id,
  type: 'DIRECTED_SCHEME',
  amount: euros(6000.5),
  gainsOrLossesAmount: euros(526.18),
  adhesionFundList: FUNDS,
  ...fields,
});

/**
 * Direct funds and two schemes are each worth 6000.5, which gives the compartment's 18001.5. One
 * scheme has a retirement date, the other a PROFILED management type.
 */
const OPTIONS = [
  ...FUNDS,
  scheme('1-1-1', { label: 'Pilotage retraite', retirementDate: '2043-05-01' }),
  scheme('1-1-2', { label: 'Profil prudent', managementType: 'PROFILED' }),
];

@Component({
  imports: [
    GalleryState,
    OnDesktop,
    SavingComposition,
    SavingCompositionFund,
    SavingDirectedScheme,
    SavingInvestmentsChipsListFilter,
  ],
  template: `
    @for (composition of compositions; track composition) {
      <app-gallery-state name="app-saving-directed-scheme on a wide screen">
        <app-saving-directed-scheme [composition]="composition" [showShares]="false" />
      </app-gallery-state>
      <app-gallery-state name="app-saving-composition">
        <app-saving-composition [composition]="composition" [hideFundsHeader]="true" />
      </app-gallery-state>
      <app-gallery-state name="app-saving-composition on a desktop">
        <app-saving-composition appOnDesktop [composition]="composition" />
      </app-gallery-state>
    }
    <app-gallery-state name="app-saving-composition-fund on a desktop">
      <app-saving-composition-fund
        appOnDesktop
        [composition]="byFund.compositionsByFund"
        [compositionsByClass]="byFund.compositionsByClass"
      />
    </app-gallery-state>
    <app-gallery-state name="app-saving-investments-chips-list-filter">
      <app-saving-investments-chips-list-filter autoSelectedChip="EMPLOYEE_SAVINGS" [chips]="chips" />
    </app-gallery-state>
  `,
})
export default class SavingsPlanSection {
  private readonly builder = inject(SavingCompositionViewModel);
  /**
   * The 120 in cash is set on the item and is not part of the compartment's amount. This field
   * must precede the two derived from it.
   */
  private readonly saving = inject(SavingsViewModel).buildSavingsVm({
    additionalInformation: {},
    items: [
      {
        id: '1-1',
        code: 'PEE',
        displayableProductCode: 'PEE',
        family: 'PEE',
        cashAmount: euros(120),
        compartments: [
          { type: 'EMPLOYEE_SAVINGS', label: '', amount: euros(18001.5), investmentOptions: OPTIONS },
        ],
      },
    ],
  });

  protected readonly compositions = this.builder.buildCompositions(this.saving);
  /**
   * Takes the items, not the whole account, and yields both groupings that the fund widget needs:
   * by fund and by class.
   */
  protected readonly byFund = this.builder.buildSavingCompositionDetailMobile(this.saving.items);
  /**
   * Index 2 disables COMPULSORY_CONTRIBUTIONS. No chip is selected here, as the template names the
   * initial one through autoSelectedChip.
   */
  protected readonly chips = ['EMPLOYEE_SAVINGS', 'VOLUNTARY_INVESTMENT', 'COMPULSORY_CONTRIBUTIONS'].map(
    (value, index) => ({
      value,
      displayName: `component.saving-investments.origin.${value}`,
      disabled: index === 2,
      selected: false,
    }),
  );
}
