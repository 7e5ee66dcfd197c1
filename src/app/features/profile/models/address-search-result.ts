/** A town has only `postcode` and `city`. All of it is outside text. */
export interface AddressSearchResult {
  postcode: string;
  city: string;
  label?: string;
  /** House number and street. */
  name?: string;
  context?: string;
  street?: string | null;
  housenumber?: string | null;
}
