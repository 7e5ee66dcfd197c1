import type { Trace } from '@core/analytics/trace';
import type { NavigationLinkModel } from '../links/navigation-link-model';
import { AlertType } from './alert-type';

/** Its texts are translation keys, or texts that show as they are. */
export interface AlertMessage {
  title?: string | null;
  text: string;
  navigationLink?: NavigationLinkModel | null;
}

/** What one block of messages holds. */
export interface AlertModel {
  /** The colours of the block; without one it has none. */
  alertType?: AlertType;
  icon?: string;
  title?: string;
  titleBottomSheet?: string;
  alertMessages: AlertMessage[];
  /** Published when the messages open in a bottom sheet. */
  bottomSheetTrace?: Trace;
}

const create = (alertType: AlertType, icon: string, texts: readonly string[]): AlertModel => ({
  alertType,
  icon,
  alertMessages: texts.map((text) => ({ text })),
});

export const AlertFactory = {
  create,
  success: (texts: readonly string[]): AlertModel => create('VALID', 'check_circle', texts),
  error: (texts: readonly string[]): AlertModel => create('ERROR', 'report_problem', texts),
  warning: (texts: readonly string[]): AlertModel => create('WARNING', 'warning', texts),
  info: (texts: readonly string[]): AlertModel => create('INFO', 'info', texts),
};
