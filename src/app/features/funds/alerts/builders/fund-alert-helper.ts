import type { FundAlertStatus } from '@core/models/fund-values';
import type { Alert } from '@design-system/alerts/alert';
import type { FundDetailModel } from '../../sheet/models/fund-detail';
import type { FundAlertVm } from '../models/fund-alert';

declare module '@core/events/app-events' {
  interface AppEvents {
    /** Asks to confirm the deletion of the alert of the stored fund line. */
    ALERT_DELETE: undefined;
    /** The fund that the sheet shows, or nothing while it shows none. */
    ALERT_FAB_BUTTON: FundDetailModel | undefined;
  }
}

const SUBMIT_LABELS: Readonly<Partial<Record<FundAlertStatus, string>>> = {
  ACTIVE: 'component.fund-alert-management.form.button.update',
  TERMINATED: 'component.fund-alert-management.form.button.update',
  EXPIRED: 'component.fund-alert-management.title.reactivate',
};

export class FundAlertHelper {
  static readonly ALERT_DELETE = 'ALERT_DELETE';
  static readonly ALERT_FAB_BUTTON = 'ALERT_FAB_BUTTON';

  /** A translation key; empty for a cancelled or invalid alert. */
  static getSubmitButtonLabel(alert?: Pick<FundAlertVm, 'status'> | null): string {
    return alert ? (SUBMIT_LABELS[alert.status] ?? '') : 'component.fund-alert-management.form.button.create';
  }

  static buildAlertsMessage(title: string, text?: string): Alert {
    return {
      alertType: 'VALID',
      icon: 'check',
      title,
      alertMessages: text ? [{ title: text, text: '' }] : [],
    };
  }
}
