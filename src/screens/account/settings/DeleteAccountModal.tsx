/*
 * Tells the customer that the deletion request has arrived, and stores that the message was read.
 * The overlay, the button and the back press share one handler, which sets the dismissed flag
 * through useDeleteAccount and then leaves.
 */
import { useIsFocused } from '@react-navigation/native';

import { Button } from '@/components/kit/buttons/Button';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { useBackPress } from '@/components/kit/overlays/useBackPress';
import { BaseText } from '@/components/kit/text/BaseText';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { useDeleteAccount } from './useDeleteAccount';

/** Confirms that the request has arrived. The page below opens it until it is marked as read. */
export function DeleteAccountModal() {
  const closeScreen = useCloseScreen();
  const { setDeleteAccountDismiss } = useDeleteAccount();

  // The flag is set before leaving. PrivacySettingsScreen opens this modal whenever it is focused
  // with a request that isn't dismissed, so without the flag it would come straight back.
  const close = () => {
    setDeleteAccountDismiss(true);
    closeScreen();
  };
  // Without this, a back press could leave the modal with the flag unset.
  useBackPress(useIsFocused(), close);

  return (
    <OverlayContentContainer
      showDarkOverlay
      onOverlayClose={close}
      closeButtonTestID="deleteaccount-modal__close"
      containerStyles="px-4"
      classes="gap-5 px-5 pt-12 pb-6"
    >
      <BaseText
        text={translate('deleteAccountModal.description')}
        numberOfLines={0}
        classes="text-sm text-center"
      />
      <Button testID="delete-account__close" isFullLength onPress={close}>
        {translate('buttons.close')}
      </Button>
    </OverlayContentContainer>
  );
}
