import { type ValidatorFn, Validators } from '@angular/forms';
import { Decimal } from 'decimal.js';
import { ContextUnit } from '@core/models/context-unit';
import { FormValidators } from '@design-system/forms/form-validators';
import type { BoPlace } from '../../models/bo-place';
import type { BoUnit } from '../../models/bo-reply';

/** What is shared out between the paid-out part (regulation) and the invested part (placement). */
export interface BoSplitTerms {
  unit: BoUnit;
  netAmount?: number;
  maximumPayment?: BoPlace['maximumPayment'];
}

export interface BoSplitVerdict {
  isValid: boolean;
  /** The most that may be paid out, when the regulation is above it. */
  exceededMaximum?: number;
}

export const getPositiveNumber = (value?: number | null): number => Math.max(value ?? 0, 0);

/** What the two parts add up to; unknown in euros without a net amount. */
export const wholeOf = ({ unit, netAmount }: BoSplitTerms): number | undefined =>
  unit === ContextUnit.PERCENT ? 100 : netAmount;

export function complementOf(part: number, terms: BoSplitTerms): number | undefined {
  const whole = wholeOf(terms);
  return whole === undefined ? undefined : getPositiveNumber(Decimal.sub(whole, part).toNumber());
}

/** Not rounded. */
export function worthOf(part: number, { unit, netAmount }: BoSplitTerms): number | undefined {
  if (unit === ContextUnit.EUR) return part;
  return netAmount === undefined ? undefined : Decimal.mul(netAmount, part).div(100).toNumber();
}

export function partValidators(terms: BoSplitTerms): ValidatorFn[] {
  return [
    (control) => Validators.required(control),
    Validators.min(0),
    Validators.max(wholeOf(terms) ?? Infinity),
    terms.unit === ContextUnit.EUR ? FormValidators.decimalValidator : FormValidators.noDecimalValidator,
  ];
}

/** A maximum payment counts only in the unit in which it is given. */
export function checkSplit(
  regulation: number | null,
  placement: number | null,
  terms: BoSplitTerms,
): BoSplitVerdict {
  if (!regulation || !placement) return { isValid: false };
  const { unit, maximumPayment } = terms;
  const maximum =
    (unit === ContextUnit.EUR ? maximumPayment?.amount?.value : maximumPayment?.rate) ?? Infinity;
  if (regulation > maximum) return { isValid: false, exceededMaximum: maximum };
  return { isValid: Decimal.add(regulation, placement).toNumber() === wholeOf(terms) };
}
