/*
 * Turns funds or asset class groups into the model of a donut chart. Both entry methods build
 * their slices through the same helper, then add colours and the shared settings. They differ in
 * the source of the colours: by position in a palette for funds, by asset class for groups. Empty
 * input gives a model without slices or settings.
 */
import { inject, Injectable } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { StyleProvider } from '@core/context/style-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { AssetClass } from '@core/models/fund-values';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { DonutData, DonutModel } from '@widgets/charts/donut-model';
import { ProductHelper } from '@widgets/savings/product-helper';
import type { FundByAssetsClass, FundByFcp } from '../models/fund-by-fcp';
import { FundTexts } from './fund-texts';

/**
 * Includes the slice that gathers the smallest funds.
 */
const MAX_SLICES = 10;

const SETTINGS = {
  donutCaptionsPosition: 'BOTTOM',
  innerSizePercent: 85,
  width: 124,
  captionMargin: '3px',
  enableTooltip: false,
} as const satisfies Partial<DonutModel>;

@Injectable({ providedIn: 'root' })
export class FundDonutBuilder {
  private readonly texts = inject(FundTexts);
  private readonly styles = inject(StyleProvider);
  private readonly contextUnit = inject(ContextUnitPipe);

  byFund(funds: readonly Pick<FundByFcp, 'title' | 'amount'>[]): DonutModel {
    if (!funds.length) return { datas: [] };
    const sorted = funds.toSorted((a, b) => b.amount - a.amount);
    // With 12 funds, `splice(9)` leaves the 9 largest and returns the other 3, which makes 10
    // slices in all. Exactly 10 funds stay separate. The splice alters only the copy made by
    // `toSorted`.
    const others = sorted.length > MAX_SLICES ? sorted.splice(MAX_SLICES - 1) : [];
    const slices = sorted.map(({ title, amount }) => this.slice(title, amount));
    if (others.length) {
      const amount = AmountHelper.sum(others.map((fund) => fund.amount));
      slices.push({ ...this.slice('component.common.other', amount), order: 1 });
    }
    // Must come after the gathered slice is added, so that the number of colours matches the
    // number of slices.
    const colors = this.styles.getDonutColors(slices.length);
    const datas = slices.map((slice, index) => ({ ...slice, color: colors[index] }));
    return { ...SETTINGS, captionFlexPercent: '100', datas };
  }

  byAssetsClass(groups: readonly FundByAssetsClass[]): DonutModel {
    if (!groups.length) return { datas: [] };
    const datas = groups.map(({ assetsClass, amount }) => {
      // The cast admits `undefined` because the API may send a class that the value set lacks;
      // such a group is shown as `AUTRE`, as is one without a class.
      const known = AssetClass[assetsClass ?? 'AUTRE'] as AssetClass | undefined;
      const shown = known ?? AssetClass.AUTRE;
      const color = this.styles.readAssetsClassColor(ProductHelper.getAssetsClassColorKeys()[shown]);
      return { ...this.slice(`component.common.assets-class.${shown}`, amount), color: color ?? undefined };
    });
    return { ...SETTINGS, captionFlexPercent: groups.length > 1 ? '50' : '100', datas };
  }

  private slice(title: string, amount: number): DonutData {
    // A title that comes back unchanged has no translation and is taken for a fund's name.
    const text = this.texts.get(title);
    // A fund's name, unlike a translated text, is French in every language.
    const libelle = text === title ? text.toUpperCase() : this.texts.inCapitals(text);
    // The tooltip is an HTML string, so both texts are escaped before they are put into the
    // markup.
    const paragraphs = [libelle, this.contextUnit.transform(amount)]
      .map((text) => `<p class="tq5-theme-p3-bold">${escapeHtml(text)}</p>`)
      .join('');
    return {
      libelle,
      libelleClasses: 'tq5-theme-p3',
      showAmountInCaption: false,
      amount,
      order: 0,
      tooltip: `<div class="tq5-component-fund-donut-tooltip-info-content">${paragraphs}</div>`,
    };
  }
}
