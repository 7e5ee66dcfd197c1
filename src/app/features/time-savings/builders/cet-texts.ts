import { inject, Injectable } from '@angular/core';
import type { TextParams } from '@core/helpers/escape-html';
import type { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { CetHelper } from './cet-helper';

@Injectable({ providedIn: 'root' })
export class CetTexts {
  private readonly texts = inject(Texts);
  private readonly contextUnit = inject(ContextUnitPipe);

  /** The text of "component.cet.<key>". */
  get(key: string, params?: TextParams): string {
    return this.texts.get(`component.cet.${key}`, params);
  }

  /** Days, percent or money, by default with the digits that the flow gives to the unit. */
  amount(
    value: number | undefined,
    unit: ContextUnit,
    digits = CetHelper.getContextDigitInfos(unit),
  ): string {
    return this.contextUnit.transform(value, unit, '', digits).trim();
  }
}
