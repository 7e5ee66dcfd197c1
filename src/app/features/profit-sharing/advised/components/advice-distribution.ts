/*
 * Draws one advice in two cards: a donut of its funds, and a bar with a legend of its asset
 * classes. The funds are reshaped into a donut model first, whereas the bar takes its shares as
 * they come. The bar and its legend read two separate fields of the advice,
 * repartitionByAssetClasses and assetsDistribution.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { escape } from 'es-toolkit';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { ProfitSharingAdviceView } from '@features/advice/public';
import { Donut } from '@widgets/charts/donut';
import { DonutCaptionPosition, type DonutModel } from '@widgets/charts/donut-model';
import { HorizontalRepartitionBarComponent } from '@widgets/charts/horizontal-repartition-bar-component';

const TEXTS = 'component.advice.profit-sharing.presenting-advice';
/**
 * The classes that getLabel gives a key of their own. A name added here needs a text under
 * asset-type as well.
 */
const NAMED_CLASSES = ['ACTION', 'OBLIGATIONS', 'MONETAIRE', 'MIXTE', 'FONDS_EURO', 'TITRE_ENTREPRISE'];

/** An advice by fund and by asset class. */
@Component({
  selector: 'app-advice-distribution',
  imports: [ContextUnitPipe, Donut, HorizontalRepartitionBarComponent, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    <section class="tq5-theme-layer-xs p-4">
      <h3 class="tq5-component-heading mt-0">{{ '${TEXTS}.funds-distribution-card.title' | translate }}</h3>
      <app-donut [donut]="donut()" />
    </section>
    <section class="tq5-theme-layer-xs p-4">
      <h3 class="tq5-component-heading mt-0">{{ '${TEXTS}.assets-distribution-card.title' | translate }}</h3>
      <app-horizontal-repartition-bar-component
        size="sm"
        [repartitionBars]="advice().repartitionByAssetClasses"
      />
      <ul class="mt-3 grid gap-2 md:flex md:flex-wrap md:gap-x-8">
        @for (share of advice().assetsDistribution; track share.type) {
          <li class="caption">
            <span
              class="size-3 flex-none rounded-[3px]"
              [style.background-color]="share.repartition.bgColor"
            ></span>
            <span class="grow">{{ getLabel(share.type) | translate }}</span>
            <strong class="amount">{{ share.repartition.ratio | contextUnit: percent }}</strong>
          </li>
        }
      </ul>
    </section>
  `,
})
export class AdviceDistribution {
  readonly advice = input.required<ProfitSharingAdviceView>();

  protected readonly percent = ContextUnit.PERCENT;
  /**
   * The spread comes first, so the escaped libelle and the new order replace any that the fund
   * has. Escaping turns A & B into A &amp; B, and a name with angle brackets no longer reads as
   * markup. The order falls as the position rises: the second fund gets -1, the third -2, so the
   * first has the highest.
   */
  protected readonly donut = computed((): DonutModel => ({
    datas: this.advice().repartitionByFunds.map((fund, position) => ({
      ...fund,
      libelle: escape(fund.libelle),
      order: -position,
    })),
    donutCaptionsPosition: DonutCaptionPosition.RIGHT_WITH_AMOUNT,
    captionMargin: '2px',
    typeUnit: ContextUnit.PERCENT,
  }));

  /**
   * Gives a translation key, not a text. ACTION ends in asset-type.ACTION, while a class outside
   * the list gets the other-type key, so an unexpected type still has a label. Several such
   * classes keep separate lines in the legend, with the same label.
   */
  protected getLabel(type: string): string {
    return NAMED_CLASSES.includes(type)
      ? `${TEXTS}.assets-distribution-card.asset-type.${type}`
      : `${TEXTS}.assets-distribution-card.other-type`;
  }
}
