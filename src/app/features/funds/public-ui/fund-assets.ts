import { Component, computed, input } from '@angular/core';
import { isNil } from 'es-toolkit';
import { LayerType, Shadow } from '@design-system/feedback/shadow';
import { FundAssetsFormLabel } from './fund-assets-form-label';
import { FundAssetsHeader } from '../lines/components/fund-assets-header';
import { FundAssetsBase } from '../lines/components/fund-line-base';
import { FundAssetsClass } from '../lines/details/fund-assets-class';
import { FundAssetsDuration } from '../lines/details/fund-assets-duration';
import { FundAssetsLevelOfRisk } from '../lines/details/fund-assets-levelofrisk';
import { FundAssetsPerf } from '../lines/details/fund-assets-perf';
import { FundAssetsPeriodicityComponent } from '../lines/details/fund-assets-periodicity-component';
import { FundAssetsValuePart } from '../lines/details/fund-assets-value-part';
import type { PerformancePeriod } from '../lines/models/performance-period';

/** The full fund line, a card of its own: name, holding, indicators and, with a control, the amount entry. */
@Component({
  selector: 'app-fund-assets',
  imports: [
    FundAssetsClass,
    FundAssetsDuration,
    FundAssetsFormLabel,
    FundAssetsHeader,
    FundAssetsLevelOfRisk,
    FundAssetsPerf,
    FundAssetsPeriodicityComponent,
    FundAssetsValuePart,
    Shadow,
  ],
  host: { class: 'block' },
  templateUrl: './fund-assets.html',
})
export class FundAssets extends FundAssetsBase {
  readonly enableLink = input(true);
  readonly showDetails = input(true);
  /** When false, the unit value and the periodicity take the performance's place. */
  readonly showPerf = input(true);
  /** A form gives the period of `perfDateUnitChange` back to all its lines. */
  readonly defaultPerfUnit = input<PerformancePeriod>('one');
  readonly layerType = input<LayerType>(LayerType.VERY_LIGHT);

  protected readonly hasDetails = computed(() => {
    const { assetsClass, levelOfRisk, performances, minimumInvestmentPeriod } = this.detail() ?? {};
    return ![assetsClass, levelOfRisk, performances, minimumInvestmentPeriod].every(isNil);
  });
}
