/*
 * Converts the records below a plan into view models, from compartments down through options,
 * funds, availabilities and origins to transfers. Each builder calls the one for the next level,
 * so a plan is converted by a single call to `buildCompartmentsVm`. Archived options take a
 * separate, flat path that copies a fixed set of fields. Objects are rebuilt by spreading, one
 * level at a time, so a nested object that no builder names is still shared with the record.
 */
import { isNil, isNotNil, pick } from 'es-toolkit';
import type {
  ArchivedProduct,
  SavedFund,
  SavingsAvailability,
  SavingsCompartment,
  SavingsInvestmentOption,
} from '@core/models/saving';
import type {
  AdhesionFundVm,
  ArchiveInvestmentOptionVm,
  AvailabilityOriginVm,
  AvailabilityVm,
  CompanyVm,
  CompartmentVm,
  SavingsInvestmentOptionVm,
  TransferAvailabilityVm,
} from '../models/savings';
import type { List, Maybe } from './plans';

// The levels below a plan, from the API's records. Missing lists become empty ones.

type Origin = NonNullable<SavingsAvailability['origins']>[number];

/**
 * A missing company still gives an object, with both fields undefined, so that callers can read
 * `id` straight away.
 */
export const buildCompanyVm = (company: Maybe<CompanyVm>): CompanyVm => ({
  id: company?.id,
  label: company?.label,
});

/**
 * Calls itself for the sub-compartments and ends where a compartment has none, which gives an
 * empty list.
 */
export const buildCompartmentsVm = (compartments: List<SavingsCompartment>): CompartmentVm[] =>
  (compartments ?? []).map(({ type, label, amount, investmentOptions, subCompartments }) => ({
    type,
    label,
    amount,
    investmentOptions: buildSavingsInvestmentOptionVm(investmentOptions),
    subCompartments: buildCompartmentsVm(subCompartments),
  }));

const buildSavingsInvestmentOptionVm = (
  options: List<Maybe<SavingsInvestmentOption>>,
): SavingsInvestmentOptionVm[] =>
  (options ?? []).filter(isNotNil).map((option) => ({
    ...buildFund(option),
    adhesionFundList: buildFundsAshesionVm(option.adhesionFundList),
  }));

export const buildArchiveInvestmentOptionsVm = ({
  investmentOptions,
}: ArchivedProduct): ArchiveInvestmentOptionVm[] =>
  (investmentOptions ?? []).map((option) => ({
    ...pick(option, [
      'id',
      'fundId',
      'label',
      'type',
      'assetClass',
      'amount',
      'units',
      'statusPlan',
      'displayOrderNumber',
    ]),
    lastValue: { ...option.lastValue },
    specificities: option.specificities ?? [],
  }));

/**
 * `filter` makes a new array, so the in-place `sort` leaves the record's own list as it was.
 */
const buildFundsAshesionVm = (funds: List<Maybe<SavedFund>>): AdhesionFundVm[] =>
  (funds ?? []).filter(isNotNil).sort(byDisplayOrder).map(buildFund);

/** A fund without a number compares equal to every other. */
const byDisplayOrder = (
  { displayOrderNumber: a }: SavedFund,
  { displayOrderNumber: b }: SavedFund,
): number => (isNil(a) || isNil(b) ? 0 : a - b);

const buildFund = (fund: SavedFund): AdhesionFundVm => ({
  ...fund,
  lastValue: { ...fund.lastValue },
  minimumInvestmentPeriod: { ...fund.minimumInvestmentPeriod },
  specificities: fund.specificities ?? [],
  availabilities: buildAvailabilityVm(fund.availabilities),
});

/**
 * A null entry is not dropped here, unlike a null option or fund: `[null]` becomes `[{ origins: []
 * }]`.
 */
const buildAvailabilityVm = (availabilities: List<Maybe<SavingsAvailability>>): AvailabilityVm[] =>
  (availabilities ?? []).map((availability) => ({
    ...availability,
    origins: buildOriginVm(availability?.origins),
  }));

const buildOriginVm = (origins: List<Maybe<Origin>>): AvailabilityOriginVm[] =>
  (origins ?? []).map((origin) => ({
    ...origin,
    transferAvailabilities: buildTransferAvailabilityVm(origin?.transferAvailabilities),
  }));

const buildTransferAvailabilityVm = (
  transfers: List<Maybe<TransferAvailabilityVm>>,
): TransferAvailabilityVm[] => (transfers ?? []).map((transfer) => ({ ...transfer }));
