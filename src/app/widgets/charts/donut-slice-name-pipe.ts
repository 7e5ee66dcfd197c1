/*
 * Builds the text that assistive technology reads for a slice, from the translated label stripped
 * of its markup and a formatted figure. Without a label it returns null, which makes the ring
 * leave out role, label and tabindex.
 */
import { inject, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { DonutSlice } from './donut-slices';

const textOf = (markup: string): string =>
  markup.includes('<') ? new DOMParser().parseFromString(markup, 'text/html').body.textContent : markup;

/** A slice's accessible name: its label and its amount, or its share when amounts are hidden. */
@Pipe({ name: 'donutSliceName' })
export class DonutSliceNamePipe implements PipeTransform {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);

  transform({ data, share }: DonutSlice, unit?: ContextUnit | null): string | null {
    if (!data.libelle) return null;
    const label = textOf(String(this.translate.instant(data.libelle)));
    // Only null switches to the share; undefined still formats the amount. A share of 0.25 is
    // passed on as 25 percent, without decimals.
    const size =
      unit === null
        ? this.contextUnit.transform(100 * share, ContextUnit.PERCENT, '', '1.0-0')
        : this.contextUnit.transform(data.amount, unit, '', data.digitInfo);
    return `${label} ${size}`;
  }
}
