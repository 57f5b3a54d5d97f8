import { showErrorToast } from '@/components/kit/toasts';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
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

  const deleteAccount = async () => {
    // Two presses can come before the next drawing.
    if (selectDeleteAccount(store.getState()).state === STATES.FETCHING) return;
    const answer = userId ? await ask(store, deleteUser(userId)) : undefined;
    // A toast, because the question may have been closed meanwhile.
    if (!answer?.ok) showErrorToast({ text: translate('deleteAccountConfirmationModal.failure') });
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
