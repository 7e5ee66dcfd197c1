/*
 * Paths of the voluntary payment pages, relative under the plain key and complete under the
 * `_FULL` one.
 */
import { fullPaths } from './full-paths';

/**
 * `ROOT` is only the last segment of the prefix `operations/investments/voluntary`. `RECAP_FULL`
 * is therefore `operations/investments/voluntary/recap`, and joining `ROOT` with `RECAP` would
 * give another path.
 */
export const VoluntaryPaymentRoute = {
  ROOT: 'voluntary',
  ...fullPaths('operations/investments/voluntary', '_FULL', {
    ADVICE_CHOICE: 'advice-choice',
    BANK_CARD_MANAGEMENT: 'bank-card-management',
    BANK_CARD_PAYMENT: 'bank-card-payment',
    BANK_CARD_SELECTION: 'bank-card-selection',
    DIRECTED_SCHEME: 'directed-scheme',
    END: 'end',
    FORCAST_CALENDAR: 'forcast-calendar',
    FORCAST_CALENDAR_RECAP: 'forcast-calendar-recap',
    FUND_PLACEMENT: 'fund-placement',
    IDENTITY_VERIFICATION: 'identity-verification',
    IDENTITY_VERIFICATION_UPLOAD: 'identity-verification-upload',
    MANDATE_RECAP: 'mandate-recap',
    MANDATE_SELECTION: 'mandate-selection',
    PAYMENT_MODE: 'payment-mode',
    PERIODICITY_CHOICE: 'periodicity-choice',
    PRODUCT_CHOICE: 'product-choice',
    PROVIDE_INFORMATION: 'provide-information',
    RECAP: 'recap',
    TAX_DEDUCTIBILITY: 'tax-deductibility',
  }),
} as const;
