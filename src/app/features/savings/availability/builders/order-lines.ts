/*
 * Picks the fund or the plan lines of a date group and sorts them for display. Labels are compared
 * in normalized lower case, and the size in the chosen unit decides between equal labels.
 */
import { StringHelper } from '@core/helpers/string-helper';
import {
  type AvailabilityDateGroup,
  type AvailabilityLine,
  AvailabilityType,
  AvailabilityUnit,
} from '../models/availability';

/** A copy of the group that selects the lines of a grouping: by label, then the largest first. */
export function selectLines(
  group: AvailabilityDateGroup,
  type: AvailabilityType,
  unit: AvailabilityUnit,
): AvailabilityDateGroup {
  const byFund = type === AvailabilityType.FUND;
  const labelOf = ({ fundLabels, productLabels }: AvailabilityLine): string =>
    StringHelper.toLowerCaseNormalized((byFund ? fundLabels : productLabels)[0] ?? '');
  const sizeOf = ({ savingAmount, savingUnits }: AvailabilityLine): number =>
    (unit === AvailabilityUnit.EUROS ? savingAmount : savingUnits) ?? 0;
  const lines = byFund ? group.availabilitiesByFunds : group.availabilitiesByProduct;
  // The lines are copied before sorting, since sort works in place and would reorder the caller's
  // group.
  return {
    ...group,
    selectedAvailabilities: [...lines].sort(
      (a, b) => labelOf(a).localeCompare(labelOf(b)) || sizeOf(b) - sizeOf(a),
    ),
  };
}
