import { NullableNumberMask } from './nullable-number-mask';

const LANGUAGES = ['fr', 'en', 'de', 'it', 'es', 'pt', 'zh', 'cs', 'nl', 'hu', 'pl', 'sv', 'tr', 'ro'];

/** A field in which somebody types at the end, pastes over everything, or presses Backspace ("<"). */
function write(language: string, ...inputs: string[]) {
  const mask = new NullableNumberMask(language);
  let shown = '';
  let refusals = 0;
  const apply = (text: string, isBackspace = false) => {
    const edit = mask.edit(shown, text, text.length, isBackspace);
    if (edit) shown = edit.text;
    else refusals++;
  };
  for (const input of inputs) {
    if (input.startsWith('paste ')) apply(input.slice(6));
    else for (const key of input) apply(key === '<' ? shown.slice(0, -1) : shown + key, key === '<');
  }
  return { shown: shown.replaceAll('\u00a0', ' '), value: mask.typedValue(shown), refusals };
}

describe('an amount', () => {
  it.each(LANGUAGES)('typed with either decimal mark is the same in "%s"', (language) => {
    for (const typed of ['1234,5', '1234.5'])
      expect(write(language, typed), typed).toMatchObject({ value: 1234.5, refusals: 0 });
  });

  it.each(LANGUAGES)('written as in any country is that amount in "%s", or refused', (language) => {
    const countries = ['|,', '|.', ',|.', '.|,', ' |,', ' |.', "'|."].map((marks) => marks.split('|'));
    for (const [group = '', decimal = ''] of countries)
      for (const amount of ['0.5', '12', '999.99', '1234', '1234.5', '1234567.80']) {
        const [whole = '', decimals] = amount.split('.');
        const text = whole.replace(/\B(?=(\d{3})+$)/g, group) + (decimals ? decimal + decimals : '');
        for (const input of [text, `paste ${text}`]) {
          const { value, refusals } = write(language, input);
          // "1,234" is one and a bit in French, and a thousand in English
          const isRefused = amount === '1234' && refusals > 0;
          expect(isRefused ? Number(amount) : value, input).toBe(Number(amount));
        }
      }
  });

  it.each(LANGUAGES)('written as the field shows it is never refused in "%s"', (language) => {
    for (const amount of [0.5, 12, 1234, 1234.56, 1234567.8]) {
      const text = new NullableNumberMask(language).format(amount);
      for (const input of [text, `paste ${text}`])
        expect(write(language, input), input).toMatchObject({ value: amount, refusals: 0 });
    }
  });

  it.each<[language: string, input: string, shown: string, value: number | null]>([
    ['fr', '1234,5', '1 234,5', 1234.5],
    ['fr', '12,345', '12,34', 12.34],
    ['en', '0,125', '0.12', 0.12],
    ['fr', '1,234.50', '1 234,50', 1234.5],
    ['fr', '1.234,50', '1 234,50', 1234.5],
    ['fr', '1.234', '1,23', 1.23],
    ['en', '1.234,5', '1,234.5', 1234.5],
    ['en', "1'234", '1,234', 1234],
    ['fr', '12,34<5', '12,35', 12.35],
    ['en', '1234,567', '1,234.56', 1234.56],
    ['en', ',5', '0.5', 0.5],
    ['fr', '007', '7', 7],
    ['fr', '12<<', '', null],
    ['fr', '-12a', '12', 12],
    ['zh', '12。5', '12.5', 12.5],
    ['fr', '1234567890123456', '123 456 789 012 345', 123456789012345],
  ])('in "%s" typed as %s shows %s', (language, input, shown, value) => {
    expect(write(language, input)).toMatchObject({ shown, value });
  });

  it.each<[language: string, pasted: string, value: number | null]>([
    ['fr', '1,234.50', 1234.5],
    ['en', '1.234,50 €', 1234.5],
    ['de', "1'234.50", 1234.5],
    ['en', 'EUR 1\u202f234,5', 1234.5],
    ['fr', '+ 250,00 €', 250],
    ['fr', '1.234.567', 1234567],
    ['zh', '１２３', 123],
    ['de', '1.234', 1234],
    ['en', '1.234', null],
    ['fr', '1,234', null],
    ['fr', '1.234', null],
    ['en', '12.345678', null],
    ['en', '1,23,456', null],
    ['fr', '-50', null],
    ['fr', '12 k€', null],
    ['fr', '50 ou 60', null],
    ['fr', '123456789012345678901', null],
  ])('in "%s" pasted as %s is %s', (language, pasted, value) => {
    expect(write(language, `paste ${pasted}`)).toMatchObject({ value, refusals: value === null ? 1 : 0 });
  });

  it('stays as it was when what is pasted is no amount', () => {
    expect(write('fr', '1250', 'paste demain')).toEqual({ shown: '1 250', value: 1250, refusals: 1 });
  });

  it('keeps the caret where the person types', () => {
    const mask = new NullableNumberMask('en');
    expect(mask.edit('1,234', '19,234', 2)).toEqual({ text: '19,234', caret: 3 });
    expect(mask.edit('1,234', '1234', 1, true)).toEqual({ text: '1,234', caret: 1 });
    expect(mask.edit('1,234', ',234', 0, true)).toEqual({ text: '234', caret: 0 });
  });
});
