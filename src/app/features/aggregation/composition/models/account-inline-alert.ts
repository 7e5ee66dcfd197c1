import type { AlertType } from '@design-system/alerts/alert-type';
import type { NavigationLink } from '@design-system/links/navigation-link';

/** What one line says about an account. */
export interface AccountInlineAlert {
  /** Of the account. */
  id: string;
  text: string;
  alertType: AlertType;
  icon: string;
  navigationLink?: NavigationLink;
}
