import { Directive, input } from '@angular/core';
import { ASSETS_CLASS_COLOR_KEYS } from '@core/models/assets-class-color-keys';
import type { AssetClass } from '@core/models/fund-values';

/** Colours a text by the asset class of a fund or, with `isBackground`, its border and ground. */
@Directive({
  selector: '[appAssetsClass]',
  host: {
    '[style.color]': "isBackground() ? null : color('')",
    '[style.border-color]': "isBackground() ? color('border-') : null",
    '[style.background-color]': "isBackground() ? color('background-') : null",
  },
})
export class AssetsClass {
  readonly appAssetsClass = input<AssetClass | null>();
  readonly isBackground = input(false);

  protected color(part: string): string | null {
    const assetClass = this.appAssetsClass();
    const key = assetClass && ASSETS_CLASS_COLOR_KEYS[assetClass];
    return key ? `var(--tq5-style-for-ts-assets-class-${part}${key})` : null;
  }
}
