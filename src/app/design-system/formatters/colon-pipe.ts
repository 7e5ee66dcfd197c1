import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

/** A label and its colon, before which French puts a no-break space. */
@Pipe({ name: 'colon' })
export class ColonPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(label: string | null | undefined): string {
    return `${label ?? ''}${this.context.isFrenchLanguage() ? '\u00a0' : ''}:`;
  }
}
