/*
 * Lays a company's wordings over the dictionary of the current language. This happens when a theme
 * is registered and again on each language change, because only the current language's dictionary
 * is altered.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslateService, TranslationObject } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';

/** Some companies have wordings of their own: a dictionary may hold them by the code of the company's theme. */
@Injectable({ providedIn: 'root' })
export class CustomThemeProvider {
  private readonly user = inject(UserProvider);
  private readonly translate = inject(TranslateService);

  constructor() {
    this.translate.onLangChange
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.applyVisualTheme(this.user.getCustomThemeVisualCode()));
  }

  registerVisualTheme(code?: string | null): void {
    // The code is stored first because the language subscription reads it back from there later.
    this.user.setCustomTheme(code);
    this.applyVisualTheme(code);
  }

  private applyVisualTheme(code?: string | null): void {
    const language = this.translate.getCurrentLang();
    if (!code || !language) return;
    const { themes } = this.translate.getTranslations(language) as {
      themes?: Record<string, TranslationObject>;
    };
    const wordings = themes?.[code];
    // The last argument merges: keys the company does not define keep their usual text.
    if (wordings) this.translate.setTranslation(language, wordings, true);
  }
}
