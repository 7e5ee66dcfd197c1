import { inject, Injectable } from '@angular/core';
import { TranslateLoader, TranslateService, type TranslationObject } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { mergeDeep } from '../helpers/merge-deep';
import { ObjectUtils } from '../helpers/object-utils';
import { TranslationLoader } from './translation-loader';

/**
 * Gives the translation service a language in two steps: the few texts of the sign-in, then all. Each step resolves
 * with whether there were any texts; one that found none is tried again by the next caller.
 */
@Injectable({ providedIn: 'root' })
export class Dictionaries {
  private readonly translate = inject(TranslateService);
  private readonly loader = inject(TranslateLoader);
  private readonly signInLoader = inject(TranslationLoader);
  private readonly steps = new Map<string, Promise<boolean>>();

  useSignInTexts(language: string): Promise<boolean> {
    return this.use(language, 'sign-in', () => this.signInLoader.getSignInTranslation(language));
  }

  useAllTexts(language: string): Promise<boolean> {
    return this.use(language, 'all', () => firstValueFrom(this.loader.getTranslation(language)));
  }

  private use(language: string, part: string, load: () => Promise<TranslationObject>): Promise<boolean> {
    const key = `${language} ${part}`;
    const step =
      this.steps.get(key) ??
      load().then((texts) => {
        const found = !ObjectUtils.isEmpty(texts);
        if (!found) this.steps.delete(key);
        // The texts in use win: a company's own wordings may have been applied since the first step.
        const inUse = this.translate.getTranslations(language) as TranslationObject | undefined;
        this.translate.setTranslation(language, mergeDeep<TranslationObject>({}, texts, inUse ?? {}));
        this.translate.use(language);
        return found;
      });
    this.steps.set(key, step);
    return step;
  }
}
