/*
 * Gives templates the display form of the forms' own formatter, which takes its value when
 * constructed and so is new for each call.
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { SocialSecurityNumberFormatter } from '../forms/social-security-number-formatter';

/** Grouped as on the employee's card. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'socialSecurityNumber' })
export class SocialSecurityNumberPipe implements PipeTransform {
  transform(value: string | null | undefined): string {
    return new SocialSecurityNumberFormatter(value).formatToDisplay();
  }
}
