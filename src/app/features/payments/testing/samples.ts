/*
 * Sets up the test module for the payments and builds their sample data. Most builders accept a
 * partial object that is spread last, so a test names just the fields it cares about. The samples
 * fit together: the recurring payment refers to the sample mandate and contains a saved plan.
 */
import { TestBed } from '@angular/core/testing';
import type {
  InvestmentProductList,
  Mandate,
  VoluntaryInvestmentOption,
  VoluntaryInvestmentProduct,
  WithdrawalInvestmentDemand,
} from '@core/models/payment';
import { provideTestApp } from '@core/testing/test-app';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import en from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/payments/en.json';
import type { DemandProduct } from '../models/investment-demand';
import type { InvestmentMethod } from '../models/investment-method';

/**
 * Call this before anything is injected, as TestBed refuses further configuration once it has been
 * instantiated. The English texts are loaded, so a test can look for real wording.
 */
export const setUpPayments = (): void => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7', texts: [common, en] })] });
};

export const ONCE: InvestmentMethod = { type: 'ONE_TIME', mean: 'BANK_CARD_AND_WITHDRAWAL' };
export const RECURRING: InvestmentMethod = { type: 'RECURRING', mean: 'BANK_WITHDRAWAL' };

/**
 * The label repeats the id unless it is overridden: option('money') is labelled 'money'.
 */
export const option = (
  id: string,
  fields?: Partial<VoluntaryInvestmentOption>,
): VoluntaryInvestmentOption => ({
  id,
  type: 'FUND',
  label: id,
  employerContribution: true,
  ...fields,
});

/**
 * Overrides replace whole fields: passing methods drops both defaults instead of adding to them.
 */
export const plan = (fields?: Partial<VoluntaryInvestmentProduct>): VoluntaryInvestmentProduct => ({
  id: 'pee',
  code: 'PEE',
  investmentOptions: [option('money')],
  methods: [
    { type: 'ONE_TIME', mean: 'BANK_CARD' },
    { type: 'ONE_TIME', mean: 'BANK_WITHDRAWAL' },
  ],
  ...fields,
});

/**
 * The general methods are those of the default plan, whatever plans are passed in.
 */
export const catalogue = (...items: VoluntaryInvestmentProduct[]): InvestmentProductList => ({
  items,
  additionalInformation: { methods: plan().methods, cardMaximumInvestment: 1500 },
});

/**
 * Each key serves as both id and title: { A: 10, B: 20 } gives two options with the amounts 10 and
 * 20. One valorization is shared by them all.
 */
export const paidPlan = (
  id: string,
  amounts: Record<string, number>,
  valorization?: string,
): DemandProduct => ({
  id,
  investmentOptions: Object.entries(amounts).map(([title, amount]) => ({
    investmentOptionId: title,
    amount,
    valorization,
    fundDetailByFcp: { title },
  })),
});

export const MANDATE: Mandate = {
  id: 'm1',
  bban: '300040',
  bic: 'BRVLFRPP',
  ibanCountryCode: 'FR',
  ibanKey: 5,
};

/**
 * The id is the code in lower case, so 'PEE' gives 'pee', the id of the default plan above.
 */
export const savedPlan = (
  code: string,
  withdrawalRecurringDay = 5,
): NonNullable<WithdrawalInvestmentDemand['products']>[number] => ({
  id: code.toLowerCase(),
  code,
  displayableCode: code,
  amount: { value: 50 },
  withdrawalRecurringDay,
  investmentOptionDto: [{ id: 'money', label: 'Money', type: 'FUND', amount: { value: 50 } }],
});

/**
 * The amount of 50 matches its single plan; a test that replaces the products should override the
 * amount as well to keep the two in step.
 */
export const recurringDemand = (
  fields?: Partial<WithdrawalInvestmentDemand>,
): WithdrawalInvestmentDemand => ({
  id: 'd1',
  type: 'RECURRING',
  status: 'IN_PROGRESS',
  periodicity: 1,
  amount: { value: 50 },
  mandateId: MANDATE.id,
  products: [savedPlan('PEE')],
  ...fields,
});
