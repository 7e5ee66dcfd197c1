import type { Trace } from '@core/analytics/trace';
import type { NavigationLink } from '../links/navigation-link';
import { AlertType } from './alert-type';

/** Its texts are translation keys, or texts that show as they are. */
export interface AlertMessage {
  title?: string | null;
  text: string;
  navigationLink?: NavigationLink | null;
}

/** What one block of messages holds. */
export interface Alert {
  /** The colours of the block; without one it has none. */
  alertType?: AlertType;
  icon?: string;
  title?: string;
  titleBottomSheet?: string;
  alertMessages: AlertMessage[];
  /** Published when the messages open in a bottom sheet. */
  bottomSheetTrace?: Trace;
}

/** A notice that one page leaves for another to show. */
export interface AlertNotifications {
  alertMessages: Alert;
}

const create = (alertType: AlertType, icon: string, texts: readonly string[]): Alert => ({
  alertType,
  icon,
  alertMessages: texts.map((text) => ({ text })),
});

export const AlertFactory = {
  create,
  success: (texts: readonly string[]): Alert => create('VALID', 'check_circle', texts),
  error: (texts: readonly string[]): Alert => create('ERROR', 'report_problem', texts),
  warning: (texts: readonly string[]): Alert => create('WARNING', 'warning', texts),
  info: (texts: readonly string[]): Alert => create('INFO', 'info', texts),
};
