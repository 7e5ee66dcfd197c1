/*
 * Shows the aggregation parts with fixed sample data: expansion cards, donuts and the account
 * manager dialog. The constants above the class build the data, and its fields hand them to the
 * template. Once rendered, the section clicks the first card open, so that one plan appears in
 * both states. The dialog gets its data from the real factory and is drawn in place by the still
 * component.
 */
import { afterNextRender, Component, ElementRef, inject } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import type { AccountManagerRecord } from '@core/models/distribution';
import { DialogContainer } from '@design-system/dialogs/dialog-container';
import { DonutComponent } from '@features/aggregation/components/donut-component';
import { ProductInvestmentsExpansionCardComponent } from '@features/aggregation/components/product-investments-expansion-card-component';
import { AccountManagerListDialogFactory } from '@features/aggregation/composition/builders/account-manager-list-dialog-factory';
import { AccountManagerListDialogComponent } from '@features/aggregation/composition/components/account-manager-list-dialog-component';
import type { DonutEntry } from '@features/aggregation/models/donut-entry';
import { createFundByFcp } from '@features/funds/public';
import type { AggregatedProductInvestments, CompanyInvestments } from '@features/savings/public';
import { GalleryState } from '../state';
import { GalleryStill } from '../still';

/**
 * Fields are spread last, so a caller's values replace these defaults. The replacement is shallow:
 * a caller that passes globalAmounts must give the whole object.
 */
const company = (fields: Partial<CompanyInvestments>): CompanyInvestments => ({
  companyLabel: 'Imprimerie Delorme',
  accountManagerCompany: { code: 'NATESTA', label: 'Natesta Épargne' },
  associatedAccountId: '',
  lastUpdateDate: '2026-03-27T08:30:00',
  globalAmounts: { total: 7603.68, available: 2100, gainsOrLosses: 812.4 },
  dataSource: 'BI_WEALTH',
  isAvailableAtRetirement: false,
  funds: [],
  fundsContainsShares: false,
  ...fields,
});

/**
 * The amounts agree across levels, so keep them in step when editing. The two funds, 5200.50 and
 * 2403.18, make the first company's 7603.68; with the second company's 1500 that gives the plan
 * total of 9103.68. The gains add up likewise: 812.40 - 84.20 = 728.20. The 600 of shares still
 * being acquired is not counted in the 1500.
 */
const PLAN: AggregatedProductInvestments = {
  id: 'PEE',
  label: 'PEE - Plan d’épargne entreprise',
  amounts: { total: 9103.68, available: 2100, gainsOrLosses: 728.2 },
  companiesInvestments: [
    company({
      fundsContainsShares: true,
      funds: [
        createFundByFcp({
          id: 0,
          title: 'Natesta Actions Europe',
          assetsClass: 'ACTION',
          levelOfRisk: 5,
          performances: { percentagePerformance1year: 7.2, percentagePerformance3years: 18.4 },
          amount: 5200.5,
          shares: 104.01,
          gainOrLoss: 812.4,
        }),
        createFundByFcp({ id: 0, title: 'Natesta Monétaire', assetsClass: 'MONETAIRE', amount: 2403.18 }),
      ],
    }),
    company({
      companyLabel: 'Ateliers Corvane',
      globalAmounts: { total: 1500, available: 1500, gainsOrLosses: -84.2 },
      shareholdings: {
        acquired: [{ totalUnits: 30, unitAmount: 50, totalAmount: 1500 }],
        acquisitionInProgress: [
          { totalUnits: 12, unitAmount: 50, totalAmount: 600, availabilityDate: '2027-06-30' },
        ],
      },
    }),
  ],
};

/**
 * The const assertion keeps the type as the literal 'simple', which the DonutEntry union needs to
 * tell its variants apart.
 */
const entry = (label: string, value: number) => ({ type: 'simple', label, value }) as const;

/**
 * One entry of each variant. A parent's value is written by hand and equals the sum of its parts:
 * 3000 + 1200 = 4200 for the details, 4600 + 1500 = 6100 for the group.
 */
const PARTS: DonutEntry[] = [
  entry('PEE', 9103.68),
  {
    type: 'detailed',
    label: 'Natesta Épargne',
    value: 4200,
    details: [entry('Imprimerie Delorme', 3000), entry('Ateliers Corvane', 1200)],
  },
  {
    type: 'grouped',
    label: 'Retraite',
    value: 6100,
    children: [entry('PERCO', 4600), entry('Article 83', 1500)],
  },
];

/**
 * The label doubles as the company id, so two managers need different labels to count as different
 * companies.
 */
const manager = (type: AccountManagerRecord['type'], label: string): AccountManagerRecord => ({
  type,
  company: { id: label, label },
  url: '',
});

/**
 * Three managers share one type and the fourth has another, so the dialog receives both a longer
 * group and a group of one.
 */
const MANAGERS = [
  manager('EMPLOYEE_SAVING', 'Natesta Épargne'),
  manager('EMPLOYEE_SAVING', 'Mutuelle des Trois Rives'),
  manager('EMPLOYEE_SAVING', 'Épargne Brévane'),
  manager('CUSTODIAN', 'Sorvalin Titres'),
];

@Component({
  imports: [DonutComponent, GalleryState, GalleryStill, ProductInvestmentsExpansionCardComponent],
  template: `
    <app-gallery-state name="app-product-investments-expansion-card-component, open and closed">
      <app-product-investments-expansion-card-component class="mb-3" [productInvestments]="plan" />
      <app-product-investments-expansion-card-component [productInvestments]="plan" />
    </app-gallery-state>
    <app-gallery-state name="app-donut-component, with details and a group" surface="white">
      <app-donut-component size="lg" [data]="parts" />
    </app-gallery-state>
    <div class="grid grid-cols-1 gap-x-4 md:grid-cols-2">
      <app-gallery-state name="captions below" surface="white">
        <app-donut-component size="xl" colors="secondary" alignCaptions="column" [data]="parts" />
      </app-gallery-state>
      <app-gallery-state name="in percent, without captions" surface="white">
        <app-donut-component
          colors="tertiary"
          [showCaptions]="false"
          [contextUnit]="percent"
          [data]="shares"
        />
      </app-gallery-state>
      <app-gallery-state name="loading" surface="white"><app-donut-component /></app-gallery-state>
      <app-gallery-state name="app-account-manager-list-dialog">
        <app-gallery-still look="dialog" [component]="container" [data]="dialog" [disableClose]="true" />
      </app-gallery-state>
    </div>
  `,
})
export default class AggregationSection {
  protected readonly plan = PLAN;
  protected readonly parts = PARTS;
  /**
   * Shown with the percent unit, so the values are shares that add up to 100 rather than amounts.
   */
  protected readonly shares = [entry('PEE', 60), entry('PERCO', 40)];
  protected readonly percent = ContextUnit.PERCENT;
  protected readonly container = DialogContainer;
  /**
   * The component comes after the spread, so it wins over one that the factory's result might
   * carry. Calling inject here works because field initializers run in the injection context.
   */
  protected readonly dialog = {
    ...inject(AccountManagerListDialogFactory).buildDialog(MANAGERS),
    component: AccountManagerListDialogComponent,
  };

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The cards' buttons don't exist yet in the constructor, hence the wait for the first render.
    // querySelector returns only the first match, so the second card stays closed; with no match,
    // nothing happens.
    afterNextRender(() => host.querySelector<HTMLElement>('app-expansion-card button')?.click());
  }
}
