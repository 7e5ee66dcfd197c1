import { ApiAuthType } from '@core/config/api-auth-type';
import { apiRoutes } from '@core/config/api-routes';
import type { ApiGroup, ApiGroupName } from '@core/config/app-config';

type Routes = typeof apiRoutes;

/** A route of the web API by its group and key in the app's own table: "employee.getUserData". */
export type RouteName = {
  [G in ApiGroupName]: `${G}.${keyof Routes[G]['routes'] & string}`;
}[ApiGroupName];

export const ROUTE_NAMES = Object.entries(apiRoutes).flatMap(([group, entry]) =>
  typeof entry === 'string' ? [] : Object.keys(entry.routes).map((key) => `${group}.${key}` as RouteName),
);

/** A route, or what stands below it: "alert.fundAlerts/:alertId". */
export type Place = RouteName | `${RouteName}/${string}`;

export const routeOf = (place: Place): RouteName => place.split('/', 1)[0] as RouteName;

const lookUp = (place: Place) => {
  const [groupName = '', key = ''] = routeOf(place).split('.');
  const group = apiRoutes[groupName as ApiGroupName] as ApiGroup;
  const route = group.routes[key];
  if (!route) throw new Error(`The web API has no route "${place}"`);
  return { group, route, below: place.slice(routeOf(place).length) };
};

export const authTypeOf = (place: Place): ApiAuthType => {
  const { group, route } = lookUp(place);
  return route.type ?? group.type ?? ApiAuthType.PRIVATE_KVO_API;
};

/** The path of a route below the API's root, with each value put in its place. */
export const pathOf = (place: Place, values: Readonly<Record<string, string | number>> = {}): string => {
  const { group, route, below } = lookUp(place);
  const segment = route.rootUrl === undefined && group.url ? `/${group.url}` : '';
  return `${segment}/${route.url}${below}`.replace(/\$\{(\w+)\}|:(\w+)/g, (_, a?: string, b?: string) => {
    const name = a ?? b ?? '';
    return String(values[name] ?? `:${name}`);
  });
};
