import { inject, Injectable } from '@angular/core';
import {
  getValue,
  MissingTranslationHandler,
  MissingTranslationHandlerParams,
  TranslateService,
} from '@ngx-translate/core';
import { LoggerService } from '../logging/logger-service';

/** The text of a key in the current language, the group of texts that it names, or undefined. */
export const lookUp = (translate: TranslateService, key: string): unknown =>
  getValue(translate.getTranslations(translate.getCurrentLang() ?? ''), key);

/**
 * Many keys end in a code of the web API, which may send one that the dictionary doesn't know yet: nothing is shown
 * then, rather than the key. What names no group of the dictionary before its last dot is no key, and stays.
 */
@Injectable()
export class UnknownCodes extends MissingTranslationHandler {
  private readonly logger = inject(LoggerService);

  override handle({ key, translateService }: MissingTranslationHandlerParams): string {
    const end = key.lastIndexOf('.');
    if (end < 0 || typeof lookUp(translateService, key.slice(0, end)) !== 'object') return key;
    this.logger.warning(`No text for ${key}`);
    return '';
  }
}
