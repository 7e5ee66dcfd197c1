/*
 * Checks that each registered icon has its file in src/assets/icons, and that wordsIn finds icon
 * names in templates and in code.
 */
import { readdirSync } from 'node:fs';
import { iconList } from '../src/app/core/config/icon-list';
import { wordsIn } from './icon-font.mjs';

test('every registered icon has its drawing', () => {
  const drawn = new Set(readdirSync(new URL('../src/assets/icons', import.meta.url)));
  expect(iconList.filter(({ url }) => !drawn.has(url))).toEqual([]);
});

// In the fourth row, the dots rule out page.home.title and the capitals rule out PEE.
test.each([
  ['<app-icon name="lock_open" />', ['lock_open']],
  [`<app-icon [name]="isOpen() ? 'expand_less' : 'expand_more'" />`, ['expand_less', 'expand_more']],
  [`<app-icon [name]="'add'" />`, ['add']],
  ["{ icon: 'looks_3', label: 'page.home.title', type: 'PEE' }", ['looks_3']],
  ['<mat-icon aria-hidden>\n  close\n</mat-icon\n>', ['close']],
])('the icon font gets the names in %j', (source, names) => {
  expect(wordsIn(source)).toEqual(names);
});
