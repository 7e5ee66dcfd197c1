/*
 * Builds two sentences for an early release case out of translated fragments: why the savings can
 * be released, and how long the wait is. Both go through the same helpers, which list the plans
 * and choose singular or plural, and look the fragments up under one key prefix. Fragments are
 * joined with no separator, so spaces between them have to come from the translations.
 */
import { inject, Injectable } from '@angular/core';
import { isNotNil } from 'es-toolkit';
import { ContextProvider } from '@core/context/context-provider';
import type { TextParams } from '@core/helpers/escape-html';
import { Texts } from '@design-system/formatters/texts';
import type { EarlyReleaseItem, EarlyReleaseProduct } from '../../models/early-release-family';

/** The sentences that say which plans a case opens, and for how long. */
@Injectable({ providedIn: 'root' })
export class EligibilityTexts {
  private readonly texts = inject(Texts);
  private readonly context = inject(ContextProvider);

  buildReason(release: EarlyReleaseItem, excludedMandatoryPaymentsCompartment = false): string {
    const products = release.products ?? [];
    return [
      this.get('information.reason'),
      this.list(products),
      release.hasMandatoryPaymentsExcluded ? this.get('information.text-payments-excluded') : '',
      this.available(products),
      excludedMandatoryPaymentsCompartment
        ? this.get('information.text-payments-excluded-for-legal-age-retirement-reason')
        : '',
      this.isChinese ? '。' : '.',
    ].join('');
  }

  /** Names the first plan's delay, also when the others differ. */
  buildDelay({ products = [] }: EarlyReleaseItem): string | undefined {
    const delayedProducts = products.filter(({ delayInMonths }) => isNotNil(delayInMonths));
    // Null and undefined delays are filtered out but 0 is kept, so undefined here means that no
    // plan has a delay.
    const delayInMonths = delayedProducts[0]?.delayInMonths;
    if (delayInMonths === undefined) return undefined;
    return [
      this.get('date-of-event.regulation'),
      this.list(delayedProducts),
      this.available(delayedProducts),
      this.get('date-of-event.delay-in-months', { delayInMonths }),
    ].join('');
  }

  private get isChinese(): boolean {
    return this.context.currentLanguage === 'zh';
  }

  private list(products: readonly EarlyReleaseProduct[]): string {
    const names = products.map(({ code }) => this.get('common.your-product', { product: code }));
    // `pop` takes the last name off, so three plans A, B and C read "A, B", then the "and" text,
    // then C. A single plan stands alone, and an empty list falls back to the general savings
    // text.
    const last = names.pop() ?? this.get('common.your-savings');
    return names.length > 0 ? names.join(this.isChinese ? '、' : ', ') + this.get('common.and') + last : last;
  }

  private available({ length }: readonly EarlyReleaseProduct[]): string {
    return this.get(length > 1 ? 'common.available-plural' : 'common.available-singular');
  }

  private get(key: string, params?: TextParams): string {
    return this.texts.get(`component.redemption.eligible-savings.${key}`, params);
  }
}
