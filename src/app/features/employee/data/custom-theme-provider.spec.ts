/*
 * Checks that a company's wordings replace the usual ones key by key. Each dictionary is set by
 * hand, and the same two keys are read after every change of theme or language.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { TranslateService } from '@ngx-translate/core';
import { CustomThemeProvider } from './custom-theme-provider';

describe("the wordings of an employee's company", () => {
  it('take the place of the usual ones, in every language that has them', () => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const translate = TestBed.inject(TranslateService);
    const plan = (usual: string, special?: string) => ({
      plan: { name: usual, help: 'help' },
      themes: special ? { ACME: { plan: { name: special } } } : {},
    });
    translate.setTranslation('fr', plan('Plan', 'Plan Acme'));
    translate.setTranslation('en', plan('Plan', 'Acme plan'));
    translate.setTranslation('de', plan('Sparplan'));
    translate.use('fr');
    const texts = () => [translate.instant('plan.name'), translate.instant('plan.help')];

    const themes = TestBed.inject(CustomThemeProvider);
    // No dictionary has an entry for this code, so the texts must stay as they were.
    themes.registerVisualTheme('OTHER');
    expect(texts()).toEqual(['Plan', 'help']);
    themes.registerVisualTheme('ACME');
    expect(texts()).toEqual(['Plan Acme', 'help']);
    // The theme is not registered again: the change of language alone has to bring in its
    // wordings.
    translate.use('en');
    expect(texts()).toEqual(['Acme plan', 'help']);
    translate.use('de');
    expect(texts()).toEqual(['Sparplan', 'help']);
  });
});
