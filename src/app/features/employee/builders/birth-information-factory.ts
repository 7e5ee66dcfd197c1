/*
 * Maps birth information to a view and back, and works out the text for the social security
 * number. The two mappers mirror each other: personal fields are passed on unchanged and only the
 * place is reshaped, if there is one. A field added to one direction must be added to the other,
 * or it is lost when the view is sent back.
 */
import type { BirthPlace } from '@core/models/employee';
import type { BirthInformation } from '@core/models/employee-details';
import type { Texts } from '@design-system/formatters/texts';
import { SocialSecurityNumberFormatter } from '@design-system/forms/social-security-number-formatter';
import { buildDepartment } from '@features/reference/public';
import type { BirthInformationVM, BirthPlaceVM } from '../models/birth-information';

/**
 * Absent parts stay absent, but a missing text inside a present part becomes an empty string and
 * is sent back as such.
 */
const placeViewOf = ({ city, country, department }: BirthPlace): BirthPlaceVM => ({
  city: city && { name: city.label ?? '', inseeCode: city.inseeCode },
  country: country && { id: country.id ?? '', label: country.label ?? '', code: country.code },
  department: department && buildDepartment({ id: department.code ?? '', label: department.label ?? '' }),
});

/**
 * The department's name is used, not its label, because the label also contains the number, as in
 * "75 Paris".
 */
const placeOf = ({ city, country, department }: BirthPlaceVM): BirthPlace => ({
  city: city && { label: city.name, inseeCode: city.inseeCode },
  country: country && { id: country.id, label: country.label, code: country.code },
  department: department && { label: department.name, code: department.code },
});

function buildBirthInformationVM(information?: BirthInformation | null): BirthInformationVM | null {
  if (!information) return null;
  const { date, gender, givenName, socialSecurityNumber, place } = information;
  return { date, gender, givenName, socialSecurityNumber, place: place && placeViewOf(place) };
}

function buildBirthInformationFromVM(view: BirthInformationVM): BirthInformation {
  const { date, gender, givenName, socialSecurityNumber, place } = view;
  return { date, gender, givenName, socialSecurityNumber, place: place && placeOf(place) };
}

function getDisplayedSocialSecurityNumber(
  view: BirthInformationVM | null | undefined,
  texts: Pick<Texts, 'get'>,
): string | null {
  // The empty object stands in for a missing view or number, so both fall through to null.
  const { status, value } = view?.socialSecurityNumber ?? {};
  // This test comes first so that the certified status wins even when a value is present.
  if (status === 'HAS_CERTIFIED_NO_NUMBER') {
    return texts.get('component.profile.personal-detail.birth-detail.no-social-security-number');
  }
  return value ? new SocialSecurityNumberFormatter(value).formatToDisplay() : null;
}

export const BirthInformationFactory = {
  buildBirthInformationVM,
  buildBirthInformationFromVM,
  getDisplayedSocialSecurityNumber,
};
