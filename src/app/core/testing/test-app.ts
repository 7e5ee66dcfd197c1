import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { EnvironmentProviders, inject, Provider, provideEnvironmentInitializer, Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { MATERIAL_ANIMATIONS } from '@angular/material/core';
import { MatIconRegistry } from '@angular/material/icon';
import { FakeMatIconRegistry } from '@angular/material/icon/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import {
  provideTranslateService,
  TranslateParser,
  TranslateService,
  TranslationObject,
} from '@ngx-translate/core';
import { PhonePlatform } from '../bridge/ports';
import { ContextProvider } from '../context/context-provider';
import { UserProvider } from '../context/user-provider';
import { TextParser } from '../i18n/text-parser';
import { announceWrites } from '../store/outdated-by-writes';

export interface TestAppOptions {
  /** Of texts and numbers; English by default. */
  language?: string;
  /** Dictionaries, merged in order. A key without a text shows as it is. */
  texts?: readonly TranslationObject[];
  /** Who is signed in; nobody by default. */
  employeeId?: string;
}

/** What every spec needs of the app: the HTTP test double, translations, the NgRx store, a phone, icons, no animations. */
export const provideTestApp = ({ language = 'en', texts = [], employeeId }: TestAppOptions = {}): (
  Provider | EnvironmentProviders
)[] => [
  provideHttpClient(withInterceptors([announceWrites])),
  provideHttpClientTesting(),
  provideTranslateService({
    lang: language,
    parser: { provide: TranslateParser, useClass: TextParser },
  }),
  provideStore(),
  provideEffects(),
  { provide: PhonePlatform, useValue: { onBackButton: () => () => undefined } },
  { provide: MatIconRegistry, useClass: FakeMatIconRegistry },
  { provide: MATERIAL_ANIMATIONS, useValue: { animationsDisabled: true } },
  provideEnvironmentInitializer(() => {
    inject(ContextProvider).currentLanguage$.next(language);
    inject(UserProvider).setEmployeeId(employeeId);
    for (const dictionary of texts) inject(TranslateService).setTranslation(language, dictionary, true);
  }),
];

export interface Rendered<C> {
  fixture: ComponentFixture<C>;
  component: C;
  element: HTMLElement;
}

/** Creates the component with these inputs and waits until it is drawn. */
export async function render<C>(
  type: Type<C>,
  inputs: { [K in keyof C]?: unknown } = {},
): Promise<Rendered<C>> {
  const fixture = TestBed.createComponent(type);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  return { fixture, component: fixture.componentInstance, element: fixture.nativeElement as HTMLElement };
}
