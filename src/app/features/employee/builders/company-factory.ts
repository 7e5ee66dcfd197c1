/*
 * Copies a company into its view, turning an absent organization or intermediary into null; a null
 * company stays null.
 */
import type { EmployeeCompany } from '@core/models/employee-details';
import type { EmployeeCompanyVM } from '../models/company';

export const CompanyFactory = {
  buildCompanyVM: (company: EmployeeCompany | null): EmployeeCompanyVM | null =>
    company && {
      ...company,
      organization: company.organization ?? null,
      intermediary: company.intermediary ?? null,
    },
};
