/*
 * Raises the first letter by the rules of the current language, so that a Turkish "i" becomes "İ",
 * and leaves the rest as it is.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

/** Capitalises a text; a single character counts as no text. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'capitalize' })
export class CapitalizePipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(value: string | null | undefined): string {
    if (!value || value.length < 2) return '';
    // Otherwise the blank in "  mars" would be taken for the first letter.
    const text = value.trimStart();
    return text.charAt(0).toLocaleUpperCase(this.context.currentLanguage) + text.slice(1);
  }
}
