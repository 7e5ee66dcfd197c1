/*
 * Builds the sample records of the redemption tests and turns them into the models that the
 * feature works with. Small builders nest: funds go into origins, origins into plans, and the
 * totals are added up on the way, so that parent amounts match their parts. The tree, family and
 * case helpers inject real view models from TestBed, so the test module has to be set up before
 * they are called. Most builders take a partial record that replaces default fields.
 */
import { TestBed } from '@angular/core/testing';
import type { TranslationObject } from '@ngx-translate/core';
import type {
  EarlyReleaseCase,
  RedeemableCompartment,
  RedeemableOption,
  RedeemableSaving,
  RedeemableSavings,
  RedemptionDemand,
} from '@core/models/redemption';
import type { RedemptionAllocationCode } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/redemption/en.json';
import { RedeemableSavingsViewModel } from '../builders/redeemable-savings-view-model';
import { RedemptionEarlyReleaseFamilyViewmodel } from '../builders/redemption-early-release-family-viewmodel';
import type { EarlyReleaseItem } from '../models/early-release-family';
import type { RedeemableSavingData } from '../models/redeemable-savings';
import type { RedemptionType } from '../models/redemption-values';

export const DEDUCTIBLE = 'DEDUCTIBLE_VOLUNTARY_PAYMENTS';
export const NON_DEDUCTIBLE = 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS';
export const EMPLOYEE_SAVINGS = 'EMPLOYEE_SAVINGS_PAYMENTS';

/** Amounts read "12.50 €". */
export function setUpRedemption(...roomTexts: TranslationObject[]): void {
  const euro = { component: { common: { devise: ' €' } } };
  TestBed.configureTestingModule({
    providers: provideTestApp({ employeeId: '7', texts: [texts, euro, ...roomTexts] }),
  });
}

export const eur = (value: number) => ({ value, currencyCode: 'EUR' });

/** The element that a test knows to be there. */
export function at<T>(items: readonly T[] | undefined, index = 0): T {
  // Throws at once where the element is missing, so a test fails here and not later on an
  // undefined value. A negative index counts from the end.
  const item = items?.at(index);
  if (item === undefined) throw new Error(`Nothing at ${index}`);
  return item;
}

/** A fund at 10 euros a unit, which may be asked in euros or in units. */
export const fund = (
  id: string,
  amount: number,
  available = amount,
  more: Partial<RedeemableOption> = {},
): RedeemableOption => ({
  id,
  label: `Fund ${id}`,
  type: 'FUND',
  amount: eur(amount),
  availableAmount: eur(available),
  units: amount / 10,
  availableUnits: available / 10,
  lastValue: { amount: eur(10), date: '2026-03-02' },
  authorizedAllocationUnits: [
    { type: 'AMOUNT', decimalPlaces: 2 },
    { type: 'UNIT', decimalPlaces: 4 },
  ],
  ...more,
});

/**
 * A missing amount counts as 0. What is not available is locked in: funds of 600 with 400
 * available and 400 with 0 available give 1,000, 400 and 600.
 */
function totalsOf(parts: readonly Pick<RedeemableOption, 'amount' | 'availableAmount'>[]) {
  const amount = parts.reduce((sum, part) => sum + (part.amount?.value ?? 0), 0);
  const available = parts.reduce((sum, part) => sum + (part.availableAmount?.value ?? 0), 0);
  return { amount: eur(amount), availableAmount: eur(available), lockedInAmount: eur(amount - available) };
}

/**
 * The totals come from the funds given, and only a deductible origin asks for the social security
 * number.
 */
export const origin = (
  type: RedemptionAllocationCode,
  ...investmentOptions: RedeemableOption[]
): RedeemableCompartment => ({
  type,
  investmentOptions,
  socialSecurityNumberRequired: type === DEDUCTIBLE,
  ...totalsOf(investmentOptions),
});

/**
 * The id is the code in lower case, so 'PER' is found as 'per'. The overrides are spread last and
 * can replace even the computed totals.
 */
export const plan = (
  code: string,
  compartments: RedeemableCompartment[],
  more: Partial<RedeemableSaving> = {},
): RedeemableSaving => ({
  id: code.toLowerCase(),
  displayableProductCode: code,
  displayableProductLabel: 'Plan',
  accountManagerCompany: { code: 'KVO', label: 'Keeper' },
  compartments,
  ...totalsOf(compartments),
  ...more,
});

