/*
 * Joins the deletion state in the store with the two actions that change it, both tied to the
 * current user's id. Without an id deleteAccount resolves to false and sends nothing, and setting
 * the dismissed flag does nothing.
 */
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { ask } from '@/state/ask';
import { deleteUser, setDismissDeleteUserModal } from '@/state/privacy/actions';
import { selectDeleteAccount } from '@/state/privacy/selectors';

/** Requests the deletion of the customer's account. */
export function useDeleteAccount() {
  // The whole store is needed, not just dispatch, because ask takes it as an argument.
  const store = useAppStore();
  const userId = useCurrentUserId();
  const { state, status, dismissed } = useAppSelector(selectDeleteAccount);

  /** Returns whether the service has accepted the request. */
  const deleteAccount = async (): Promise<boolean> =>
    !!userId && (await ask(store, deleteUser(userId))).ok;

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
