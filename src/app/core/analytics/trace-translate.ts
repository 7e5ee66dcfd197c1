import { inject, Injectable } from '@angular/core';
import { TranslateLoader } from '@ngx-translate/core';
import { AppEnvironment } from '../config/app-environment';

/** Their translations are symbols that traces cannot carry. */
const FORCED: Readonly<Record<string, string>> = { 'component.common.percent': 'pourcent' };

/** Translates trace labels into French, whatever the employee's language. */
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
