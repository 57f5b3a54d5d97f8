/*
 * Offers the way out of a subscription and the way to delete the account, each through a modal.
 * The deletion state from useDeleteAccount decides whether the delete link or a pending text is
 * shown. The same state, together with the focus, decides when DeleteAccountModal opens by itself.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Button } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { BaseText } from '@/components/kit/text/BaseText';
import { useAccountNavigation } from '@/hooks/navigation';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { QuietLink } from '../QuietLink';
import { useDeleteAccount } from './useDeleteAccount';

/** Cancels the subscription, or requests the deletion of the account. */
export function PrivacySettingsScreen() {
  const open = useAccountNavigation();
  const isFocused = useIsFocused();
  // Either of the two checks is enough to show the unsubscribe button.
  const hasWeeklyBoxes = useHasActiveFlexSubscription();
  const hasSubscription = useHasActiveSubscription();
  const { deleteAccountStatus: isRequested, deleteAccountDismissed } = useDeleteAccount();

  // Only while this page is focused, so that it never pulls the customer back from another tab.
  const isNoticeDue = isFocused && isRequested && !deleteAccountDismissed;
  // Runs when isNoticeDue changes. After a request it becomes true on focus and opens the modal,
  // and it turns false as the modal takes the focus. If the customer returns with the flag still
  // unset, it becomes true again and the modal opens once more.
  useEffect(() => {
    if (isNoticeDue) open('DeleteAccountModal');
  }, [isNoticeDue, open]);

  // Once a deletion is requested, the pending text takes the place of the link, so a second
  // request can't be started from here.
  return (
    <SecondaryPage
      title={translate('privacySettingsScreen.title')}
      headingText={translate('privacySettingsScreen.cards.privacy.title')}
      hasTabs
    >
      <Card classes="pt-5 pb-3">
        <BaseText
          text={translate('privacySettingsScreen.areYouSure')}
          numberOfLines={0}
          classes="text-sm mb-5"
        />
        {(hasWeeklyBoxes || hasSubscription) && (
          <Button
            testID="unsubscribe-button"
            isFullLength
            onPress={() => open('CancellationConfirmationModal')}
          >
            {translate('buttons.unsubscribe')}
          </Button>
        )}
        {isRequested ? (
          <BaseText
            text={translate('privacySettingsScreen.cards.privacy.deleteAccountPending')}
            classes="text-sm text-red-500 text-center mt-3 py-3"
          />
        ) : (
          <QuietLink
            text={translate('privacySettingsScreen.cards.privacy.deleteAccount')}
            onPress={() => open('DeleteAccountConfirmationModal')}
          />
        )}
      </Card>
    </SecondaryPage>
  );
}
