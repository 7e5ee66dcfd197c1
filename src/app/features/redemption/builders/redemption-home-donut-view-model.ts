/*
 * Prepares the redemption donut from the savings view: a title, the lines of available and of
 * blocked savings, and their totals. The two lists go through the same steps and differ only in
 * the amount that they read from a plan. The totals come from the additional information and are
 * not summed from the lines.
 */
import { inject, Injectable } from '@angular/core';
import { Texts } from '@design-system/formatters/texts';
import { planTitle, type SavingsVm } from '@features/savings/public';
import type { ProductSavingItemModel, RedemptionHomeDonut } from '../models/redeemable-savings';

@Injectable({ providedIn: 'root' })
export class RedemptionHomeDonutViewModel {
  private readonly texts = inject(Texts);

  buildRedemptionHomeDonut({ items, additionalInformation: totals }: SavingsVm): RedemptionHomeDonut {
    const availableSaving = this.buildLines(items, 'availableAmount');
    const blockedSaving = this.buildLines(items, 'lockedInAmount');
    const available = totals.availableAmount?.value ?? 0;
    const blocked = totals.lockedInAmount?.value ?? 0;
    // Spreading `false` adds no key, so a part without lines has no total at all, even if the
    // additional information carries one.
    return {
      title: this.texts.get('component.redemption.redemption-home.donut.title', {
        date: this.texts.day(totals.date),
        amount: this.texts.euros(totals.amount?.value ?? 0),
      }),
      availableSaving,
      blockedSaving,
      ...(availableSaving.length > 0 && {
        availableTotal: this.texts.euros(available),
        availableTotalAmount: available,
      }),
      ...(blockedSaving.length > 0 && {
        blockedTotal: this.texts.euros(blocked),
        blockedTotalAmount: blocked,
      }),
    };
  }

  /** Largest first; plans of equal amount in reverse order. */
  private buildLines(
    plans: SavingsVm['items'],
    part: 'availableAmount' | 'lockedInAmount',
  ): ProductSavingItemModel[] {
    // The sort is stable, so ascending then reversed turns ties round: A 10, B 20, C 10 becomes B,
    // C, A, whereas a descending sort would give B, A, C. Missing amounts count as 0 and are
    // dropped.
    return plans
      .map((plan) => ({ plan, amount: plan[part]?.value ?? 0 }))
      .filter(({ amount }) => amount > 0)
      .sort((a, b) => a.amount - b.amount)
      .reverse()
      .map(({ plan, amount }) => ({
        productLabel:
          plan.displayableProductCode === 'RSP'
            ? this.texts.get('component.redemption.redemption-home.donut.RSP')
            : planTitle(plan),
        productAmount: this.texts.euros(amount),
      }));
  }
}
