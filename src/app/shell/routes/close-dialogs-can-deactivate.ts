import { inject } from '@angular/core';
import { MatDialog, MatDialogState } from '@angular/material/dialog';
import { PageStack } from '@core/navigation/page-stack';

/**
 * With a dialog open, "back" or a link only closes it and the page stays. A navigation to a new first page, such as
 * the logout, goes on: nothing may hold an employee on a page that they have left.
 */
export const CloseDialogsCanDeactivate = (): boolean => {
  const dialogs = inject(MatDialog);
  if (!dialogs.openDialogs.some((dialog) => dialog.getState() === MatDialogState.OPEN)) return true;
  dialogs.closeAll();
  return inject(PageStack).pendingMove === 'root';
};
