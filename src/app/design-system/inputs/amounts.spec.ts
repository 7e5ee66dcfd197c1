/*
 * Checks which number an amount or number field gives its control for a text in fourteen
 * languages, and what the field shows meanwhile. `open` renders `Page` and returns helpers that
 * change the text and send the events around the change, so the field's own listeners do the
 * reading. `write` enters the same text twice, key by key and then pasted whole, and returns both
 * outcomes, typed first. Each test calls `open` once, because the language is set in the test
 * module before anything renders.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { formatNumber } from '@core/helpers/format-number';
import { provideTestApp, render } from '@core/testing/test-app';
import { Input } from './input';

const LANGUAGES = ['fr', 'en', 'de', 'it', 'es', 'pt', 'zh', 'cs', 'nl', 'hu', 'pl', 'sv', 'tr', 'ro'];
/**
 * Tells an unreadable text from an empty field: the control holds null for both, but only the
 * unreadable one makes it invalid.
 */
const REFUSED = 'refused';

@Component({
  imports: [Input],
  template: `
    @if (isShown()) {
      <app-input [type]="type()" [step]="step()" [control]="control()" />
    }
  `,
})
class Page {
  readonly isShown = signal(true);
  readonly type = signal('amount');
  readonly step = signal('0.01');
  readonly control = signal(new FormControl<number | null>(null));
}

/** An amount field, edited with the events that a browser sends. */
async function open(language: string) {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  const { fixture, component: page, element } = await render(Page);
  const control = page.control();
  const input = element.querySelector('input') as HTMLInputElement;

  // Keeps the browser's order. `beforeinput` lets the field note where the selection begins, then
  // the text changes, then `input` makes it compare the old text with the new. Without the first
  // event the change would be taken for autofill.
  const replace = (text: string, inputType: string): void => {
    input.dispatchEvent(new InputEvent('beforeinput', { inputType }));
    const [start, end] = [input.selectionStart ?? 0, input.selectionEnd ?? 0];
    // Backspace takes the character before a bare caret, but only the selected text when there is
    // a selection. At place 0 it removes nothing.
    const isBackspace = inputType === 'deleteContentBackward' && start === end;
    // "end" leaves the caret behind the new text, which is where the field takes the added part to
    // stop.
    input.setRangeText(text, isBackspace ? Math.max(start - 1, 0) : start, end, 'end');
    input.dispatchEvent(new InputEvent('input', { inputType }));
  };
  const field = {
    fixture,
    page,
    control,
    input,
    /** "<" is Backspace. */
    type: (keys: string) => {
      for (const key of keys)
        if (key === '<') replace('', 'deleteContentBackward');
        else replace(key, 'insertText');
    },
    paste: (text: string) => replace(text, 'insertFromPaste'),
    /** Starts from an amount, with a selection in the text that shows it. */
    start: (value: number | null, from = 0, to = from) => {
      control.setValue(value);
      // Must follow `setValue`: writing a new text into an input moves its caret to the end.
      input.setSelectionRange(from, to);
    },
    value: () => (control.valid ? control.value : REFUSED),
    /** With "|" for the caret. */
    shown: () => {
      const caret = input.selectionEnd ?? 0;
      return `${input.value.slice(0, caret)}|${input.value.slice(caret)}`;
    },
    /** The outcomes of typing a text and of pasting it. */
    write: (text: string, value: number | null = null, from = 0, to = from) =>
      [field.type, field.paste].map((enter) => {
        // Both ways start from the same amount and selection, so the paste doesn't land in what
        // was just typed.
        field.start(value, from, to);
        enter(text);
        return field.value();
      }),
    isExplained: async () => {
      await fixture.whenStable();
      return !!element.querySelector('app-field-error');
    },
  };
  return field;
}

