/*
 * Declares the routes for the steps between the choice of an investment and its payment, each with
 * a lazy import so that a page's code is fetched only when needed. The helpers amountPage,
 * flowPage and mandatePage build the entries from a path, an import and options such as title, way
 * back, guards and log code. Routes marked ownHeader give no title or way back here; the mandate
 * selection, for one, sets them itself. The card payment entry is spread to add canDeactivate,
 * which asks the page whether it can be left and agrees if there is no page instance. That page is
 * imported as a type only, which keeps it out of this bundle.
 */
import type { Routes } from '@angular/router';
import { InvestmentMobileTraces, InvestmentTraceCode } from '@core/analytics/catalogue/investment-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { requireChosenDocument } from '@features/controls/public';
import type { BankCardPaymentPage } from './card-form/bank-card-payment-page';
import { amountPage, flowPage, mandatePage } from '../flow-page';

/**
 * Start of the translation keys for the titles outside the identity check: with
 * '.payment-mode.breadcrumb' added it gives 'component.investment.payment-mode.breadcrumb'. Both
 * calendar routes build the same key from it, and the mandate recap uses the key that the mandate
 * selection page sets in its own header, so those steps keep one title throughout.
 */
const TEXTS = 'component.investment';
/**
 * A complete key, because it lies under 'page.kyc' and not under the prefix above. The
 * verification and upload routes share it, so the title stays the same from one to the other while
 * the way back differs: upload returns to verification, and verification returns to the product
 * choice.
 */
const IDENTITY_TITLE = 'page.kyc.identity-verification.title';

/** The regulatory controls, the payment mode and its calendar, the mandate and the bank cards. */
export const meansRoutes: Routes = [
  amountPage(
    VoluntaryPaymentRoute.PROVIDE_INFORMATION_FULL,
    () => import('./controls/provide-information-page').then((m) => m.ProvideInformationPage),
    {
      title: `${TEXTS}.product-choice.punctual-investment`,
      back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
      log: MobileLogFeatureCode.WEALTH_PAGE,
    },
  ),
  amountPage(
    VoluntaryPaymentRoute.IDENTITY_VERIFICATION_FULL,
    () => import('./controls/identity-verification-page').then((m) => m.IdentityVerificationPage),
    {
      title: IDENTITY_TITLE,
      back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
      log: MobileLogFeatureCode.EP_IDENTITY_DOCUMENT,
    },
  ),
  amountPage(
    VoluntaryPaymentRoute.IDENTITY_VERIFICATION_UPLOAD_FULL,
    () => import('./controls/identity-upload-page').then((m) => m.IdentityUploadPage),
    {
      title: IDENTITY_TITLE,
      back: VoluntaryPaymentRoute.IDENTITY_VERIFICATION_FULL,
      guards: [requireChosenDocument(VoluntaryPaymentRoute.IDENTITY_VERIFICATION_FULL)],
    },
  ),
  amountPage(
    VoluntaryPaymentRoute.PAYMENT_MODE_FULL,
    () => import('./mode/payment-mode-page').then((m) => m.PaymentModePage),
    {
      title: `${TEXTS}.payment-mode.breadcrumb`,
      back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
      log: MobileLogFeatureCode.PAYMENT_MODE,
    },
  ),
  amountPage(
    VoluntaryPaymentRoute.FORCAST_CALENDAR_FULL,
    () => import('./calendar/forcast-calendar-pages').then((m) => m.ForcastCalendarPage),
    { title: `${TEXTS}.forcast-calendar.breadcrumb`, back: VoluntaryPaymentRoute.PAYMENT_MODE_FULL },
  ),
  amountPage(
    VoluntaryPaymentRoute.FORCAST_CALENDAR_RECAP_FULL,
    () => import('./calendar/forcast-calendar-pages').then((m) => m.ForcastCalendarRecapPage),
    { title: `${TEXTS}.forcast-calendar.breadcrumb`, back: VoluntaryPaymentRoute.RECAP_FULL },
  ),
  flowPage(
    VoluntaryPaymentRoute.MANDATE_SELECTION_FULL,
    () => import('./mandate/mandate-selection-page').then((m) => m.MandateSelectionPage),
    { ownHeader: true, log: MobileLogFeatureCode.MANDATE_SELECTION },
  ),
  mandatePage(
    VoluntaryPaymentRoute.MANDATE_RECAP_FULL,
    () => import('./mandate/mandate-recap-page').then((m) => m.MandateRecapPage),
    {
      title: `${TEXTS}.payment-option.mandate-form.breadcrumb`,
      back: VoluntaryPaymentRoute.MANDATE_SELECTION_FULL,
      log: MobileLogFeatureCode.MANDATE_RECAP,
    },
  ),
  amountPage(
    VoluntaryPaymentRoute.BANK_CARD_SELECTION_FULL,
    () => import('./saved-cards/bank-card-selection-page').then((m) => m.BankCardSelectionPage),
    {
      title: `${TEXTS}.bank-card-selection.breadcrumb`,
      back: VoluntaryPaymentRoute.RECAP_FULL,
      blockingMessages: 'BANK_CARD_SELECTION',
      trace: InvestmentMobileTraces[InvestmentTraceCode.INVESTMENT_BANK_CARD_MOBILE_SCREEN],
      log: MobileLogFeatureCode.BANK_CARD_SELECTION,
    },
  ),
  flowPage(
    VoluntaryPaymentRoute.BANK_CARD_MANAGEMENT_FULL,
    () => import('./saved-cards/bank-card-management-page').then((m) => m.BankCardManagementPage),
    {
      title: `${TEXTS}.bank-card-management.breadcrumb`,
      back: VoluntaryPaymentRoute.BANK_CARD_SELECTION_FULL,
      blockingMessages: 'BANK_CARD_MANAGEMENT',
      guards: [
        mountOverlay(() => import('./saved-cards/page-delete-bank-card').then((m) => m.PageDeleteBankCard)),
      ],
      trace: InvestmentMobileTraces[InvestmentTraceCode.INVESTMENT_BANK_CARD_MANAGEMENT_SCREEN],
      log: MobileLogFeatureCode.BANK_CARD_MANAGEMENT,
    },
  ),
  {
    ...amountPage(
      VoluntaryPaymentRoute.BANK_CARD_PAYMENT_FULL,
      () => import('./card-form/bank-card-payment-page').then((m) => m.BankCardPaymentPage),
      { ownHeader: true, blockingMessages: 'BANK_CARD_PAYMENT', log: MobileLogFeatureCode.BANK_CARD_PAYMENT },
    ),
    canDeactivate: [(cardPage: BankCardPaymentPage | null) => cardPage?.canLeave() ?? true],
  },
];
