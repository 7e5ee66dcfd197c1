import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { FeatureCode } from '@core/models/feature-code';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { Button } from '@design-system/buttons/button';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { amountOfLines, groupByFund, groupByProduct } from '../builders/origin-groups';
import { SavingOriginDetailViewModel } from '../builders/saving-origin-detail-view-model';
import { baseOriginKey, originTitle } from '../models/origin-tabs';
import type { SavingOriginLine } from '../models/saving-origin';
import { OriginLinePlaces } from './origin-line-places';

/** Of the origin families, whose codes have three letters, and of the sub-origins. */
const icons: Readonly<Partial<Record<string, string>>> = {
  ABD: 'tq5:abondement',
  INT: 'tq5:interessement',
  RSB: 'tq5:participation',
  VVO: 'tq5:versement',
  VOB: 'tq5:cotisations-obligatoires',
  REV: 'tq5:actionnaire',
  PEE_INVESTMENTS: 'tq5:pee',
  PERCO_INVESTMENTS: 'tq5:ancien-perco',
  PER_INVESTMENTS: 'tq5:per-vv-non-deductible',
  ALLOWABLE_PAYMENTS: 'tq5:per-vv-deductible',
};

/** The savings of one origin, by family and then by fund or by plan. */
@Component({
  selector: 'app-saving-origin-detail-item-container',
  imports: [Button, ContextUnitPipe, Icon, NgTemplateOutlet, OriginLinePlaces, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './saving-origin-detail-item-container.html',
  styles: `
    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      column-gap: 1rem;
    }
    .line > :first-child {
      flex: 1 1 45%;
      min-width: 0;
    }
  `,
})
export class SavingOriginDetailItemContainer {
  /** All of one origin. */
  readonly savings = input.required<readonly SavingOriginLine[]>();
  readonly displayEuros = input.required<boolean>();
  readonly displayFunds = input.required<boolean>();
  readonly hasPer = input(false);
  readonly hasOldVersion = input(false);

  private readonly origins = inject(SavingOriginDetailViewModel);
  private readonly pages = inject(PageStack);
  protected readonly media = inject(MediaProvider);

  protected readonly icons = icons;
  protected readonly units = ContextUnit;
  protected readonly isAuthorizedFreePayment = inject(UserProvider).isAuthorized(FeatureCode.EP_OP_VLIB);
  protected readonly title = computed(() => originTitle(this.savings()[0]?.type ?? 'VOLUNTARY_INVESTMENT'));
  protected readonly total = computed(() => AmountHelper.roundedAmount(amountOfLines(this.savings())));
  protected readonly byFund = computed(() => groupByFund(this.savings()));
  protected readonly byProduct = computed(() => groupByProduct(this.savings()));

  /** An unknown group has no label. */
  protected labelOf(origin = ''): string {
    if (!icons[origin]) return '';
    if (origin.length === 3) return `${baseOriginKey}-family.${origin}`;
    return `${baseOriginKey}.${this.origins.calculateOriginLabel(origin, this.hasPer(), this.hasOldVersion())}`;
  }

  protected onRedirectToInvestment(): void {
    void this.pages.forward(InvestmentsRoute.HOME_FULL);
  }
}
