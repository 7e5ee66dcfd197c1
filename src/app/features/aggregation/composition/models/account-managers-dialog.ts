import type { Type } from '@angular/core';
import type { AccountManagerRecord } from '@core/models/distribution';
import type { DialogData } from '@design-system/dialogs/dialog-data';

export interface AccountManagerDialogGroup {
  /** A translation key. */
  label: string;
  items: AccountManagerRecord[];
}

export interface AccountManagersDialogData {
  title: string;
  items: AccountManagerDialogGroup[];
}

/** What `DialogHelper` needs, with a content that loads when the dialog opens. */
export interface AccountManagersDialog extends Omit<DialogData, 'component' | 'datas'> {
  component: () => Promise<Type<unknown>>;
  datas: AccountManagersDialogData;
}
