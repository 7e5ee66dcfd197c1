/** The texts of the matching elements, with single blanks. */
export const textsOf = (element: Element, selector: string): string[] =>
  Array.from(element.querySelectorAll(selector), ({ textContent }) =>
    textContent.replace(/\s+/g, ' ').trim(),
  );

export function press(element: Element, selector: string, index = 0): void {
  const target = element.querySelectorAll<HTMLElement>(selector)[index];
  if (!target) throw new Error(`Nothing matches ${selector}`);
  target.click();
}
