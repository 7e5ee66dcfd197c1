import { basename, dirname } from 'node:path';
import { expect, test, type Page } from '@playwright/test';
import { SCROLLERS, type Blemishes } from './blemishes';

const SCREENS = [
  { width: 390, height: 844 },
  { width: 768, height: 1024 },
  { width: 1440, height: 900 },
];
const TALLEST = 12_000;

/** Two frames: whatever observes its own size has redrawn. */
async function resize(page: Page, size: { width: number; height: number } | null): Promise<void> {
  if (size) await page.setViewportSize(size);
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
}

/** Pages scroll inside the app's frame, so a full-page screenshot would miss most of them. */
async function growToContent(page: Page, { width, height }: { width: number; height: number }) {
  const measureHidden = (): Promise<number> =>
    page.evaluate((scrollers) => {
      const hidden = Array.from(document.querySelectorAll(scrollers))
        .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
        .map(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
      return Math.max(0, ...hidden);
    }, SCROLLERS);

  // A dialog takes only a share of the window, so it needs several rounds. A list of fixed height never grows.
  for (let before = Infinity, hidden = await measureHidden(); hidden > 1 && hidden < before;) {
    height = Math.min(height + hidden, TALLEST);
    await resize(page, { width, height });
    [before, hidden] = [hidden, await measureHidden()];
  }
}

/** Writes pictures/<feature>/<name>-<width>.png; the feature is the folder of the running file. */
export async function takePictures(page: Page, blemishes: Blemishes, name: string): Promise<void> {
  const { file, timeout } = test.info();
  test.setTimeout(timeout + 15_000);
  const usual = page.viewportSize();
  for (const screen of SCREENS) {
    await resize(page, screen);
    await blemishes.inspect();
    await growToContent(page, screen);
    const path = `pictures/${basename(dirname(file))}/${name}-${screen.width}.png`;
    await page.screenshot({ path, fullPage: true, animations: 'disabled' });
  }
  await resize(page, usual);
}

/** On the narrowest phone with texts twice as large, nothing scrolls sideways and no card cuts its content off. */
export async function expectLargeTextToFit(page: Page): Promise<void> {
  const usual = page.viewportSize();
  const style = await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await resize(page, { width: 360, height: 800 });
  const findTooWide = (): Promise<string[]> =>
    page.evaluate(
      (boxes) =>
        Array.from(document.querySelectorAll(boxes))
          .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
          .filter((box) => box.checkVisibility({ visibilityProperty: true }))
          .filter((box) => !getComputedStyle(box).scrollSnapType.startsWith('x'))
          .map(
            (box) =>
              `<${box.localName}> by ${box.scrollWidth - box.clientWidth} px: ${box.textContent.trim().slice(0, 60)}`,
          ),
      `${SCROLLERS}, .tq5-component-card`,
    );
  await expect.poll(findTooWide, 'too wide with 200 % text').toEqual([]);
  await style.evaluate((element: Element) => element.remove());
  await resize(page, usual);
}
