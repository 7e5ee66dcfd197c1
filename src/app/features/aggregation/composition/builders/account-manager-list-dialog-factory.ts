/*
 * Describes the dialog that lists account managers, grouped by type in a fixed order. The
 * description holds texts, data and actions, and a function that loads the component, so the
 * dialog's code is fetched only when that function is called.
 */
import { Injectable } from '@angular/core';
import type { AccountManagerRecord } from '@core/models/distribution';
import type { AccountManagersDialog, AccountManagersDialogData } from '../models/account-managers-dialog';

const TEXTS = 'component.aggregator.account-managers-dialog';

/** In the order of the dialog. */
const GROUPS = [
  ['EMPLOYEE_SAVING', `${TEXTS}.employee-saving`],
  ['COLLECTIVE_INSURANCE', `${TEXTS}.collective-insurance`],
  ['CUSTODIAN', `${TEXTS}.custodian`],
  ['OTHER', `${TEXTS}.other`],
] as const;

/**
 * Null and undefined are accepted, so callers can pass a list that has not arrived.
 */
type Managers = readonly AccountManagerRecord[] | null | undefined;

@Injectable({ providedIn: 'root' })
export class AccountManagerListDialogFactory {
  buildDialog(managers: Managers): AccountManagersDialog | undefined {
    // Without managers there is no dialog to open, and undefined tells the caller so.
    if (!managers?.length) return undefined;
    return {
      component: () =>
        import('../components/account-manager-list-dialog-component').then(
          (m) => m.AccountManagerListDialogComponent,
        ),
      title: `${TEXTS}.title`,
      datas: this.buildDialogInputData(managers),
      actions: [{ name: 'component.common.i-quit', noResult: true, submit: false }],
    };
  }

  /** Managers of an unknown type are left out. */
  buildDialogInputData(managers: Managers): AccountManagersDialogData {
    // Each group keeps its managers in the order received, and groups left empty are dropped. A
    // manager whose company has no label is skipped as well: two labelled CUSTODIAN entries and an
    // unlabelled OTHER give one group of two.
    return {
      title: `${TEXTS}.title`,
      items: GROUPS.map(([type, label]) => ({
        label,
        items: (managers ?? []).filter((manager) => manager.type === type && manager.company?.label),
      })).filter(({ items }) => items.length),
    };
  }
}
