/*
 * Picks one of three pages: a placeholder while `isPlanUnknown` holds, the subscriber's menu, or
 * the menu for everybody else. The hooks and effects come before that choice, so the messaging,
 * the toast and the clearing of the search work the same whichever page is drawn.
 */
import type { StaticScreenProps } from '@react-navigation/native';
import { useEffect } from 'react';

import { AwaitedRecord } from '@/components/content/AwaitedRecord';
import { MainPage } from '@/components/frames/MainPage';
import { MyMenuScreenSkeleton } from './placeholders/MyMenuScreenSkeleton';
import { showToast } from '@/components/kit/toasts';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription, useUserAnonymous } from '@/hooks/user';
import type { MyMenuStackParams } from '@/navigation/routes';
import { clearSearchTerm } from '@/state/search/actions';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { MyMenuAnonymousScreen } from './views/MyMenuAnonymousScreen';
import { SubscriberMenu } from './views/SubscriberMenu';

/** The first page of the My Menu tab. */
export function MyMenuScreen({
  route: { params },
}: StaticScreenProps<MyMenuStackParams['MyMenu']>) {
  const dispatch = useAppDispatch();
  const isGuest = useUserAnonymous();
  const hasSubscription = useHasActiveSubscription();
  const isRecordMissing = useAppSelector(isPlanUnknown);
  useNotificationMessagingSystem();

  const toast = params?.toast;
  // Depends on the toast object itself: a redraw with the same params shows nothing again, while a
  // new object with the same text does.
  useEffect(() => {
    if (toast?.show) showToast(toast.text, 'top', toast.type);
  }, [toast]);

  // Nothing happens on arrival. The inner function is the cleanup, which runs when the screen is
  // unmounted.
  useEffect(() => () => dispatch(clearSearchTerm()), [dispatch]);

  // Her delivery days may differ from a guest's, and a dish that she opens there could not be added.
  if (isRecordMissing) {
    return (
      <MainPage testID="my-menu-awaited" headerVisible={false} isWide>
        <AwaitedRecord skeleton={<MyMenuScreenSkeleton isMainPage />} />
      </MainPage>
    );
  }
  // A guest gets the anonymous menu even where a subscription is reported.
  return hasSubscription && !isGuest ? (
    <SubscriberMenu params={params} />
  ) : (
    <MyMenuAnonymousScreen />
  );
}
