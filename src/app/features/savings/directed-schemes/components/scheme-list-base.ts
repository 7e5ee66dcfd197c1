/*
 * Prepares what both lists of schemes draw and finds the plan behind a touched scheme. The
 * ordinary and the profiled schemes each become a block with its title, counts and plans, and a
 * block without schemes is dropped. The subclasses add only their template and their own events.
 * mapProduct has to be keyed by the ids that getProductIdFromDirectedSchemeId returns, or a date
 * change finds no plan.
 */
import { computed, Directive, inject, input, output } from '@angular/core';
import { sumBy } from 'es-toolkit';
import { escapeHtml } from '@core/helpers/escape-html';
import { Texts } from '@design-system/formatters/texts';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { SavingInvestmentOptionsViewmodel } from '../../builders/saving-investment-options-viewmodel';
import type { ProductVm, SavingsInvestmentOptionVm } from '../../models/savings';
import type { SchemeReference } from '../models/scheme-reference';

const TEXTS = 'component.saving-directed-scheme';

/** What the phone and the wide-screen list of schemes share. */
@Directive()
export abstract class SchemeListBase {
  readonly directedSchemes = input<readonly SavingsInvestmentOptionVm[]>([]);
  readonly directedSchemesProfiled = input<readonly SavingsInvestmentOptionVm[]>([]);
  readonly displayableProductLabel = input<string>();
  readonly showGainOrLoss = input(true);
  readonly showCash = input(true);
  readonly mapProduct = input<ReadonlyMap<string, ProductVm>>(new Map());

  readonly navRetirementDateChange = output<ProductVm>();

  private readonly texts = inject(Texts);
  private readonly options = inject(SavingInvestmentOptionsViewmodel);

  /**
   * The label is escaped before it enters the translated text, so that it adds words and not
   * markup.
   */
  private readonly productLabelToolTip = computed(() => {
    const productLabel = escapeHtml(this.displayableProductLabel() ?? '');
    return this.texts.get(`${TEXTS}.title-tool-tip`, { productLabel });
  });
  /** The ordinary schemes, then the profiled ones. */
  protected readonly blocks = computed(() =>
    [
      this.buildBlock(`${TEXTS}.title`, this.directedSchemes(), this.productLabelToolTip()),
      this.buildBlock(`${TEXTS}.title-profiled`, this.directedSchemesProfiled()),
    ].filter(({ schemeCount }) => schemeCount),
  );

  protected onChangeRetirementDate(scheme: SchemeReference): void {
    const product = this.mapProduct().get(this.productIdOf(scheme));
    // A scheme whose plan is not in the map emits nothing, so listeners can count on a plan.
    if (product) this.navRetirementDateChange.emit(product);
  }

  protected productIdOf({ directedSchemeId = '' }: SchemeReference): string {
    return this.options.getProductIdFromDirectedSchemeId(directedSchemeId);
  }

  /**
   * Two schemes with 2 funds and 1 fund give a schemeCount of 2, a fundsAmount of 3 and both
   * plural labels. A fund held by two schemes counts twice. The products cover the whole map, even
   * plans without a scheme in this block, and cash is 0 when it is switched off or missing, which
   * the templates do not draw.
   */
  private buildBlock(title: string, schemes: readonly SavingsInvestmentOptionVm[], explanation?: string) {
    const fundsAmount = sumBy(schemes, ({ adhesionFundList }) => adhesionFundList.length);
    return {
      title,
      explanation,
      schemeCount: schemes.length,
      schemeLabel: `${TEXTS}.labels.${schemes.length > 1 ? 'directed-schemes' : 'directed-scheme'}`,
      fundsAmount,
      fundLabel: fundsAmount ? `${TEXTS}.labels.${fundsAmount > 1 ? 'funds' : 'fund'}` : '',
      products: Array.from(this.mapProduct().values(), ({ id, cashAmount }) => ({
        id,
        schemes: DirectedSchemeHelper.getDSByProductId(id, schemes),
        cash: this.showCash() ? (cashAmount?.value ?? 0) : 0,
      })),
    };
  }
}
