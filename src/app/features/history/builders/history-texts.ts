import { inject, Injectable } from '@angular/core';
import type { TextParams } from '@core/helpers/escape-html';
import type { TransactionKind } from '@core/models/transaction-values';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { Texts } from '@design-system/formatters/texts';

/** The history's texts in the current language. A `name` is a key without its prefix "component.history.". */
@Injectable({ providedIn: 'root' })
export class HistoryTexts {
  private readonly countKey = inject(CountKeyPipe);
  private readonly texts = inject(Texts);

  /** The whole key when there is no text. */
  get(name: string, params?: TextParams): string {
    return this.texts.get(`component.history.${name}`, params);
  }

  /** For names that end in a code of the API. */
  find(name: string, params?: TextParams): string | undefined {
    return this.texts.find(`component.history.${name}`, params);
  }

  findKey(key: string): string | undefined {
    return this.texts.find(key);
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
