import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import type { AccountStackParams } from '@/navigation/routes';
import { tabPresses } from '@/navigation/tabPresses';

const CLOSING: readonly string[] = ['GO_BACK', 'POP'];

/**
 * However the page is closed, by its cross, a gesture or the phone's button: it leads back to where it was
 * opened. Left by the tabs, and found again later, it is a page of the Account tab like any other.
 */
export function useReturnToTab(): void {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<AccountStackParams, 'Delivery'>>();
  useEffect(() => {
    // The header can open it again while it is open, with new parameters.
    const openedIn = params?.openedIn;
    if (!openedIn || openedIn === 'AccountTab') return undefined;
    const pressesBefore = tabPresses();
    return navigation.addListener('beforeRemove', ({ data: { action } }) => {
      if (tabPresses() !== pressesBefore || !CLOSING.includes(action.type)) return;
      const tabs = navigation.getParent();
      // First, or the phone's button would lead from there to the Account tab.
      tabs?.goBack();
      tabs?.navigate(openedIn);
    });
  }, [navigation, params]);
}
