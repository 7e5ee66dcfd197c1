/*
 * Retypes the place of birth with the reference feature's models; `Omit` makes room for the
 * incompatible `place`.
 */
import type { BirthInformation } from '@core/models/employee-details';
import type { BirthCityVM, BirthDepartmentVM, CountryVM } from '@features/reference/public';

export interface BirthPlaceVM {
  city?: BirthCityVM;
  country?: CountryVM;
  department?: BirthDepartmentVM;
}

export interface BirthInformationVM extends Omit<BirthInformation, 'place'> {
  place?: BirthPlaceVM;
}