/** A PEE of 1,000 (400 available), and a PER of 500 in taxed deductible payments and 300 in others. */
export const SAVINGS = {
  items: [
    plan('PEE', [origin('EMPTY', fund('a', 600, 400), fund('b', 400, 0))]),
    plan('PER', [origin(DEDUCTIBLE, fund('c', 500, 200)), origin(NON_DEDUCTIBLE, fund('d', 300, 100))]),
  ],
  additionalInformation: {
    inputModesAvailable: ['TOTAL', 'PARTIAL', 'QUALIFIED'],
    accountManagerCompanyAmounts: [{ code: 'KVO', amount: eur(1800) }],
    compartmentTaxations: [
      { type: DEDUCTIBLE, incomeTax: true },
      { type: NON_DEDUCTIBLE, incomeTax: false },
    ],
    socialSecurityNumberRequired: true,
  },
} satisfies RedeemableSavings;

/**
 * Passes the records through the view model, as the tests need its tree and not the raw response.
 * Without a type, the builder receives undefined. Savings given without additional information
 * replace the sample as a whole; nothing is filled in from it.
 */
export const treeOf = (
  type?: RedemptionType,
  { items, additionalInformation }: RedeemableSavings = SAVINGS,
): RedeemableSavingData =>
  TestBed.inject(RedeemableSavingsViewModel).buildRedeemableSavingData(items, additionalInformation, type);

/** Buying a home: one of two documents, a second document, and other documents. */
export const caseRecord = (more: Partial<EarlyReleaseCase> = {}): EarlyReleaseCase => ({
  id: 201,
  code: 'ACQUISITION',
  supportingDocuments: [
    {
      id: 1,
      documents: [
        { id: 10, code: 'COMPROMIS_VENTE', _links: { validationLink: { href: '/validations' } } },
        { id: 11, code: 'ACTE_VENTE' },
      ],
    },
    { id: 2, documents: [{ id: 20, code: 'PLAN_FINANCEMENT' }] },
    { id: 'OTHER', documents: [{ id: 30, code: 'AUTRE' }] },
  ],
  modelDownload: false,
  maxSupportingDocuments: 2,
  filesMaxSize: 2048,
  filesFormats: [{ fileExtensions: ['pdf', 'JPG'] }, { fileExtensions: ['docx'] }],
  provideDateOfEvent: true,
  providePersonalContribution: true,
  provideNameChange: true,
  ...more,
});

/**
 * Wraps the cases in a single family and returns the first that the view model builds; at() throws
 * if it builds none.
 */
export const familyOf = (...earlyReleases: EarlyReleaseCase[]) =>
  at(
    TestBed.inject(RedemptionEarlyReleaseFamilyViewmodel).buildRedemptionEarlyReleaseFamilies([
      { id: 2, code: 'FAMRESIDENCE', featureCode: 'HOME', earlyReleases },
    ]),
  );

/**
 * Goes the whole way from record to family to item, so an override is written in the form of the
 * raw record and read back in that of the model.
 */
export const caseOf = (more?: Partial<EarlyReleaseCase>): EarlyReleaseItem =>
  at(familyOf(caseRecord(more)).redemptionEarlyReleaseItems);

/**
 * The time is half an hour before midnight in UTC, so the demand falls on the next day in a zone
 * one hour ahead.
 */
export const demandRecord = (more: Partial<RedemptionDemand> = {}): RedemptionDemand => ({
  id: 'd1',
  type: 'AVAILABLE',
  inputMode: 'PARTIAL',
  status: 'SAVED',
  creationDate: '2026-03-02T23:30:00Z',
  products: [],
  ...more,
});

/**
 * Overrides replace whole fields: a recipient given here takes the place of the default object and
 * is not merged with it.
 */
export const payout = (more: Partial<PaymentMethod> = {}): PaymentMethod => ({
  isEnabled: true,
  method: 'TRANSFER',
  methodFamily: 'TRANSFER',
  sender: 'VELMORA_QUILLANE',
  recipient: { type: 'EMPLOYEE' },
  ...more,
});
