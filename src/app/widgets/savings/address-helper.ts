interface Address {
  lines?: readonly string[] | null;
  zipCode?: string | null;
  city?: string | null;
  country?: { label?: string | null } | null;
}
type MaybeAddress = Address | null | undefined;

/** Writes addresses as markup, one line below the other. */
export class AddressHelper {
  /** The id of France in the list of countries. */
  static readonly FRANCE_COUNTRY_CODE = '001';
  /** Overseas territories, with tax rules of their own. */
  static readonly TOM_DEPARTMENTS: readonly string[] = ['975', '977', '978', '986', '987', '988'];

  /** For a sentence: town and country share the last line. */
  static formatAddress(address: MaybeAddress): string | undefined {
    if (!address) return undefined;
    const { lines, zipCode, city, country } = address;
    const hasTown = zipCode || city || country?.label;
    const town = [zipCode && `${zipCode} `, city && `${city} `, country?.label].filter(Boolean).join('');
    return (lines ?? []).join('<br>') + (hasTown ? `<br>${town}` : '');
  }

  static parseAddress(lines?: readonly string[] | null): string {
    return (lines ?? []).join('<br/>');
  }

  static parseAddressVM(address: MaybeAddress): string {
    if (!address) return '';
    const { lines, zipCode, city, country } = address;
    return AddressHelper.parseAddress([
      AddressHelper.parseAddress(lines),
      `${zipCode ?? ''} ${city ?? ''}`,
      country?.label ?? '',
    ]);
  }

  static isDepartmentTOM(code?: string | null): boolean {
    return !!code && AddressHelper.TOM_DEPARTMENTS.includes(code);
  }
}
