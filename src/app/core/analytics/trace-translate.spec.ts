/*
 * Checks the labels twice, before and after the French dictionary arrives.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateLoader } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { TraceTranslate } from './trace-translate';

describe('TraceTranslate', () => {
  it('answers in French as soon as it can, and with the key until then', () => {
    // A Subject holds the dictionary back until the test sends it.
    const files: Record<string, Subject<object>> = { fr: new Subject() };
    TestBed.configureTestingModule({
      providers: [
        { provide: TranslateLoader, useValue: { getTranslation: (language: string) => files[language] } },
      ],
    });
    const words = TestBed.inject(TraceTranslate);
    // The third key leads to a group of texts and the fourth to nothing, so both come back
    // unchanged even with the dictionary loaded.
    const keys = ['component.common.percent', 'component.common.euros', 'component.common', 'PEE Corvane'];
    expect(keys.map((key) => words.instant(key))).toEqual(['pourcent', ...keys.slice(1)]);

    // The "%" is ignored in favour of the fixed word, and the spaces around "euros" are trimmed.
    files['fr']?.next({ component: { common: { percent: '%', euros: ' euros ' } } });
    expect(keys.map((key) => words.instant(key))).toEqual(['pourcent', 'euros', ...keys.slice(2)]);
  });
});
