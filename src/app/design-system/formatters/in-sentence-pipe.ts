import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

/** A title within a sentence. German nouns keep their capitals. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'inSentence' })
export class InSentencePipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(title: string): string {
    const language = this.context.currentLanguage;
    return language === 'de' ? title : title.toLocaleLowerCase(language);
  }
}
