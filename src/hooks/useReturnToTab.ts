import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import type { AccountStackParams } from '@/navigation/routes';

const CLOSING: readonly string[] = ['GO_BACK', 'POP'];

/** However the page is closed, by its cross, a gesture or the phone's button: it leads back to where it was opened. */
export function useReturnToTab(): void {
  const navigation = useNavigation();
  const { openedIn } = useRoute<RouteProp<AccountStackParams, 'Delivery'>>().params ?? {};
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        const tabs = navigation.getParent();
        if (!openedIn || openedIn === 'AccountTab' || !CLOSING.includes(action.type)) return;
        // First, or the phone's button would lead from there to the Account tab.
        tabs?.goBack();
        tabs?.navigate(openedIn);
      }),
    [navigation, openedIn],
  );
}
