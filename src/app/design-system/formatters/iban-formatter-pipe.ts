import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { maskAccountNumber } from './account-number-formatter-pipe';

/** An IBAN as banks print it, in groups of four; only the last four characters are readable unless `mask` is off. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'ibanFormatter' })
export class IbanFormatterPipe implements PipeTransform {
  transform(value: string | null | undefined, mask = true): string {
    const electronic = (value ?? '').replace(/[^a-z\d]/gi, '').toUpperCase();
    const printed = electronic.replace(/.{4}(?=.)/g, '$& ');
    return mask ? maskAccountNumber(printed) : printed;
  }
}
