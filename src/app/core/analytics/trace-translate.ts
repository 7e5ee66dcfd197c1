import { inject, Injectable } from '@angular/core';
import { TranslateLoader } from '@ngx-translate/core';
import { AppEnvironment } from '../config/app-environment';

/** Their text in the dictionary is a sign that traces cannot hold. */
const FORCED: Readonly<Record<string, string>> = { 'component.common.percent': 'pourcent' };

/** Gives traces their words in French, whatever language the employee reads. */
@Injectable({ providedIn: 'root' })
export class TraceTranslate {
  private dictionary: unknown;

  constructor() {
    const { defaultSourceLang } = AppEnvironment.config.translate;
    inject(TranslateLoader)
      .getTranslation(defaultSourceLang)
      .subscribe((dictionary) => (this.dictionary = dictionary));
  }

  /** The key itself, while or when there is no text for it. */
  instant(key: string): string {
    const text = FORCED[key] ?? key.split('.').reduce(child, this.dictionary);
    return typeof text === 'string' ? text.trim() : key;
  }
}

const child = (node: unknown, name: string): unknown =>
  typeof node === 'object' && node ? (node as Record<string, unknown>)[name] : undefined;
