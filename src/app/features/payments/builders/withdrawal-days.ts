/*
 * Groups products by withdrawal day and words one sentence per group, for saved and new payments
 * alike.
 */
import { ObjectUtils } from '@core/helpers/object-utils';
import type { Texts } from '@design-system/formatters/texts';

const TEXTS = 'component.investment.detail-investments';

/** One sentence for each day of the month on which money is withdrawn. */
export function describeWithdrawalDays(
  products: readonly { title?: string; withdrawalRecurringDay?: number }[],
  texts: Texts,
): string[] {
  // Products without a day are dropped.
  const byDay = ObjectUtils.groupBy(
    products.filter(({ withdrawalRecurringDay }) => withdrawalRecurringDay),
    ({ withdrawalRecurringDay }) => withdrawalRecurringDay,
  );
  // A single day needs no product names. With two products on the 5th and one on the 20th, two
  // sentences result, each listing its titles.
  return Array.from(byDay, ([day, group]) =>
    byDay.size === 1
      ? texts.get(`${TEXTS}.withdrawal-day`, { day })
      : texts.get(`${TEXTS}.withdrawal-days`, {
          day,
          productLabel: group.flatMap(({ title }) => title ?? []).join(', '),
        }),
  );
}
