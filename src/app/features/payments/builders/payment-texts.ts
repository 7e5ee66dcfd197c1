import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** Translation and formats for the payment builders. Parameters are not escaped: the results are plain text. */
@Injectable({ providedIn: 'root' })
export class PaymentTexts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);

  get(key: string, params?: Record<string, unknown>): string {
    return String(this.translate.instant(key, params));
  }

  /** Null for a key without a text. */
  find(key: string): string | null {
    const text: unknown = this.translate.instant(key);
    return typeof text === 'string' && text !== key ? text : null;
  }

  euros(value: number | null | undefined): string {
    return this.contextUnit.transform(value);
  }

  day(value: string | undefined): string {
    return value ? DateHelper.createDate(value).format('L') : '';
  }

  /** One sentence for each day of the month on which money is withdrawn. */
  withdrawalDays(products: readonly { title?: string; withdrawalRecurringDay?: number }[]): string[] {
    const byDay = ObjectUtils.groupBy(
      products.filter(({ withdrawalRecurringDay }) => withdrawalRecurringDay),
      ({ withdrawalRecurringDay }) => withdrawalRecurringDay,
    );
    return Array.from(byDay, ([day, group]) =>
      byDay.size === 1
        ? this.get('component.investment.detail-investments.withdrawal-day', { day })
        : this.get('component.investment.detail-investments.withdrawal-days', {
            day,
            productLabel: group.flatMap(({ title }) => title ?? []).join(', '),
          }),
    );
  }
}
