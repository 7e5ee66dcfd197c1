/*
 * Checks the savings routes from the outside: statements of past days, the history of movements
 * and values, and the choice of a directed scheme. Visitors are signed in on a fixed day wherever
 * dates decide the result. Statements are read both as JSON and as PDF, since the two answer
 * differently when nothing was held.
 */
import type { ItemsList } from '@core/models/common';
import type { ArchivedSavings, MovementsOfDay, SavingsEvolutionPoint } from '@core/models/saving';
import { Visitor } from '../testing';

describe('statements', () => {
  it('arrive as a PDF in two steps, for their owner alone', async () => {
    const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const step = await camille.call('GET', 'saving.archivesSavings', {
      values: { date: '2025-12-31' },
      headers: { accept: 'application/pdf' },
    });
    // The first step brings no file, only the address to fetch it from. The second step opens that
    // address with its own headers.
    const address = step.headers.get('Location') ?? '';
    // The extra headers are spread last, so a case can blank the authorization that is otherwise
    // sent.
    const read = (headers: Record<string, string>) =>
      camille.open(address, {
        headers: { 'Accept-Language': 'fr', Authorization: `Bearer ${camille.token}`, ...headers },
      });

    const file = await read({ 'X-REQUEST-TYPE': 'API_DOWNLOAD' });

    // The name is given twice: in plain ASCII with é written as e, and in UTF-8 with percent
    // escapes, where é becomes %C3%A9 and a space %20. Clients that know `filename*` prefer the
    // second.
    expect(file.headers.get('Content-Disposition')).toBe(
      `attachment; filename="Releve au 2025-12-31.pdf"; filename*=UTF-8''Relev%C3%A9%20au%202025-12-31.pdf`,
    );
    // Checks the frame of the PDF: its version at the start, and the offset of the cross-reference
    // table before the end mark. `[^]*` also matches line breaks, which a dot would not.
    expect(await file.text()).toMatch(/^%PDF-1\.4[^]*startxref\n\d+\n%%EOF\n$/);
    // Both headers are needed: a valid token without the request type gives 400, and the request
    // type without a token gives 401.
    expect((await read({})).status).toBe(400);
    expect((await read({ 'X-REQUEST-TYPE': 'API_DOWNLOAD', Authorization: '' })).status).toBe(401);
  });

  it.each([
    ['2023-12-30', undefined],
    ['2024-06-03', 1530],
    ['2025-06-02', 2350.5],
  ])('hold on %s the exercises of the blocked account that had ended', async (date, value) => {
    const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const { items } = await camille.get<ArchivedSavings>('saving.archivesSavings', { values: { date } });
    // In the first row `value` is undefined, so the account must have no options at all on that
    // day. The other rows expect a single option whose amount grows from 1530 to 2350.5 as more
    // exercises have ended.
    expect(items.find(({ code }) => code === 'RSP')?.investmentOptions).toEqual(
      value && [expect.objectContaining({ type: 'BCA', fundId: 0, amount: { value, currencyCode: 'EUR' } })],
    );
  });

  it('have no plans and no PDF for a day on which nothing was held', async () => {
    const noe = await new Visitor({ today: '2026-03-10' }).signIn('noe');
    const values = { date: '2025-12-31' };
    expect(await noe.get('saving.archivesSavings', { values })).toMatchObject({ items: [] });
    const headers = { accept: 'application/pdf' };
    expect((await noe.call('GET', 'saving.archivesSavings', { values, headers })).status).toBe(404);
  });

  it('do not exist for days before the archives or after today', async () => {
    const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    // Five years before 2026-03-10 is 2021-03-10, so these are the nearest days outside the range,
    // one at each end.
    for (const date of ['2021-03-09', '2026-03-11']) {
      const answer = await camille.call('GET', 'saving.archivesSavings', { values: { date } });
      expect(await answer.json()).toEqual({ errors: [{ code: 'INVALID_DATE' }] });
    }
  });
});

describe('the history', () => {
  // Exactly 61 months before 2026-03-10, a span that the route accepts.
  const query = { fromDate: '2021-02-10' };

  it('has movements of every kind for Camille', async () => {
    const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const { items } = await camille.get<ItemsList<MovementsOfDay>>('saving.movements', { query });
    // Each movement is reduced to one string of four fields, so the test asks only that every
    // combination occurs, whatever its day, its amount or its place in the list.
    const kinds = items
      .flatMap(({ accountMovements = [] }) => accountMovements)
      .map(({ natureCode, originFamily, type, regularized }) =>
        [natureCode, originFamily, type, regularized].join(),
      );
    expect(kinds).toEqual(
      expect.arrayContaining([
        'FRS,VVO,FUND,false',
        'VER,VVO,FUND,true',
        'VER,RSB,BCA,false',
        'RGT,REV,BCA,false',
        'RGT,REV,FUND,false',
        'OTHER,REV,FUND,false',
      ]),
    );
  });

  it.each(['2026-03-10', '2027-01-01'])(
    'begins for Georges on the day that his savings joined, seen on %s',
    async (today) => {
      const georges = await new Visitor({ today }).signIn('georges');
      const { items } = await georges.get<ItemsList<SavingsEvolutionPoint>>('saving.savingEvolution', {
        query: { fromDate: '2025-03-10' },
      });
      // The query starts almost ten months earlier, so this also shows that no empty points are
      // given for the time before he had savings.
      expect(items[0]?.valueDate).toBe('2026-01-02');
    },
  );
});

it('a change of directed scheme counts at once', async () => {
  const camille = await new Visitor().signIn('camille');
  const subscribed = async () =>
    (await camille.get<{ items: { id: string; subscribed: boolean }[] }>('saving.directedSchemes')).items
      .filter((scheme) => scheme.subscribed)
      .map(({ id }) => id);
  expect(await subscribed()).toEqual(['1204-11-1', '1204-12-1', '1204-22-1']);
  await camille.answer('PATCH', 'saving.directedScheme', {
    values: { directedSchemeId: '1204-11-2' },
    body: { subscribed: true },
  });
  // The new scheme takes the place of 1204-11-1, which belongs to the same plan, while the choices
  // in the other two plans stay.
  expect(await subscribed()).toEqual(['1204-11-2', '1204-12-1', '1204-22-1']);
});
