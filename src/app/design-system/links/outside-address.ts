const OUTSIDE_ADDRESS = /^(https?|mailto|tel):/i;

/** Whether a URL is safe to open outside the app: external data could hold any scheme. */
export const isOutsideAddress = (address: string | null | undefined): address is string =>
  OUTSIDE_ADDRESS.test(address ?? '');
