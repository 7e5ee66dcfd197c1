import { inject, Pipe, PipeTransform } from '@angular/core';
import type { ContextUnit } from '@core/models/context-unit';
import { CetTexts } from '../builders/cet-texts';

/** Days, percent or money, with the digits that the flow gives to the unit. */
@Pipe({ name: 'cetAmount' })
export class CetAmountPipe implements PipeTransform {
  private readonly texts = inject(CetTexts);

  transform(value: number | undefined, unit: ContextUnit): string {
    return this.texts.amount(value, unit);
  }
}
