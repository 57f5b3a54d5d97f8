/*
 * A button that starts the Firebase sign-out and shows a loader while the store says that it is
 * running.
 */
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { firebaseSignout } from '@/state/login/actions';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';

/** Signs the customer out and opens Home as a guest. */
export function LogoutButton() {
  const dispatch = useAppDispatch();
  // Kept in the store, so a button that is mounted anew during the sign-out is still disabled and
  // can't start a second one.
  const isLoggingOut = useAppSelector((state) => state.userReducer.isLoggingOut);
  return (
    <ButtontWithLoader
      testID="logout-button"
      variant="SECONDARY"
      isLoading={isLoggingOut}
      isDisabled={isLoggingOut}
      onPress={() => void firebaseSignout(dispatch)}
    >
      {translate('profileScreen.buttonCTA')}
    </ButtontWithLoader>
  );
}
