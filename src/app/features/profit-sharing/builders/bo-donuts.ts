/*
 * Prepares the two gauge donuts of the choice cards: net amount against tax, and net amount
 * against employer contribution. Both share the same gauge settings and slice shape, and differ in
 * how the amounts relate. Colours are read from the style provider on each build rather than kept,
 * and those it cannot supply are left undefined in the model.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { StyleProvider } from '@core/context/style-provider';
import { DonutCaptionPosition, DonutData, DonutModel, DonutType } from '@widgets/charts/donut-model';
import type { BoEmployerContributionDonut, BoTaxAmountDonut } from '../models/bo-model';

type Color = string | null;

const gauge = (...datas: DonutData[]): DonutModel => ({
  datas,
  donutType: DonutType.GAUGE,
  donutCaptionsPosition: DonutCaptionPosition.BEETWEEN,
  width: 75,
  widthTablet: 75,
  widthMobile: 63,
  captionMargin: '1px',
  captionFlexPercent: '100',
  innerSizePercent: 85,
});

/**
 * The icon takes the slice colour unless another is passed. The style provider may return null,
 * which the donut model's fields receive as undefined.
 */
const slice = (
  libelle: string,
  amount: number,
  color: Color,
  labelColor: Color,
  iconColor = color,
): DonutData => ({
  libelle,
  amount,
  color: color ?? undefined,
  amountColor: color ?? undefined,
  iconColor: iconColor ?? undefined,
  libelleColor: labelColor ?? undefined,
  iconName: 'none',
  hideImage: true,
  layout: 'column',
});

@Injectable({ providedIn: 'root' })
export class TaxAmountDonutViewModel {
  private readonly styles = inject(StyleProvider);

  /** The first caption names the whole net amount, while its slice is what the tax leaves. */
  buildTaxAmountDonut(netAmount: number, taxAmount: number): BoTaxAmountDonut {
    const accent = this.styles.readAccentPaletteProperty(700);
    const orange = this.styles.readMessagesColorOrange();
    // The tax is part of the net amount, so the slices must add up to it: 1,000 with a tax of 300
    // draws 700 and 300, while amountInLabel still gives 1,000.
    const kept = Decimal.sub(netAmount, taxAmount).toNumber();
    return {
      donut: gauge(
        {
          ...slice('component.transaction.bo.choice.receive-all.donut.net-allocated', kept, accent, accent),
          amountInLabel: netAmount,
        },
        slice(
          'component.transaction.bo.choice.receive-all.donut.tmi-label',
          taxAmount,
          orange,
          accent,
          accent,
        ),
      ),
    };
  }
}

@Injectable({ providedIn: 'root' })
export class EmployeeContributionDonutViewModel {
  private readonly styles = inject(StyleProvider);

  /**
   * Here the second amount comes on top of the net instead of out of it, so nothing is subtracted:
   * 1,000 and 200 make a ring of 1,200.
   */
  buildDonut(netAmount: number, employerContribution: number): BoEmployerContributionDonut {
    const accent = this.styles.readAccentPaletteProperty(700);
    const blue = this.styles.readMessagesColorBlue();
    const added = this.styles.readMessagesColorGreen();
    return {
      donut: gauge(
        {
          ...slice('component.transaction.bo.choice.invest-all.donut.net-allocated', netAmount, blue, accent),
          amountInLabel: netAmount,
        },
        slice(
          'component.transaction.bo.choice.invest-all.donut.employer-contrib',
          employerContribution,
          added,
          accent,
        ),
      ),
    };
  }
}
