/*
 * Checks which company payments and which recurring periodicities a plan can still take, given the
 * payments it already holds.
 */
import type { PaymentFrequency, PlannedPaymentType } from '@core/models/retirement-values';
import { euro } from '../testing/samples';
import { createPlannedPayment, freeCompanyTypes, freePeriodicities } from './planned-payment';

/**
 * Every sample has id 0, which does no harm: the functions under test compare types and
 * periodicities, not ids.
 */
const planned = (type: PlannedPaymentType, periodicity: PaymentFrequency = 'YEARLY') =>
  createPlannedPayment({ type, periodicity, amount: euro() }, 0);

describe('what can still be planned', () => {
  it('proposes each company payment once, in order, also when it was left without an amount', () => {
    // A recurring voluntary payment is no company payment, so it takes none of the five away.
    const types = freeCompanyTypes([planned('RECURRING_VOLUNTARY_PAYMENT')]);
    expect(types).toEqual([
      'MANDATORY_PROFIT_SHARING',
      'COMPLEMENTARY_PROFIT_SHARING',
      'TIME_SAVING_ACCOUNT',
      'ADDITIONAL_INVESTMENT',
      'COMPULSORY_CONTRIBUTIONS',
    ]);
    const all = types.map((type) => planned(type));
    expect(freeCompanyTypes(all)).toEqual([]);
    // Without the first payment, its type alone is free again.
    expect(freeCompanyTypes(all.slice(1))).toEqual(['MANDATORY_PROFIT_SHARING']);
  });

  const monthly = planned('RECURRING_VOLUNTARY_PAYMENT', 'MONTHLY');
  const yearly = planned('RECURRING_VOLUNTARY_PAYMENT');

  // In the first case both payments are yearly, yet `YEARLY` stays free, because neither is a
  // recurring voluntary payment.
  it.each([
    [
      [planned('TIME_SAVING_ACCOUNT'), planned('ONE_TIME_VOLUNTARY_PAYMENT')],
      ['MONTHLY', 'YEARLY'],
    ],
    [[monthly], ['YEARLY']],
    [[yearly], ['MONTHLY']],
    [[monthly, yearly], []],
  ])('leaves the periodicities that no recurring payment has (%#)', (payments, free) => {
    expect(freePeriodicities(payments)).toEqual(free);
  });
});
