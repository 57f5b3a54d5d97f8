/*
 * Shows a card that leads to the phone's settings and, if remote config offers it, one that leads
 * to the privacy page. Alongside, a hook reads the notification permission on each focus and opens
 * 'EnablePermissions' if the customer was never asked.
 */
import { useFocusEffect, useNavigation, type NavigationProp } from '@react-navigation/native';
import Bell from 'lucide-react-native/icons/bell';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useCallback, useEffect, useState } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { useAccountNavigation } from '@/hooks/navigation';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { device } from '@/services/device';
import { NOTIFICATION_PERMISSIONS, type NotificationPermission } from '@/services/permissions';
import { getPermissions } from '@/state/user/notifications/permissions';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { CARD_ICON, ProfileScreenCard } from '../ProfileScreenCard';

export function SettingsScreen() {
  const openInAccount = useAccountNavigation();
  // Converted to a boolean because it stands before && in the JSX, where a value such as 0 would
  // be rendered instead of skipped.
  const offersDeletion = Boolean(useRemoteConfigValue(remoteConfigKeys.DELETE_ACCOUNT_SETTING));
  useNotificationPrompt();
  return (
    <SecondaryPage title={translate('settings.pageTitle')} hasTabs>
      <ProfileScreenCard
        icon={<Bell {...CARD_ICON} />}
        title={translate('settings.cards.notifications.title')}
        description={translate('settings.cards.notifications.desc')}
        onPress={() => device.openSettings()}
      />
      {offersDeletion && (
        <ProfileScreenCard
          icon={<ShieldCheck {...CARD_ICON} />}
          title={translate('settings.cards.privacy.title')}
          description={translate('settings.cards.privacy.desc')}
          onPress={() => openInAccount('PrivacySettings')}
        />
      )}
    </SecondaryPage>
  );
}

/** If the app has never asked, the phone's settings have no switch for it. Then it asks first. */
function useNotificationPrompt() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  // Undefined until the first read has finished, so nothing opens before the answer is known.
  const [permission, setPermission] = useState<NotificationPermission>();

  // The empty dependency list keeps the callback the same, since useFocusEffect runs again
  // whenever its callback changes. The void keeps the promise from being returned, as a returned
  // value is taken for a cleanup function.
  useFocusEffect(useCallback(() => void getPermissions().then(setPermission), []));

  // Kept apart from the read so that it only runs when the value changes. Coming back without an
  // answer stores NOT_DETERMINED again, which is no change, so the customer isn't sent away a
  // second time.
  useEffect(() => {
    if (permission === NOTIFICATION_PERMISSIONS.NOT_DETERMINED) {
      navigation.navigate('EnablePermissions');
    }
  }, [navigation, permission]);
}
