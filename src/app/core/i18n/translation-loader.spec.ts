/*
 * Follows texts from a stubbed fetch through the loader, the two steps of Dictionaries and the
 * route guards to what the translation service shows. Each test first says which files exist, then
 * loads and compares. The loader and Dictionaries both remember their promises, so the tests also
 * count or repeat requests to see what is kept and what is tried again.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateLoader, TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ContextProvider } from '../context/context-provider';
import { AppReadyCanActivate, AppReadyCanLoad } from './app-ready';
import { Dictionaries } from './dictionaries';
import { provideTranslations } from './translation-loader';

describe('the texts of a language', () => {
  const FRENCH = { common: { yes: 'Oui', no: 'Non', perhaps: 'Peut-être' } };
  const ENGLISH = { common: { yes: 'Yes', no: 'No' } };
  const fetched = vi.fn<(url: string) => void>();

  // Replaces fetch, and with it the files of an earlier call. The pattern takes the part after
  // "-i18n/", such as "sign-in/fr"; a name that is not in the files rejects like a lost
  // connection, which readFile turns into {} after a second attempt.
  const serve = (files: Record<string, object>): void => {
    vi.stubGlobal('fetch', (url: string) => {
      fetched(url);
      const file = files[/-i18n\/([a-z/-]+)\.json$/.exec(url)?.[1] ?? ''];
      return file ? Promise.resolve(Response.json(file)) : Promise.reject(new Error('offline'));
    });
  };
  const load = (language: string): Promise<unknown> =>
    firstValueFrom(TestBed.inject(TranslateLoader).getTranslation(language));

  beforeEach(() => {
    fetched.mockClear();
    TestBed.configureTestingModule({ providers: [provideTranslations()] });
  });

  afterEach(() => {
    vi.unstubAllGlobals();
    document.documentElement.removeAttribute('class');
    document.documentElement.removeAttribute('style');
  });

  it('come from the language, then from English, then from French, and are read once', async () => {
    serve({ fr: FRENCH, en: ENGLISH, de: { common: { yes: 'Ja' } } });
    const texts = { common: { yes: 'Ja', no: 'No', perhaps: 'Peut-être' } };
    expect([await load('de'), await load('de')]).toEqual([texts, texts]);
    // One request for each of de, en and fr; the second load of de takes the remembered promise.
    expect(fetched).toHaveBeenCalledTimes(3);
    expect(await load('fr')).toEqual(FRENCH);
  });

  it('come in two steps; the second is tried again after a failure and keeps a company’s wordings', async () => {
    const dictionaries = TestBed.inject(Dictionaries);
    const translate = TestBed.inject(TranslateService);
    const shown = () => [translate.instant('common.yes'), translate.instant('funds')];
    serve({ 'sign-in/fr': FRENCH });
    await dictionaries.useSignInTexts('en');
    // The double negation means that no address outside the sign-in folder has been fetched.
    expect(fetched).not.toHaveBeenCalledWith(expect.not.stringContaining('sign-in/'));
    // The stub still has the sign-in file alone, so this step finds nothing and is forgotten,
    // while the French text of the first step stays in use.
    expect(await dictionaries.useAllTexts('en')).toBe(false);
    expect(shown()).toEqual(['Oui', 'funds']);

    // The last argument merges the wording into the texts in use, which win over the file that
    // arrives next.
    translate.setTranslation('en', { common: { yes: 'Aye' } }, true);
    serve({ en: { ...ENGLISH, funds: 'Funds' } });
    await dictionaries.useAllTexts('en');
    expect(shown()).toEqual(['Aye', 'Funds']);
  });

  it.each([
    [{ fr: FRENCH }, true, 'Oui'],
    [{}, false, 'common.yes'],
  ])('hold back pages and features until they are there: %j', async (files, loads, yes) => {
    document.documentElement.className = TestBed.inject(ContextProvider).theme = 'theme';
    document.documentElement.setAttribute('style', '--tq5-style-for-ts-enable: "true"');
    serve(files);
    // The guards call inject(), hence the injection context. Both run before any text arrives and
    // share one pending step.
    const ready = [AppReadyCanActivate, AppReadyCanLoad].map((guard) =>
      firstValueFrom(TestBed.runInInjectionContext(guard)),
    );
    // The page opens in either case; the feature's routes load only if there are texts.
    expect(await Promise.all<boolean>(ready)).toEqual([true, loads]);
    expect(TestBed.inject(TranslateService).instant('common.yes')).toBe(yes);
  });

  // "hold" is a group, so its unknown code shows nothing; "Mr" is none, so the name comes back
  // whole.
  it.each([
    ['hold.amount', { amount: 5 }, 'From 5 to '],
    ['hold.amount', { amount: null, end: undefined }, 'From  to '],
    ['hold.SURPRISE', undefined, ''],
    ['Mr. Smith', undefined, 'Mr. Smith'],
  ])('show neither the key of an unknown code nor an absent value: %s with %j', (key, params, shown) => {
    const translate = TestBed.inject(TranslateService);
    translate.setTranslation('en', { hold: { amount: 'From {{amount}} to {{end}}' } });
    translate.use('en');
    expect(translate.instant(key, params)).toBe(shown);
  });
});
