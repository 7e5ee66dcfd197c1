/*
 * Makes both company parts required but nullable, so a missing organization or intermediary has to
 * be given as null.
 */
import type { EmployeeCompany } from '@core/models/employee-details';

export type OrganizationVM = NonNullable<EmployeeCompany['organization']>;
export type IntermediaryVM = NonNullable<EmployeeCompany['intermediary']>;

export interface EmployeeCompanyVM extends Omit<EmployeeCompany, 'organization' | 'intermediary'> {
  organization: OrganizationVM | null;
  intermediary: IntermediaryVM | null;
}
