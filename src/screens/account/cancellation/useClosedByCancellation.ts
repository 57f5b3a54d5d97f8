import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useAppSelector } from '@/hooks/store';
import { showSavedToast } from '@/hooks/useSave';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import type { AccountStackParams } from '@/navigation/routes';
import { isFlexSubscriber } from '@/state/delivery/subscriber';

/** Closes a page of the cancellation once the subscription has ended. */
export function useClosedByCancellation(page: keyof AccountStackParams): void {
  const navigation = useNavigation();
  // Signing out also removes the subscription from the store, but doesn't cancel it.
  const hasNone = useAppSelector(
    ({ userReducer: { user } }) => !!user?.id && !isFlexSubscriber(user),
  );
  const [hadNone] = useState(hasNone);
  useEffect(() => {
    if (hadNone || !hasNone) return;
    navigation.dispatch(closing(page));
    showSavedToast(translate('cancelSubscriptionReasonsScreen.done.title'));
  }, [hadNone, hasNone, navigation, page]);
}
