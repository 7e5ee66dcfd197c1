/*
 * Tests how days off are answered for and turned into savings, through the same routes that the
 * app calls. Small builders make the request bodies: `into` gives one product line, `pee` and
 * `per` fix its plan, and `reply` wraps the lines with a number of days. `post` sends the result
 * for interrogation 42 and hands back the status alone. Each test signs in a new visitor on a
 * fixed date, so amounts and open interrogations are predictable.
 */
import type { ItemsList } from '@core/models/common';
import type { EmployerContributionSimulation } from '@core/models/payment';
import type { Savings } from '@core/models/saving';
import type { DaysInterrogation, DaysReplies } from '@core/models/time-savings';
import { Visitor } from '../testing';
import { FUNDS } from '../world/savings/funds';

const REPLIES = 'investment.transferableDaysInvestmentInterrogationReplies';
const CURRENT = `${REPLIES}/CURRENT`;
const values = { interrogationId: '42' };

const into = (plan: string, share: object, option = `${plan}.${FUNDS.balance.id}`) => ({
  id: plan,
  investmentOptions: [{ id: option, ...share }],
});
const pee = (share: object) => into('1204-11', share);
const per = (share: object) => into('1204-21', share);
const euros = (value: number) => ({ amount: { value, currencyCode: 'EUR' } });
/**
 * The total and the single type of day get the same number, so they agree unless a test overrides
 * one of them, as the row with a total of 3 against 2 days does.
 */
const reply = (days: number, ...products: object[]) => ({
  totalDaysToInvest: days,
  daysTypes: [{ id: '1', quantity: days }],
  products,
});
const signIn = (name: string) => new Visitor({ today: '2026-03-10' }).signIn(name);
const post = async (visitor: Visitor, body: object) =>
  (await visitor.call('POST', REPLIES, { values, body })).status;

describe('a reply about days off', () => {
  // A day is worth 110.35 euros here, so 2.5 days are 275.875, rounded to 275.88, and 275.87 is
  // refused for one missing cent. In the last row on the limit, 51 percent of 10 days is 5.1 days,
  // which is already too many for the PEE.
  it.each<[string, object, string]>([
    ['more days than there are', reply(12.5, per({ rate: 100 })), 'not available'],
    [
      'a wrong total of days',
      { ...reply(2, per({ rate: 100 })), totalDaysToInvest: 3 },
      'days do not add up',
    ],
    ['two units', reply(2, pee({ rate: 50 }), per({ daysToInvest: 1 })), 'one unit throughout'],
    ['broken percentages', reply(2, pee({ rate: 50.5 }), per({ rate: 49.5 })), 'no share'],
    ['99 percent', reply(2, per({ rate: 99 })), 'shares do not add up'],
    ['a cent too few', reply(2.5, per(euros(275.87))), 'shares do not add up'],
    ['days above the limit', reply(5.5, pee({ daysToInvest: 5.5 })), 'family PEE'],
    ['euros above the limit', reply(6, pee(euros(662.1))), 'family PEE'],
    ['a whole point above the limit', reply(10, pee({ rate: 51 }), per({ rate: 49 })), 'family PEE'],
    ['an unknown option', reply(2, into('1204-11', { rate: 100 }, 'x')), 'takes no days'],
    ['a scheme not chosen', reply(2, into('1204-23', { rate: 100 }, '1204-23-1')), 'not subscribed'],
  ])('is refused with %s', async (_, body, reason) => {
    const camille = await signIn('camille');
    expect(await post(camille, body)).toBe(400);
    // Several rules end in the same 400, so the latest complaint is checked too, to show that the
    // intended rule refused the body.
    expect(camille.complaints.at(-1)).toContain(reason);
  });

  it('is in percent only where the days are not known, with less than a point of tolerance', async () => {
    const lucie = await signIn('lucie');
    const insured = (share: object) => into('2210-22', share, `2210-22.${FUNDS.insurer.id}`);
    // The first reply uses days and is refused, the second spreads percentages over two plans and
    // is taken. The rates still have to add up: 33 and 67 make 100.
    expect(await post(lucie, reply(2, insured({ daysToInvest: 2 })))).toBe(400);
    expect(await post(lucie, reply(15, into('2210-12', { rate: 33 }), insured({ rate: 67 })))).toBe(201);
  });

  it('does not lower the estimate for its replacement, and a share of 0 is estimated at 0', async () => {
    const camille = await signIn('camille');
    const estimate = (value: number) =>
      camille.answer<EmployerContributionSimulation>(
        'POST',
        'investment.investmentEmployerContributionSimulations',
        { body: { origin: 'GATEWAY_TIME_INVESTMENT', products: [per({ amount: { value } })] } },
      );
    // The same estimate is asked for before and after a reply is stored. An open reply can be
    // replaced, so it must not use up any of the contribution that its replacement would get.
    const before = await estimate(5000);
    expect(await post(camille, reply(2.5, per(euros(275.88))))).toBe(201);
    expect(await estimate(5000)).toEqual(before);
    expect(await estimate(0)).toMatchObject({
      status: 'PRODUCT_CONTRIBUTION',
      simulationProductFamilies: [{ amount: { value: 0 } }],
    });
  });

  it('becomes savings when the day closes, and then stays as it is', async () => {
    const camille = await signIn('camille');
    const total = async () =>
      (await camille.get<Savings>('saving.assets')).additionalInformation.amount?.value;
    // This closes the day directly in the world, not through a route, and relies on the first
    // person there being the visitor who signed in.
    const closeDay = () => camille.world.people[0]?.accounts[0].portfolio.closeDay();
    const before = (await total()) ?? 0;

    await post(camille, reply(3, per({ rate: 100 })));
    expect((await camille.call('DELETE', CURRENT, { values })).status).toBe(204);
    closeDay();
    // A reply that was taken back before the day closed must leave no savings behind.
    expect(await total()).toBe(before);

    await post(camille, reply(2, per({ rate: 100 })));
    closeDay();
    // Two days are worth 220.70 euros, and half as much again is expected on top: 331.05 more than
    // before.
    expect(await total()).toBeCloseTo(before + 220.7 * 1.5, 1);
    const { items } = await camille.get<ItemsList<DaysInterrogation>>(
      'investment.transferableDaysInvestmentInterrogations',
    );
    expect(items.at(-1)).toMatchObject({ webInterrogationOpened: false, lastReply: { status: 'CREATED' } });
    expect(await post(camille, reply(1, per({ rate: 100 })))).toBe(400);
    expect((await camille.call('DELETE', CURRENT, { values })).status).toBe(400);

    const daysOf = async (interrogationId: string) =>
      (await camille.get<DaysReplies>(CURRENT, { values: { interrogationId } })).items[0]?.totalDaysToInvest;
    // Interrogation 42 keeps the 2 days that were just invested. This test sends nothing for 37,
    // so its 4 days come from the world as it was set up.
    expect([await daysOf('42'), await daysOf('37')]).toEqual([2, 4]);
  });
});
