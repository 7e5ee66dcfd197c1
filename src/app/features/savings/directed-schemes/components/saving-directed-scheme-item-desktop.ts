/*
 * Shows one directed scheme on a wide screen together with the composition of its funds. The
 * scheme's fund list and the alerts go through injectSchemeFundLines, and the resulting lines feed
 * a composition of the same shape as the one for whole plans. The gain, the retirement date and
 * its event come from SchemeItemBase.
 */
import { CdkAccordionItem } from '@angular/cdk/accordion';
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { FundByFcp, FundViewModel } from '@features/funds/public';
import { SavingComposition } from '../../composition/components/saving-composition';
import { createSavingComposition } from '../../composition/models/saving-composition';
import type { FundAlertMap } from '../../investments/data/fund-alert-options';
import { injectSchemeFundLines } from './scheme-fund-lines';
import { SchemeItemBase } from './scheme-item-base';

/** A scheme whose funds open below it. */
@Component({
  selector: 'app-saving-directed-scheme-item-desktop',
  imports: [
    AmountGainOrLossContextUnitPipe,
    Card,
    CdkAccordionItem,
    ContextUnitPipe,
    GainOrLossClass,
    Icon,
    Link,
    LocalDateFormatPipe,
    SavingComposition,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './saving-directed-scheme-item-desktop.html',
})
export class SavingDirectedSchemeItemDesktop extends SchemeItemBase {
  readonly showShares = input(false);
  /**
   * The default is open, so a list that wants its schemes closed at first has to pass false.
   */
  readonly isExpanded = input(true);
  readonly mapFundAlerts = input<FundAlertMap>(new Map());

  readonly createOrUpdateAlert = output<FundByFcp>();

  private readonly funds = inject(FundViewModel);
  /**
   * The funds are passed as a function because directedScheme is a required input, which throws
   * when read before it is bound. This field must stay below mapFundAlerts, whose signal is handed
   * over during construction.
   */
  private readonly lists = injectSchemeFundLines(
    () => this.directedScheme().adhesionFundList,
    this.mapFundAlerts,
  );

  protected readonly unit = computed(() => (this.showShares() ? ContextUnit.PART : ContextUnit.EUR));
  /**
   * The scheme's own lines also fill the two "without directed schemes" lists. Leaving those empty
   * would give the distribution donuts nothing to draw, as every fund here belongs to a directed
   * scheme.
   */
  protected readonly composition = computed(() => {
    const { byFcps, byAssetClasses } = this.lists();
    return createSavingComposition({
      byFcp: byFcps,
      byFcpDistributionDonutWithoutDirectedSchemes: byFcps,
      byAssetsClass: byAssetClasses,
      byAssetsClassDistributionDonutWithoutDirectedSchemes: byAssetClasses,
      investmentOptions: [...this.funds.buildInvestmentOptions(byFcps).values()],
    });
  });
}
