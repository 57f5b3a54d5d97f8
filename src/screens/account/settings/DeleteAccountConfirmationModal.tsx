import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { Button } from '@/components/kit/buttons/Button';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { useDeleteAccount } from './useDeleteAccount';

/** Asks before the deletion is requested, and names the account. */
export function DeleteAccountConfirmationModal() {
  const close = useCloseScreen();
  const isFocused = useIsFocused();
  const email = useCurrentUser()?.email;
  const { deleteAccount, deleteAccountState, deleteAccountStatus } = useDeleteAccount();
  const isBusy = deleteAccountState === STATES.FETCHING;

  useEffect(() => {
    if (deleteAccountStatus && isFocused) close();
  }, [deleteAccountStatus, isFocused, close]);

  return (
    <OverlayContentContainer
      showDarkOverlay
      onOverlayClose={close}
      closeButtonTestID="deleteaccountconfirmation-modal__close"
      containerStyles="px-4"
      classes="gap-3 px-5 pt-10 pb-6"
    >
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
      <ButtontWithLoader
        testID="delete-account__confirm"
        isLoading={isBusy}
        isDisabled={isBusy}
        onPress={() => void deleteAccount()}
      >
        {translate('buttons.confirm')}
      </ButtontWithLoader>
      <Button testID="delete-account__cancel" variant="SECONDARY" isFullLength onPress={close}>
        {translate('buttons.cancel')}
      </Button>
    </OverlayContentContainer>
  );
}