describe.each(LANGUAGES)('an amount in "%s", typed or pasted,', (language) => {
  it('is what it is in any country', async () => {
    const field = await open(language);
    // Each entry is a group mark and a decimal mark around "|": ",|." writes 1234.5 as "1,234.5",
    // and "|," writes it as "1234,5".
    const countries = ['|,', '|.', ',|.', '.|,', ' |,', ' |.', "'|."].map((marks) => marks.split('|'));
    for (const [group = '', decimal = ''] of countries)
      for (const amount of ['0.5', '12', '999.99', '1234.5', '1234567', '1234567.80']) {
        const [whole = '', decimals] = amount.split('.');
        // Puts the group mark wherever a multiple of three digits remains, except at the very
        // front. With "," and ".", "1234567.80" becomes "1,234,567.80", which must be read as
        // 1234567.8.
        const text = whole.replace(/\B(?=(\d{3})+$)/g, group) + (decimals ? decimal + decimals : '');
        expect(field.write(text), text).toEqual([Number(amount), Number(amount)]);
      }
  });

  it('is never refused as the field shows it, also in place of another', async () => {
    const field = await open(language);
    for (const amount of [0.5, 1.5, 12, 1234, 1234.56, 1234567.8]) {
      const text = formatNumber(amount, language, '1.0-2');
      // Places 0 to 5 cover the whole of "1,234"; where the text is shorter, the browser cuts the
      // selection to its length.
      expect(field.write(text, 1234, 0, 5), text).toEqual([amount, amount]);
    }
    // Either mark is a decimal mark here, whatever the language, and the group mark of the
    // replaced 1234 must not change that.
    for (const text of ['1,5', '1.5']) expect(field.write(text, 1234, 0, 5), text).toEqual([1.5, 1.5]);
  });

  it('is refused when it would be another number without one of its keys', async () => {
    const field = await open(language);
    // Dropping the odd key would give a wrong amount without a word: "12€50" would become 1250,
    // "-50" would become 50 and "1e3" would become 13.
    for (const text of [
      '12€50',
      '-50',
      '1O00',
      '12k',
      '1e3',
      '12²',
      '12 50',
      '50 ou 60',
      '1,2,3',
      '1234,567',
    ])
      expect(field.write(text), text).toEqual([REFUSED, REFUSED]);
  });
});

