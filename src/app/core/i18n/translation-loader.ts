import { Injectable, Provider } from '@angular/core';
import {
  provideTranslateLoader,
  provideTranslateService,
  TranslateLoader,
  TranslationObject,
} from '@ngx-translate/core';
import { from, Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import { mergeDeep } from '../helpers/merge-deep';

/** Every key has a text: that of the language, else the English, else the French one. */
@Injectable()
export class TranslationLoader extends TranslateLoader {
  private readonly dictionaries = new Map<string, Promise<TranslationObject>>();

  override getTranslation(language: string): Observable<TranslationObject> {
    const dictionary = this.dictionaries.get(language) ?? this.load(language);
    this.dictionaries.set(language, dictionary);
    return from(dictionary);
  }

  private async load(language: string): Promise<TranslationObject> {
    const { defaultLang, defaultSourceLang } = AppEnvironment.config.translate;
    const layers = [...new Set([language, defaultLang, defaultSourceLang])].reverse();
    return mergeDeep<TranslationObject>({}, ...(await Promise.all(layers.map(readFile))));
  }
}

/** Not by the HTTP client: a missing file is no failed call of the web API, and nobody should read a notice of it. */
async function readFile(language: string): Promise<TranslationObject> {
  const url = `${AppEnvironment.config.translate.url}${language}.json`;
  try {
    // When the app starts again without a network, the texts of the last start still serve.
    const answer = await fetch(url).catch(() => fetch(url, { cache: 'force-cache' }));
    return answer.ok ? ((await answer.json()) as TranslationObject) : {};
  } catch {
    return {};
  }
}

export const provideTranslations = (): Provider[] =>
  provideTranslateService({ loader: provideTranslateLoader(TranslationLoader) });
