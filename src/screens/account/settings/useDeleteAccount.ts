import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { tellNotSaved, useSave } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES } from '@/state/contract';
import { deleteUser, setDismissDeleteUserModal } from '@/state/privacy/actions';
import { selectDeleteAccount } from '@/state/privacy/selectors';

/** The request of the customer who is signed in to have the account deleted. */
export function useDeleteAccount() {
  const store = useAppStore();
  const userId = useCurrentUserId();
  const { state, status, dismissed } = useAppSelector(selectDeleteAccount);

  const tell = (isRequested: boolean) => {
    if (!isRequested) tellNotSaved(translate('deleteAccountConfirmationModal.failure'));
  };
  const { save, isHere } = useSave(
    async () => !!userId && (await ask(store, deleteUser(userId))).ok,
    tell,
  );
  const deleteAccount = async () => {
    // The question may have been closed and opened again meanwhile.
    if (selectDeleteAccount(store.getState()).state === STATES.FETCHING) return;
    const isRequested = await save();
    if (isRequested !== undefined && isHere()) tell(isRequested);
  };

  const setDeleteAccountDismiss = (isDismissed: boolean) => {
    if (userId) store.dispatch(setDismissDeleteUserModal(isDismissed, userId));
  };

  return {
    deleteAccount,
    setDeleteAccountDismiss,
    deleteAccountState: state,
    deleteAccountStatus: status,
    deleteAccountDismissed: dismissed,
  };
}
