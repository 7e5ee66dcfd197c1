/*
 * Shows a fund's asset class as a tinted badge with a coloured dot, under a caption. One lookup in
 * the colour table decides what appears: a listed class gets its badge and a tooltip, any other
 * leaves the caption alone.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AssetsClass } from '../../models/fund-investment-option';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/** Fixed data colours, not the theme's. */
const COLORS: Readonly<Partial<Record<string, { ground: string; dot: string }>>> = {
  ACTION: { ground: '#FCF2F3', dot: '#DC7486' },
  AUTRE: { ground: '#E5E5E5', dot: '#8F9295' },
  FONDS_EURO: { ground: '#ECECF4', dot: '#3D3B8E' },
  MIXTE: { ground: '#FEF4F0', dot: '#F19066' },
  MONETAIRE: { ground: '#E9F7F5', dot: '#1FA694' },
  OBLIGATIONS: { ground: '#EDF4FD', dot: '#4A90E2' },
  TITRE_ENTREPRISE: { ground: '#F2E7EE', dot: '#7B0C4F' },
};

@Component({
  selector: 'app-investment-option-fund-asset-class',
  imports: [InvestmentOptionFundDetailLabel, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label
      label="component.fund.assets-class"
      [tooltip]="colors() && 'component.fund.tooltips.assets-class.' + assetClass()"
    />
    @if (colors(); as colors) {
      <span class="badge sm whitespace-normal text-grey-900" [style.background]="colors.ground">
        <span class="size-2 flex-none rounded-full" [style.background]="colors.dot"></span>
        {{ 'component.common.assets-class.' + assetClass() | translate }}
      </span>
    }
  `,
})
export class InvestmentOptionFundAssetClass {
  readonly assetClass = input<AssetsClass | null>();

  /**
   * Undefined for a class that is absent or not in the table, which removes the badge and the
   * tooltip together. 'MIXTE' gives the ground '#FEF4F0' and the dot '#F19066'.
   */
  protected readonly colors = computed(() => COLORS[this.assetClass() ?? '']);
}
