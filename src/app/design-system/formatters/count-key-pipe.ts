import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

/** The key of a text about `count` things: "<key>-one" where the language takes the singular, as French does for 1.5. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'countKey' })
export class CountKeyPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(key: string, count: number | string | null | undefined): string {
    const language = this.context.currentLanguage;
    // "pt" alone is Brazilian, where 0 and 1.5 take the singular.
    const rules = new Intl.PluralRules(language === 'pt' ? 'pt-PT' : language);
    const form = rules.select(Number(count));
    return form === 'one' ? `${key}-one` : key;
  }
}
