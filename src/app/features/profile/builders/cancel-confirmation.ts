import type { ConfirmationPopupOptions } from '@core/events/shell-events';

/** The question before an update page is left with its entries unsent. */
export const cancelConfirmation = (onConfirm: () => void): ConfirmationPopupOptions => ({
  titleKey: 'component.profile.cancel-dialog.title',
  messageKey: 'component.profile.cancel-dialog.message',
  confirmButtonKey: 'component.profile.cancel-dialog.confirm',
  cancelButtonKey: 'component.profile.cancel-dialog.cancel',
  onConfirm,
});
