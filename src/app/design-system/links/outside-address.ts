const OUTSIDE_ADDRESS = /^(https?:|mailto:|tel:|\/)/i;

/**
 * Whether an address is safe to open outside the app: external data could hold any scheme. A path leads to the savers'
 * web site.
 */
export const isOutsideAddress = (address: string | null | undefined): address is string =>
  OUTSIDE_ADDRESS.test(address ?? '');
