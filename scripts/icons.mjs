// Writes what the app draws its icons from, out of the icon packages and the names in icons.json:
// one SVG file for each registered icon, and a font with nothing but the icons used by name.
// Also the icon of the app itself on iOS, which takes no drawing, out of the mark.
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { Blob, Buffer as Text, Face, Font, shape } from 'harfbuzzjs';
import { convert } from 'fontverter';
import subsetFont from 'subset-font';
import { browserSettings } from './browser.mjs';
import icons from './icons.json' with { type: 'json' };

const root = new URL('../', import.meta.url);
const packages = new URL('node_modules/', root);

for (const [file, source] of Object.entries(icons.files)) {
  const { from, rotate = 0 } = typeof source === 'string' ? { from: source } : source;
  const svg = await readFile(new URL(from, packages), 'utf8');
  await writeFile(new URL(`src/assets/icons/${file}`, root), plainSvg(svg, rotate));
}

const original = await readFile(
  new URL('@material-symbols/font-400/material-symbols-rounded.woff2', packages),
);
const font = await subsetFont(original, await charactersOf(original, icons.font), {
  targetFormat: 'woff2',
  noLayoutClosure: true,
});
await writeFile(new URL('src/styles/material-symbols-rounded.woff2', root), font);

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

console.log(
  `${Object.keys(icons.files).length} files, ${icons.font.length} icons in a font of ${font.length} bytes`,
);

/** Without title and fixed size, so that the place it stands in gives both. */
function plainSvg(svg, rotate) {
  const plain = svg.replace(/<title>.*?<\/title>/, '').replace(/ (width|height|role)="[^"]*"/g, '');
  if (!rotate) return `${plain.trim()}\n`;
  const [x, y, width, height] = /viewBox="([^"]+)"/.exec(plain)[1].split(' ').map(Number);
  const turn = `rotate(${rotate} ${x + width / 2} ${y + height / 2})`;
  return `${plain.trim().replace('<path', `<path transform="${turn}"`)}\n`;
}

/** The letters that spell the names, and the private character behind each icon: a subset keeps only those. */
async function charactersOf(woff2, names) {
  const face = new Face(new Blob(await convert(woff2, 'truetype')));
  const drawing = new Font(face);
  const characters = new Map(
    Array.from(face.collectUnicodes(), (code) => [drawing.nominalGlyph(code), code]),
  );
  return names
    .map((name) => {
      const text = new Text();
      text.addText(name);
      text.guessSegmentProperties();
      shape(drawing, text);
      const glyphs = text.getGlyphInfos();
      const character = characters.get(glyphs[0].codepoint);
      if (glyphs.length !== 1 || !character) throw new Error(`The icon font has no "${name}"`);
      return name + String.fromCodePoint(character);
    })
    .join('');
}
