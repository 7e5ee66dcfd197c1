/*
 * Builds a form that is valid only once each needed confirmation is ticked. Two boxes are always
 * present and required on demand; two others exist only when the early release calls for them, and
 * are then required. The optional social security number control is not added by buildRecapForm().
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { EarlyReleaseItem } from '../../models/early-release-family';

type Box = FormControl<boolean | null>;

export type RecapForm = FormGroup<{
  uniqueInvestmentRule: Box;
  deductibleVoluntaryPaymentsTax: Box;
  exceptionalMeasure?: Box;
  automatedValidation?: Box;
  socialSecurityNumberControl?: FormControl<string>;
}>;

export interface RecapNeeds {
  isLockedCourse: boolean;
  isTaxConfirmationRequired: boolean;
  earlyRelease?: EarlyReleaseItem;
}

/**
 * Validators.requiredTrue rejects both false and null, so a required box is invalid from the
 * start; an optional one is valid either way.
 */
const box = (isRequired = true): Box => new FormControl(false, isRequired ? Validators.requiredTrue : null);

/**
 * The length test is needed because every() is true for an empty list: without it, a case with no
 * documents would ask for this confirmation. A single group with no selected document, or with a
 * validation in error, is enough to make the result false.
 */
const isValidatedAutomatically = ({ documents }: EarlyReleaseItem): boolean =>
  documents.length > 0 &&
  documents.every((group) => group.selectedDocument?.isAutomaticallyValidatable && !group.validationInError);

/** The confirmations that a demand needs, all unticked. */
export function buildRecapForm({
  isLockedCourse,
  isTaxConfirmationRequired,
  earlyRelease,
}: RecapNeeds): RecapForm {
  const form: RecapForm = new FormGroup<RecapForm['controls']>({
    uniqueInvestmentRule: box(isLockedCourse),
    deductibleVoluntaryPaymentsTax: box(isTaxConfirmationRequired),
  });
  if (earlyRelease?.isExceptionalMeasure()) form.addControl('exceptionalMeasure', box());
  if (earlyRelease && isValidatedAutomatically(earlyRelease)) form.addControl('automatedValidation', box());
  return form;
}
