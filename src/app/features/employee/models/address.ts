import type { Country } from '@core/models/employee';

export interface AddressChangeRequestVM {
  /** "ONGOING", "NO_REQUEST", or "PENDING" between a change and the next load. */
  status?: string;
  actions: string[];
  creationDate?: string;
  /** The requested address. */
  addressVM: AddressVM | null;
}

/** A postal or tax address. Its texts are translated. */
export interface AddressVM {
  lines: string[];
  city?: string;
  zipCode?: string;
  country?: Country;
  taxAddressSameAsAddress: boolean;
  isValid: boolean;
  title: string;
  errorMessage: string;
  changeRequest: AddressChangeRequestVM | null;
  emptyAddressMessage: string;
  /** Of one line. */
  maxLengthAddress: number;
  longAddressMessage: string;
  /** On a tax address: the postal address beside it. */
  addressVM?: AddressVM;
}
