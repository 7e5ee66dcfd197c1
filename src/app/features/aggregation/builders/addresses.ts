import { SavingRoute } from '@core/navigation/routes/saving-route';

/** Not `location.origin`, which is "null" under the phone app's own scheme. */
export const appOrigin = (): string => `${location.protocol}//${location.host}`;

/** Addresses of alerts and of the provider come from outside, and could hold any scheme. */
export const isWebAddress = (address: string | null | undefined): address is string =>
  /^https?:\/\//i.test(address ?? '');

/** The router also reads parentheses, which `encodeURIComponent` leaves. */
export const toSegment = (value: string): string =>
  encodeURIComponent(value).replaceAll('(', '%28').replaceAll(')', '%29');

export const outsideProductAddress = (productId: string): string =>
  `${SavingRoute.AGGREGATED_PRODUCT_INVESTMENTS_LINK}/${toSegment(productId)}`;
