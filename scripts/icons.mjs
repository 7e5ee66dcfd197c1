// npm run icons: one SVG file for each registered icon, out of the icon packages and the files of icons.json.
// Also the icon of the app itself on iOS, which takes no drawing, out of the mark.
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { browserSettings } from './browser.mjs';
import icons from './icons.json' with { type: 'json' };

const root = new URL('../', import.meta.url);
const packages = new URL('node_modules/', root);

for (const [file, source] of Object.entries(icons.files)) {
  const { from, rotate = 0 } = typeof source === 'string' ? { from: source } : source;
  const svg = await readFile(new URL(from, packages), 'utf8');
  await writeFile(new URL(`src/assets/icons/${file}`, root), plainSvg(svg, rotate));
}

const { CHROME_BIN: executablePath } = await browserSettings();
const browser = await chromium.launch({ executablePath });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
const mark = await readFile(new URL('src/assets/images/mark-on-brand.svg', root), 'utf8');
await page.setContent(`<style>
  body { margin: 0; display: grid; place-items: center; height: 100vh; background: #5b244d; }
  svg { width: 72%; height: 72% }
</style>${mark}`);
await page.screenshot({
  path: fileURLToPath(
    new URL('native/ios/App/App/Assets.xcassets/AppIcon.appiconset/AppIcon-512@2x.png', root),
  ),
});
await browser.close();

console.log(`${Object.keys(icons.files).length} files`);

/** Without title and fixed size, so that the place it stands in gives both. */
function plainSvg(svg, rotate) {
  const plain = svg.replace(/<title>.*?<\/title>/, '').replace(/ (width|height|role)="[^"]*"/g, '');
  if (!rotate) return `${plain.trim()}\n`;
  const [x, y, width, height] = /viewBox="([^"]+)"/.exec(plain)[1].split(' ').map(Number);
  const turn = `rotate(${rotate} ${x + width / 2} ${y + height / 2})`;
  return `${plain.trim().replace('<path', `<path transform="${turn}"`)}\n`;
}
