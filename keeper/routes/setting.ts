import type { Api } from '../http/api';
import { notFound } from '../http/failure';
import { DEPARTMENTS } from '../world/departments';
import {
  ARCHIVE_TAXES,
  COUNTRIES,
  CURRENCIES,
  identityDocumentsOf,
  LANGUAGES,
  WEBSITES,
} from '../world/reference';

/** What is the same for everybody: countries, currencies, departments, old tax rates. */
export const addSettingRoutes = (api: Api): void => {
  api.get('setting.archiveTaxes', () => ({ items: ARCHIVE_TAXES }));
  api.get('setting.countries', () => ({ items: COUNTRIES }));
  api.get('setting.currencies', () => ({ items: CURRENCIES }));
  api.get('setting.websites', () => ({ items: WEBSITES }));
  api.get('setting.languages', () => ({ items: LANGUAGES }));
  api.get('setting.identityDocuments', (call) => ({ items: identityDocumentsOf(call.param('countryId')) }));
  api.get('setting.cobrowsing', () => {
    throw notFound('nobody shares this screen');
  });
  api.get('setting.frenchDepartments', () => ({
    items: DEPARTMENTS.map(({ id, label }) => ({ id, label })),
  }));
  api.get('setting.frenchCities', (call) => {
    const department = DEPARTMENTS.find(({ id }) => id === call.param('departmentId'));
    if (!department) throw notFound(`there is no department "${call.param('departmentId')}"`);
    return { items: department.cities };
  });
};
