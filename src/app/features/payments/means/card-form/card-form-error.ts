import { LostAnswer } from '@core/api/accept-unreadable-answer';

export interface CardFormError {
  error: unknown;
  /** Of the transaction of an unpaid order. */
  detailedStatus: string | null;
  errorCode: string | null;
  detailedErrorCode?: string;
  detailedErrorMessage?: string;
  /** One for each wrong field. */
  childErrorCodes?: string[];
}

export interface CardFormNotice {
  /** HTML or a translation key; null for the default try-later text. */
  message: string | null;
  navigateBack: boolean;
}

export const WRONG_FIELDS = 'CLIENT_300';

const dontNavigateBackUnpaidCode = ['REFUSED', 'ERROR', 'CANCELLED', 'EXPIRED'];
const dontNavigateBackCode = [WRONG_FIELDS, 'CLIENT_301', 'CLIENT_302', 'CLIENT_303'];

/** What to tell the employee, and whether the form can still be used. `find` gives nothing for a key without a text. */
export function explainCardFormError(
  { detailedStatus, errorCode, childErrorCodes }: CardFormError,
  find: (key: string) => string | undefined,
): CardFormNotice {
  const textOf = (code: string): string | null =>
    find(`component.investment.bank-card-payment.error.${code}`) ?? null;
  if (detailedStatus)
    return {
      message: textOf(detailedStatus),
      navigateBack: !dontNavigateBackUnpaidCode.includes(detailedStatus),
    };
  if (errorCode === WRONG_FIELDS && childErrorCodes?.length)
    return {
      message: childErrorCodes.flatMap((code) => textOf(code) ?? []).join('<br>') || null,
      navigateBack: false,
    };
  if (errorCode) {
    const isWrongField = dontNavigateBackCode.includes(errorCode);
    // Of any other error one cannot tell whether the money was taken before it.
    return {
      message: textOf(errorCode) ?? (isWrongField ? null : LostAnswer.TEXT),
      navigateBack: !isWrongField,
    };
  }
  return { message: null, navigateBack: true };
}
