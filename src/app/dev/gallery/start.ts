/*
 * Starts the gallery as a separate Angular application in the page of the real one. It first swaps
 * the content of the page for the gallery's element, then bootstraps with a small set of
 * providers: an empty store, and a router that accepts every address and shows nothing for it. An
 * initializer sets language, theme and icons before the first rendering.
 */
import { OVERLAY_DEFAULT_CONFIG } from '@angular/cdk/overlay';
import { provideHttpClient } from '@angular/common/http';
import { ErrorHandler, inject, provideAppInitializer } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { PhonePlatform } from '@core/bridge/ports';
import { ContextProvider } from '@core/context/context-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { provideTranslations } from '@core/i18n/translation-loader';
import { IconsRegister } from '@core/startup/icons-register';
import { firstValueFrom } from 'rxjs';
// Else the builder would cut what the gallery shows out of the app's own bundles, into a hundred small files.
import '@shell/behind-sign-in';
import { Gallery } from './gallery';

/** An app of its own, without pages, sign-in or web API. */
export async function startGallery(): Promise<void> {
  // Has to come before the bootstrap, which looks for the element of the root component in the
  // document.
  document.querySelector('ion-app')?.replaceChildren(document.createElement('app-gallery'));
  await bootstrapApplication(Gallery, {
    providers: [
      provideHttpClient(),
      provideRouter([{ path: '**', children: [] }]),
      provideIonicAngular({ mode: 'md', useSetInputAPI: true }),
      provideTranslations(),
      provideStore(),
      provideEffects(),
      // Angular's own handler only writes to the console, where no journey looks.
      { provide: ErrorHandler, useValue: { handleError: (error: unknown) => window.reportError(error) } },
      { provide: PhonePlatform, useValue: { onBackButton: () => () => undefined } },
      { provide: OVERLAY_DEFAULT_CONFIG, useValue: { usePopover: false } },
      provideAppInitializer(async () => {
        // All calls of inject stand before the await, because the injection context is gone once
        // the function has been suspended.
        const context = inject(ContextProvider);
        const translations = inject(TranslateService);
        // With "?lang=de" the gallery starts in German, and without the parameter in French.
        const language = new URLSearchParams(window.location.search).get('lang') ?? 'fr';
        inject(IconsRegister).initIconRegistry();
        document.documentElement.lang = language;
        context.isAppMobile = true;
        // Takes the first class of the root element as the theme, so the order of its classes
        // matters.
        context.theme = document.documentElement.classList[0];
        context.currentLanguage$.next(language);
        // Angular waits for this promise before it creates the root component, so no text is
        // rendered before its translations and date formats are there.
        await Promise.all([DateHelper.locale(language), firstValueFrom(translations.use(language))]);
      }),
    ],
  });
}
