/*
 * Writes an account number for display, masked unless the caller passes false: "1234 5678 90"
 * gives "**** **78 90".
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';

/** Hides all but the last four characters; blanks stay. */
export const maskAccountNumber = (value: string): string => value.replace(/\S(?=(\s*\S){4})/g, '*');

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'accountNumberFormatter' })
export class AccountNumberFormatterPipe implements PipeTransform {
  /**
   * A missing number gives an empty text, and one of up to four characters stays readable.
   */
  transform(value: string | null | undefined, mask = true): string {
    return mask ? maskAccountNumber(value ?? '') : (value ?? '');
  }
}