describe('an amount field', () => {
  // One language for each pair of marks.
  it.each(['fr', 'en', 'de', 'cs'])(
    'in "%s" reads any short text alike, typed or pasted at any place',
    async (language) => {
      const field = await open(language);
      const keys = ['', '0', '5', '500', ',', '.', ' ', '€'];
      // Every sequence of three keys. As "" is one of them, shorter texts are included, and the
      // set drops repeats such as "500" from "5", "0", "0".
      const texts = new Set(keys.flatMap((a) => keys.flatMap((b) => keys.map((c) => a + b + c))));
      // A value, then the selection's start and end; without an end it is a bare caret. In
      // "1,234.5", places 1 to 3 select ",2", and place 6 lies between the decimal mark and the 5.
      const places = [
        [null, 0],
        [1234, 1],
        [1234, 2],
        [1234, 5],
        [1234.5, 1, 3],
        [1234.5, 6],
      ] as const;
      // Typing nothing sends no event, while pasting nothing would still delete the selection, so
      // the two can't be compared.
      texts.delete('');
      // Collects the texts whose two outcomes differ, so that a failure lists them all instead of
      // stopping at the first.
      const differing = places.flatMap(([value, from, to]) =>
        [...texts].filter((text) => new Set(field.write(text, value, from, to)).size > 1),
      );
      expect(differing).toEqual([]);
    },
    // Thousands of texts, key by key: seconds alone, half a minute on a busy machine.
    120_000,
  );

  // The language settles a mark before three digits: "12.500 €" is 12500 in German, but refused in
  // French, where it could also be 12.5.
  it.each<[language: string, text: string, value: number | typeof REFUSED]>([
    ['fr', '12.500 €', REFUSED],
    ['fr', '12,500', REFUSED],
    ['de', '12.500 €', 12500],
    ['en', '12,500', 12500],
    ['en', '1.234', REFUSED],
    ['en', '1,23,456', REFUSED],
    ['en', 'EUR 1\u202f234,5', 1234.5],
    ['fr', '+ 250,00 €', 250],
    ['zh', '１２。５', 12.5],
    ['fr', '123456789012345', 123456789012345],
    ['fr', '1234567890123456', REFUSED],
  ])('in "%s" reads %s as %s', async (language, text, value) => {
    expect((await open(language)).write(text)).toEqual([value, value]);
  });

  // "|" in the fourth text column is the caret. In German, Backspace behind the 1 of "1.000" must
  // leave the three zeros, so that a 2 makes 2.000. In English, Backspace behind the comma of
  // "1,234" only moves the caret before it.
  it.each<
    [language: string, before: number | null, caret: number, keys: string, shown: string, value: unknown]
  >([
    ['fr', null, 0, '1234.5', '1 234,5|', 1234.5],
    ['en', null, 0, ',', '0.|', 0],
    ['fr', null, 0, '12<<', '|', null],
    ['fr', null, 0, '12€50', '12€50|', REFUSED],
    ['fr', null, 0, '12€50<<<,50', '12,50|', 12.5],
    ['de', null, 0, '12.5 €<<', '12,5|', 12.5],
    ['en', 1234, 5, '5', '12,345|', 12345],
    ['en', 1234, 5, '<', '123|', 123],
    ['en', 1234, 1, '9', '19,|234', 19234],
    ['en', 1234, 2, '<', '1|,234', 1234],
    ['de', 1000, 1, '<2', '2.|000', 2000],
    ['de', 1234, 3, '.', '12,|34', 12.34],
    ['fr', 12.5, 2, '0', '120|,5', 120.5],
    ['fr', 1250, 3, 'x', '12x|50', REFUSED],
    ['fr', 1250, 3, 'x<', '1 2|50', 1250],
  ])('in "%s" with %s, from place %i, after %s shows %s', async (language, before, caret, keys, ...after) => {
    const field = await open(language);
    field.start(before, caret);
    field.type(keys);
    expect([field.shown(), field.value()]).toEqual(after);
  });

  // Unlike an amount field, a number field may read the two ways differently: in French with the
  // step 0.01, "12.345" is 12.345 when typed and refused when pasted.
  it.each<[language: string, step: string, text: string, typed: unknown, pasted: unknown]>([
    ['fr', '0.01', '12.345', 12.345, REFUSED],
    ['fr', '0.01', '12,345', 12.345, 12.345],
    ['fr', '0.01', '1 234.5', 1234.5, 1234.5],
    ['fr', '1', '12.345', REFUSED, REFUSED],
    ['en', '0.01', '12.345', 12.345, 12.345],
    ['en', '0.01', '12,345', REFUSED, REFUSED],
    ['en', '0.01', '12,3450', 12.345, 12.345],
    ['en', '0.01', '12,345.5', 12345.5, 12345.5],
    ['en', '1', '12,345', 12345, 12345],
    ['de', '0.01', '12.345', REFUSED, REFUSED],
  ])(
    'in "%s" with the step %s reads a number %s, typed as %s and pasted as %s',
    async (language, step, text, ...values) => {
      const field = await open(language);
      field.page.type.set('number');
      field.page.step.set(step);
      // The new type and step give the field another mask, which has to arrive before the first
      // key.
      await field.fixture.whenStable();
      expect(field.write(text)).toEqual(values);
    },
  );

  it('tidies an amount when it is left', async () => {
    const field = await open('fr');
    field.type('001250,50');
    field.input.dispatchEvent(new Event('blur'));
    expect(field.input.value).toBe('1 250,5');
  });

  it('explains a refusal at once, and waits while the text may still become an amount', async () => {
    const field = await open('fr');
    field.type('1 2');
    expect([field.value(), await field.isExplained()]).toEqual([REFUSED, false]);
    field.input.dispatchEvent(new Event('blur'));
    expect(await field.isExplained()).toBe(true);
    // The message stays while the text has no value, even if it could still get one, and goes once
    // it reads 1250.
    field.type('50');
    expect([field.value(), await field.isExplained()]).toEqual([1250, false]);
    field.type('k');
    expect(await field.isExplained()).toBe(true);
  });

  it('forgets no key when the page echoes the value', async () => {
    const field = await open('fr');
    // `emitEvent: false` keeps the echo from setting off `valueChanges` again without end.
    field.control.valueChanges.subscribe((value) => field.control.setValue(value, { emitEvent: false }));
    // The field ignores an echo only while it has the focus. Otherwise the null reported at "€"
    // would come back and empty the text.
    field.input.focus();
    field.type('12€50');
    expect([field.input.value, field.value()]).toEqual(['12€50', REFUSED]);
  });

  it.each<[string, (page: Page) => void]>([
    ['is removed', (page) => page.isShown.set(false)],
    ['gets another control', (page) => page.control.set(new FormControl<number | null>(null))],
  ])('takes its error along when it %s', async (_, change) => {
    const field = await open('fr');
    field.type('12a');
    change(field.page);
    await field.fixture.whenStable();
    // `field.control` is still the first control, even after the page got another. Its error goes
    // in a microtask after the field lets go of it, hence the wait before.
    expect([field.value(), field.page.control().valid]).toEqual([null, true]);
  });
});
