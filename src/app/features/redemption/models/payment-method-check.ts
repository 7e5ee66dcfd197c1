/** What the home page shows before it opens a course; exactly one flag is set. */
export interface PaymentMethodCheck {
  hasNoScreen: boolean;
  hasBlockingScreen: boolean;
  hasRedirectToProfileScreen: boolean;
  hasRedirectToBankDetailsScreen: boolean;
}
