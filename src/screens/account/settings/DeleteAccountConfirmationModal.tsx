/*
 * Asks the customer to confirm, then sends the deletion request by handing deleteAccount to
 * useSave. An outcome of false shows an error inside the modal, while a deletion status in the
 * store closes it. The toast text is chosen by a function outside the component, which looks at
 * the route that is current at that moment. Customers with an active flex subscription also get a
 * warning and a link that swaps this modal for a cancellation screen.
 */
import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import { useCurrentUser } from '@/hooks/user';
import { showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { navigationRef } from '@/navigation/navigationRef';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { QuietLink } from '../QuietLink';
import { useDeleteAccount } from './useDeleteAccount';

/**
 * Lives at module level so that useSave gets the same map after the modal is closed and opened
 * again. A map created inside the component would be a new one on every render.
 */
const DELETIONS: SavePlace<void, boolean> = new WeakMap();

/** Pages that show the confirmation themselves. */
const HAS_NOTICE: readonly string[] = ['PrivacySettings', 'DeleteAccountModal'];

/**
 * Gets the boolean that deleteAccount resolves to. It is a plain function and can't use hooks, so
 * it reads the route from navigationRef when it is called. A failure gives a toast on any route, a
 * success only where the route isn't in HAS_NOTICE.
 */
function tellWhoLeft(isRequested: boolean): void {
  if (!isRequested) showNotSavedToast(translate('deleteAccountConfirmationModal.failure'));
  else if (!HAS_NOTICE.includes(navigationRef.getCurrentRoute()?.name ?? '')) {
    // This is the text PrivacySettingsScreen shows in place of its delete link, so a toast on
    // 'PrivacySettings' would say the same thing twice.
    showSavedToast(translate('privacySettingsScreen.cards.privacy.deleteAccountPending'));
  }
}

/** Asks for confirmation before the deletion is requested. Shows which account it is. */
export function DeleteAccountConfirmationModal() {
  const close = useCloseScreen();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isSubscriber = useHasActiveFlexSubscription();
  const canCancelHere = useRemoteConfigValue(remoteConfigKeys.MOBILE_CANCELLATION_ENABLED);
  // Both values are route names for StackActions.replace below. Because it replaces this modal,
  // going back from the cancellation doesn't land on the deletion question again.
  const cancellation = canCancelHere
    ? 'CancelSubscriptionBenefits'
    : 'CancellationConfirmationModal';
  const email = useCurrentUser()?.email;
  const { deleteAccount, deleteAccountStatus } = useDeleteAccount();
  // The outcome is compared strictly with false below, so the error stays hidden as long as there
  // is no result yet.
  const { save, isSaving, outcome } = useSave({
    task: deleteAccount,
    tellWhoLeft,
    place: DELETIONS,
  });

  // Closing depends on the status in the store and not on the outcome, so the modal also closes if
  // a request was already known when it opened. While another screen has the focus it waits. The
  // focus is a dependency, so the check runs again when it returns.
  useEffect(() => {
    if (deleteAccountStatus && isFocused) close();
  }, [deleteAccountStatus, isFocused, close]);

  return (
    <OverlayContentContainer
      showDarkOverlay
      onOverlayClose={close}
      closeButtonTestID="deleteaccountconfirmation-modal__close"
      containerStyles="px-4"
      classes="px-0 pt-10 pb-0 max-h-11/12"
    >
      <ScrollView contentContainerStyle={tailwind('gap-3 px-5 pb-6')}>
        <TitleText
          role="heading"
          text={translate('deleteAccountConfirmationModal.title')}
          classes="text-xl text-center"
        />
        <BaseText
          text={translate('deleteAccountConfirmationModal.description')}
          classes="text-sm text-center"
        />
        <TitleText text={email} classes="text-sm text-center mb-2" />
        {isSubscriber && (
          <View>
            <Alert
              type={TYPES.WARN}
              desc={translate('deleteAccountConfirmationModal.boxesGoOn')}
              numberOfLines={0}
            />
            <QuietLink
              text={translate('cancellationConfirmation.cancelSubscriptionCTA')}
              onPress={() => navigation.dispatch(StackActions.replace(cancellation))}
            />
          </View>
        )}
        {outcome === false && (
          <Alert type={TYPES.ERROR} desc={translate('deleteAccountConfirmationModal.failure')} />
        )}
        <ButtontWithLoader
          testID="delete-account__confirm"
          isLoading={isSaving}
          isDisabled={isSaving}
          onPress={() => save()}
        >
          {translate('buttons.confirm')}
        </ButtontWithLoader>
        <Button testID="delete-account__cancel" variant="SECONDARY" isFullLength onPress={close}>
          {translate('buttons.cancel')}
        </Button>
      </ScrollView>
    </OverlayContentContainer>
  );
}
