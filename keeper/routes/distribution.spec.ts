/*
 * Tests how outside accounts are linked and removed. Provider codes are issued directly with
 * issueCode instead of going through the pages of the provider, and the end of the day is
 * triggered by a control action.
 */
import type { ItemsList } from '@core/models/common';
import type { AdditionalProduct, AggregatedAccount, AggregatorEntry } from '@core/models/distribution';
import { ACTIONS } from '../control/actions';
import { issueCode } from '../strangers/provider-codes';
import { Visitor } from '../testing';

it('takes a code of the provider once and unaltered, and links only the chosen manager', async () => {
  const noe = await new Visitor().signIn('noe');
  const post = async (token: string) =>
    (
      await noe.call('POST', 'distribution.aggregatorsTokens', {
        values: { aggregatorId: 'budgetInsight' },
        body: { token },
      })
    ).ok;
  const accounts = async () =>
    (await noe.get<ItemsList<AggregatedAccount>>('distribution.aggregatedAccounts')).items.map(
      ({ id }) => id,
    );

  const code = issueCode({ manager: '71' });
  // The calls run in order. The encoded form is refused without using up the code, the exact code
  // then succeeds, and its repetition fails.
  expect([await post(encodeURIComponent(code)), await post(code), await post(code)]).toEqual([
    false,
    true,
    false,
  ]);
  // A new link shows no accounts until the day is closed.
  expect(await accounts()).toEqual([]);
  ACTIONS['close-day'].apply(noe.world);
  expect(await accounts()).toEqual(['NATESTA-Imprimerie Delorme-BI_WEALTH']);
});

it('ends an enrolment with its last account', async () => {
  const lucie = await new Visitor().signIn('lucie');
  const read = async () => {
    const { items: sources } = await lucie.get<ItemsList<AggregatorEntry>>('distribution.aggregators');
    const { items: products } = await lucie.get<ItemsList<AdditionalProduct>>(
      'distribution.additionalProducts',
    );
    // Index 1 is the second source and the second product, which this test expects to change
    // together.
    return [sources[1]?.enrolled, products[1]?.status];
  };
  expect(await read()).toEqual([true, 'initiated']);
  const [account] = (await lucie.get<ItemsList<AggregatedAccount>>('distribution.aggregatedAccounts')).items;
  // Account ids can contain spaces, as the one above does, so the id is encoded before it goes
  // into the path.
  await lucie.call('DELETE', 'distribution.aggregatedAccount', {
    values: { accountId: encodeURIComponent(account?.id ?? '') },
  });
  expect(await read()).toEqual([false, 'notStarted']);
});
