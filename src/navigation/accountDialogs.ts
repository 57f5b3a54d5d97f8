/** Unlike the dialogs above all tabs, those of the Account tab leave the tab bar in sight. */
export const ACCOUNT_DIALOGS = [
  'DeleteAccountConfirmationModal',
  'CancellationConfirmationModal',
  'DeleteAccountModal',
  'RescheduleModal',
] as const;

export const isAccountDialog = (name?: string): boolean =>
  ACCOUNT_DIALOGS.some((dialog) => dialog === name);
