/*
 * Tells which features an employee may use and refuses calls that lack one. Both the list and the
 * refusal go through `authorizationsOf`, so a switch that withdraws a right acts on the two alike.
 */
import type { Authorization } from '@core/models/employee';
import type { FeatureCode } from '@core/models/feature-code';
import type { Call } from '../http/api';
import { malformed } from '../http/failure';
import { defineSwitch } from '../world/switches';

export const closesBankDetails = defineSwitch('closesBankDetails', 'Payouts: bank details cannot be changed');

/**
 * The changed right is a copy, so the employee's own list stays as it was and the right returns
 * once the switch is off.
 */
export const authorizationsOf = ({ employee, world }: Call<unknown>): Authorization[] =>
  employee.authorizations.map((right) =>
    right.featureCode === 'EP_OP_RIB' && closesBankDetails(world)
      ? { ...right, authorized: false, denialReason: 'UNAVAILABLE_FEATURE' }
      : right,
  );

/**
 * A right missing from the list is refused just like one that is listed but not authorized.
 */
export const requireRight = (call: Call<unknown>, right: FeatureCode): void => {
  if (!authorizationsOf(call).some(({ featureCode, authorized }) => featureCode === right && authorized))
    throw malformed(`this needs the right ${right}`);
};
