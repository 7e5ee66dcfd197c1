import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

const COLONS: Readonly<Record<string, string>> = { fr: '\u00a0:', zh: '：' };

/** A label and its colon: French puts a no-break space before it, Chinese has one of its own. */
@Pipe({ name: 'colon' })
export class ColonPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(label: string | null | undefined): string {
    return `${label ?? ''}${COLONS[this.context.currentLanguage] ?? ':'}`;
  }
}
