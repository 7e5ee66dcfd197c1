const OUTSIDE_ADDRESS = /^(https?|mailto|tel):/i;

/** Whether the phone may open an address outside the app: texts and records from elsewhere could name anything. */
export const isOutsideAddress = (address: string | null | undefined): address is string =>
  OUTSIDE_ADDRESS.test(address ?? '');
