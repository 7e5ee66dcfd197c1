import { FormRecord, type ValidatorFn } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { InvestmentUtils } from '../../builders/investment-utils';
import {
  amountPlacedOn,
  type CreateVoluntaryInvestmentDemand,
  type DemandProduct,
} from '../../models/investment-demand';
import type { AmountControl, InvestmentOptionVm, InvestmentProductVm } from '../../models/investment-product';

const TEXTS = 'component.investment.fund-placement';

/** An empty text and null count as 0. */
export const amountOf = (control: AmountControl): number => Number(control.value);

/** Disabled controls are no part of a group's value. */
const minimumInvestmentValidator =
  ({ minimumInvestmentRules }: InvestmentProductVm, months?: number | null): ValidatorFn =>
  ({ value }) => {
    const sum = AmountHelper.sum(Object.values(value as Record<string, unknown>).map(Number));
    const missed = InvestmentUtils.getMissedMinimum(minimumInvestmentRules, months, sum);
    return missed ? { minimumInvestmentRule: true } : null;
  };

/** The amount fields of one plan. */
export class PlacementForm {
  readonly formGroup: FormRecord<AmountControl>;
  readonly controlsByInvestmentOption: ReadonlyMap<InvestmentOptionVm, AmountControl>;

  /** @param previous The form before the plan was reloaded: what was typed there stays on the lines that are still open. */
  constructor(
    readonly product: InvestmentProductVm,
    demand: CreateVoluntaryInvestmentDemand,
    previous?: PlacementForm,
  ) {
    const lines = product.investmentOptions;
    const keyOf = (line: InvestmentOptionVm) => `fund_${line.investmentOptionId}`;
    for (const line of lines) {
      const disabled = !!line.isDirectedSchemeDisabled;
      // A line's control may still hold what was typed on a visit that was left without validating.
      const value = previous
        ? previous.formGroup.controls[keyOf(line)]?.value
        : amountPlacedOn(this.findIn(demand), line.investmentOptionId);
      line.formControl.reset({ value: disabled ? null : (value ?? null), disabled });
    }
    this.controlsByInvestmentOption = new Map(lines.map((line) => [line, line.formControl]));
    this.formGroup = new FormRecord(
      Object.fromEntries(lines.map((line) => [keyOf(line), line.formControl])),
      minimumInvestmentValidator(product, demand.periodicity),
    );
  }

  /** Whether the fields differ from what the demand holds. */
  hasValuesChanges(demand: CreateVoluntaryInvestmentDemand): boolean {
    const placed = this.findIn(demand);
    return this.product.investmentOptions.some(
      ({ investmentOptionId, formControl }) =>
        amountOf(formControl) !== (amountPlacedOn(placed, investmentOptionId) ?? 0),
    );
  }

  getCurrentAmount(): number {
    return AmountHelper.sum(this.product.investmentOptions.map(({ formControl }) => amountOf(formControl)));
  }

  /** The key of the button's text, and the counts that it names. */
  getSubmitText(): { key: string; counts: Record<string, number> } {
    const valued = this.product.investmentOptions.filter(
      ({ formControl }) => formControl.valid && amountOf(formControl) > 0,
    );
    const grids = valued.filter(({ isDirectedScheme }) => isDirectedScheme).length;
    const funds = valued.length - grids;
    if (!grids) return { key: `${TEXTS}.submit-funds-only`, counts: { nbr: funds } };
    if (!funds)
      return {
        key: grids > 1 ? `${TEXTS}.submit-grids-only` : `${TEXTS}.submit-grid-only`,
        counts: { nbr: grids },
      };
    return {
      key: grids > 1 ? `${TEXTS}.submit-mixed` : `${TEXTS}.submit-mixed-grid`,
      counts: { nbrfunds: funds, nbgrids: grids },
    };
  }

  private findIn({ products }: CreateVoluntaryInvestmentDemand): DemandProduct | undefined {
    return products.find(({ id }) => id === this.product.id);
  }
}
