/*
 * Lists the amounts behind an allocation as pairs of label and formatted value, ready for display.
 * Each pair is filled through one local function that skips empty amounts and records whether
 * anything was added. The caller can therefore rely on the populated flag instead of testing the
 * fields one by one.
 */
import { inject, Injectable } from '@angular/core';
import { Texts } from '@design-system/formatters/texts';
import type { BoInfoCalculated, BoModel } from '../models/bo-model';
import { hasLegalLabel } from './legal-part';

const INFO = 'component.transaction.bo.bo-info-calculated';

/** From the company's total down to the employee's net amount. */
@Injectable({ providedIn: 'root' })
export class BoInfoBuilder {
  private readonly texts = inject(Texts);

  build(bo: BoModel): BoInfoCalculated {
    const { texts } = this;
    const info: BoInfoCalculated = { populated: false };
    type Field = Exclude<keyof BoInfoCalculated, 'populated'>;
    // A missing, zero or negative amount sets neither label nor value, so a pair is filled
    // together or not at all.
    const add = (label: Field, value: Field, key: string, amount = 0): void => {
      if (amount <= 0) return;
      info.populated = true;
      info[label] = texts.get(key);
      info[value] = texts.euros(amount);
    };
    // A part that is the whole net amount would only repeat it.
    const asPart = (amount?: number) => (amount === bo.netAmountAllocated ? 0 : amount);
    // The processing and the type together decide whether this part is named as the legal one; the
    // amount is the same either way.
    const legalKey = hasLegalLabel(bo.processing, bo.profitSharingType)
      ? `${INFO}.legal-net-amount-allocated`
      : `${INFO}.not-legal-net-amount-allocated`;

    add(
      'dispatchAmountLabel',
      'dispatchAmountValue',
      `${INFO}.total-amount-to-dispatch`,
      bo.companyGlobalAllocatedAmount,
    );
    add(
      'allocatedGrossAmountLabel',
      'allocatedGrossAmountValue',
      `${INFO}.allocated-gross-amount`,
      bo.employeeGrossAllocatedAmount,
    );
    add(
      'averageAllocatedAmountLabel',
      'averageAllocatedAmountValue',
      `${INFO}.average-allocated-amount-label`,
      bo.averageAllocatedAmount,
    );
    add('taxAmountLabel', 'taxAmountValue', `${INFO}.tax-amount`, bo.employeeTaxAmount);
    // With a net of 500, a legal part of 150 and a derogatory one of 350 are both listed. A legal
    // part of 500 is dropped, and the net line alone remains.
    add(
      'legalNetAmountAllocatedLabel',
      'legalNetAmountAllocatedAmount',
      legalKey,
      asPart(bo.legalNetAmountAllocated),
    );
    add(
      'derogationNetAmountAllocatedLabel',
      'derogationNetAmountAllocatedAmount',
      `${INFO}.derogation-net-amount-allocated-label`,
      asPart(bo.derogationNetAmountAllocated),
    );
    add(
      'netAmountAllocatedLabel',
      'netAmountAllocatedAmount',
      `${INFO}.net-amount-allocated`,
      bo.netAmountAllocated,
    );
    // Wraps the average, already formatted in euros, in its own sentence. The assignment runs only
    // when the value was set above, so an absent average stays absent.
    info.averageAllocatedAmountValue &&= texts.get(`${INFO}.average-allocated-amount-value`, {
      amount: info.averageAllocatedAmountValue,
    });
    return info;
  }
}
