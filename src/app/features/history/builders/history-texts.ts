import { inject, Injectable } from '@angular/core';
import type { TransactionKind } from '@core/models/transaction-values';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { TranslateService } from '@ngx-translate/core';

type Params = Readonly<Record<string, unknown>>;

/** The history's texts in the current language. A `name` is a key without its prefix "component.history.". */
@Injectable({ providedIn: 'root' })
export class HistoryTexts {
  private readonly countKey = inject(CountKeyPipe);
  private readonly translate = inject(TranslateService);

  /** The whole key when there is no text. */
  get(name: string, params?: Params): string {
    return this.find(name, params) ?? `component.history.${name}`;
  }

  /** For names that end in a code of the API. */
  find(name: string, params?: Params): string | undefined {
    return this.findKey(`component.history.${name}`, params);
  }

  findKey(key: string, params?: Params): string | undefined {
    // A key that names a group gives an object.
    const text: unknown = this.translate.instant(key, params);
    return typeof text === 'string' && text !== key ? text : undefined;
  }

  /** The code itself when there is no text. */
  status(kind: TransactionKind, status: string): string {
    return this.find(`status-label.${kind}.${status}`) ?? status;
  }

  productsAndFunds(productNumber: number, fundNumber: number): string {
    const name =
      productNumber > 1
        ? 'products-funds-number'
        : this.countKey.transform('product-funds-number', fundNumber);
    return this.get(name, { productNumber, fundNumber });
  }
}
