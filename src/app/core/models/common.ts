/** Money as the web API sends it. A missing amount is an absent record, never one that holds 0. */
export interface Amount {
  /** In units of the currency. */
  value?: number | null;
  currencyCode?: string;
}

/** The envelope of the web API's lists. */
export interface ItemsList<T> {
  items: T[];
}

export interface HateoasLink {
  /** A path below the API's root. */
  href: string;
}
