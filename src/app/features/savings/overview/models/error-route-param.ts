import { valueSet } from '@core/models/value-set';

/** The route parameter that carries the translation key of the error page's message. */
export const ErrorRouteParam = valueSet('NAVIGATE_MESSAGE');
