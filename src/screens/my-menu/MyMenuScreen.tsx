import type { StaticScreenProps } from '@react-navigation/native';
import { useEffect } from 'react';

import { showToast } from '@/components/kit/toasts';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppDispatch } from '@/hooks/store';
import { useHasActiveSubscription, useUserAnonymous } from '@/hooks/user';
import type { MyMenuStackParams } from '@/navigation/routes';
import { clearSearchTerm } from '@/state/search/actions';
import { MyMenuAnonymousScreen } from './views/MyMenuAnonymousScreen';
import { SubscriberMenu } from './views/SubscriberMenu';

/** The first page of the My Menu tab. */
export function MyMenuScreen({
  route: { params },
}: StaticScreenProps<MyMenuStackParams['MyMenu']>) {
  const dispatch = useAppDispatch();
  const isGuest = useUserAnonymous();
  const hasSubscription = useHasActiveSubscription();
  useNotificationMessagingSystem();

  const toast = params?.toast;
  useEffect(() => {
    if (toast?.show) showToast(toast.text, 'top', toast.type);
  }, [toast]);

  useEffect(() => () => dispatch(clearSearchTerm()), [dispatch]);

  return hasSubscription && !isGuest ? (
    <SubscriberMenu params={params} />
  ) : (
    <MyMenuAnonymousScreen />
  );
}
