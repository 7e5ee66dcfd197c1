import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { formatNumber } from '@core/helpers/format-number';

/** A number with the marks of a language, the employee's unless another one is given. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'contextNumber' })
export class ContextNumberPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(
    value: number | string | null | undefined,
    digits?: string | null,
    language?: string | null,
    absent = '',
  ): string {
    return formatNumber(value, language ?? this.context.currentLanguage, digits, absent);
  }
}
