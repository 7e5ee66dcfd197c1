/*
 * Serves reference lists that do not depend on the employee. Some are constants wrapped in
 * `items`, while departments and cities are looked up for a day, taken from the query or else from
 * today in the world.
 */
import type { Api, Call } from '../http/api';
import { notFound } from '../http/failure';
import { day } from '../http/shape';
import { citiesOn, departmentsOn } from '../world/departments';
import {
  ARCHIVE_TAXES,
  COUNTRIES,
  CURRENCIES,
  identityDocumentsOf,
  LANGUAGES,
  WEBSITES,
} from '../world/reference';

const dayOf = (call: Call) => day(call.query('date') ?? call.world.today, 'date');

/** Reference data: countries, currencies, departments, past tax rates. */
export const addSettingRoutes = (api: Api): void => {
  api.get('setting.archiveTaxes', () => ({ items: ARCHIVE_TAXES }));
  api.get('setting.countries', () => ({ items: COUNTRIES }));
  api.get('setting.currencies', () => ({ items: CURRENCIES }));
  api.get('setting.websites', () => ({ items: WEBSITES }));
  api.get('setting.languages', () => ({ items: LANGUAGES }));
  api.get('setting.identityDocuments', (call) => ({ items: identityDocumentsOf(call.param('countryId')) }));
  // Throws on every call, so the app is always told that no screen is being shared.
  api.get('setting.cobrowsing', () => {
    throw notFound('nobody shares this screen');
  });
  api.get('setting.frenchDepartments', (call) => ({ items: departmentsOn(dayOf(call)) }));
  api.get('setting.frenchCities', (call) => {
    const items = citiesOn(dayOf(call), call.param('departmentId'));
    // Only an unknown department gives a 404. An empty list of cities is truthy and would be
    // returned as it is.
    if (!items) throw notFound(`there is no department "${call.param('departmentId')}"`);
    return { items };
  });
};
