import { readdirSync } from 'node:fs';
import { iconList } from '../src/app/core/config/icon-list';

test('every registered icon has its drawing', () => {
  const drawn = new Set(readdirSync(new URL('../src/assets/icons', import.meta.url)));
  expect(iconList.filter(({ url }) => !drawn.has(url))).toEqual([]);
});
