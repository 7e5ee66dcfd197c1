import type { ItemsList } from '@core/models/common';
import type { AggregatedAccount } from '@core/models/distribution';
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
  expect([await post(encodeURIComponent(code)), await post(code), await post(code)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(await accounts()).toEqual([]);
  ACTIONS['close-day'].apply(noe.world);
  expect(await accounts()).toEqual(['NATESTA-Imprimerie Delorme-BI_WEALTH']);
});
