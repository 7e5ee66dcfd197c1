import { Injectable, Pipe, PipeTransform } from '@angular/core';

/** Capitalises a text; a single character counts as no text. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'capitalize' })
export class CapitalizePipe implements PipeTransform {
  transform(value: string | null | undefined): string {
    if (!value || value.length < 2) return '';
    const text = value.trimStart();
    return text.charAt(0).toUpperCase() + text.slice(1);
  }
}
