/*
 * Checks that names are joined by the comma and the "and" of the language, and that one name or
 * none gets neither.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { Texts } from './texts';

it.each([
  ['en', 'and', 'a, b and c'],
  ['zh', '和', 'a、b和c'],
])('lists names in "%s"', (language, and, list) => {
  const texts = [{ component: { common: { and } } }];
  TestBed.configureTestingModule({ providers: [provideTestApp({ language, texts })] });
  const lists = [['a', 'b', 'c'], ['a'], []].map((names) => TestBed.inject(Texts).list(names));
  expect(lists).toEqual([list, 'a', '']);
});
