import { Injectable, Provider } from '@angular/core';
import {
  MissingTranslationHandler,
  provideTranslateService,
  TranslateLoader,
  TranslateParser,
  TranslationObject,
} from '@ngx-translate/core';
import { from, Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import { mergeDeep } from '../helpers/merge-deep';
import { ObjectUtils } from '../helpers/object-utils';
import { TextParser } from './text-parser';
import { UnknownCodes } from './unknown-codes';

/** Every key has a text: that of the language, else the English, else the French one. */
@Injectable({ providedIn: 'root' })
export class TranslationLoader extends TranslateLoader {
  private readonly dictionaries = new Map<string, Promise<TranslationObject>>();

  override getTranslation(language: string): Observable<TranslationObject> {
    const dictionary =
      this.dictionaries.get(language) ??
      this.load(language).then((texts) => {
        // No file could be read: the next request tries again.
        if (ObjectUtils.isEmpty(texts)) this.dictionaries.delete(language);
        return texts;
      });
    this.dictionaries.set(language, dictionary);
    return from(dictionary);
  }

  /** The small part of the dictionary that the sign-in page waits for. */
  getSignInTranslation(language: string): Promise<TranslationObject> {
    return this.load(language, 'sign-in/');
  }

  private async load(language: string, folder = ''): Promise<TranslationObject> {
    const { defaultLang, defaultSourceLang, url } = AppEnvironment.config.translate;
    const layers = [...new Set([language, defaultLang, defaultSourceLang])].reverse();
    const files = layers.map((layer) => readFile(`${url}${folder}${layer}.json`));
    return mergeDeep<TranslationObject>({}, ...(await Promise.all(files)));
  }
}

/** Bypasses `HttpClient` and its interceptors: a missing file must not raise an error notice. */
async function readFile(url: string): Promise<TranslationObject> {
  try {
    // When the app starts again without a network, the texts of the last start still serve.
    const answer = await fetch(url).catch(() => fetch(url, { cache: 'force-cache' }));
    return answer.ok ? ((await answer.json()) as TranslationObject) : {};
  } catch {
    return {};
  }
}

export const provideTranslations = (): Provider[] =>
  provideTranslateService({
    loader: { provide: TranslateLoader, useExisting: TranslationLoader },
    parser: { provide: TranslateParser, useClass: TextParser },
    missingTranslationHandler: { provide: MissingTranslationHandler, useClass: UnknownCodes },
  });
