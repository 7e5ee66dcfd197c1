import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { maskAccountNumber } from './account-number-formatter-pipe';

/** As banks print it: in capitals and groups of four. */
export const printIban = (value: string | null | undefined): string =>
  (value ?? '')
    .replace(/[^a-z\d]/gi, '')
    .toUpperCase()
    .replace(/.{4}(?=.)/g, '$& ');

/** A printed IBAN; only the last four characters are readable unless `mask` is off. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'ibanFormatter' })
export class IbanFormatterPipe implements PipeTransform {
  transform(value: string | null | undefined, mask = true): string {
    const printed = printIban(value);
    return mask ? maskAccountNumber(printed) : printed;
  }
}
