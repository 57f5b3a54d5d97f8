import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { LoadingView } from '@/components/kit/overlays/LoadingView';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useUserAnonymous } from '@/hooks/user';
import { navigationRef, openWaitingPrompts } from '@/navigation/navigationRef';
import { UpdateAppScreen } from '@/screens/app/UpdateAppScreen';
import { fetchCustomerHome } from '@/screens/home/lazy/customerHome';
import { STATES } from '@/state/contract';
import { setScreen } from '@/state/navigation/actions';
import { fetchScreens } from './navigation/lazyScreen';
import { Navigation } from './navigation/Navigation';
import { theme } from './navigation/theme';

/** Opens the app once the service has said that this version is still supported. */
export function Starter() {
  const { state, updateRequired } = useAppSelector((root) => root.minAppVersionReducer);
  const reportScreen = useScreenReport();
  useEffect(() => {
    setTimeout(loadNavigation);
  }, []);
  const isCustomer = useUserAnonymous() === false;
  useEffect(() => {
    if (isCustomer) fetchCustomerHome();
  }, [isCustomer]);

  const isAnswered = state === STATES.SUCCESS || state === STATES.ERROR;
  const [isOpen, setIsOpen] = useState(isAnswered);
  // It stays open: a check that was given up may still be sent again.
  if (isAnswered && !isOpen) setIsOpen(true);

  const begin = () => {
    reportScreen();
    openWaitingPrompts();
    fetchScreens();
  };

  if (!isOpen) return <LoadingView />;
  if (state === STATES.SUCCESS && updateRequired) return <UpdateAppScreen />;
  return (
    <Navigation
      ref={keepReference}
      theme={theme}
      documentTitle={BROWSER_TITLE}
      onReady={begin}
      onStateChange={reportScreen}
    />
  );
}

/** Android opens a new window before it ends the old one, which then must not take the reference away. */
function keepReference(navigation: typeof navigationRef.current) {
  if (navigation) navigationRef.current = navigation;
}

const BROWSER_TITLE = {
  // A dialog leaves that of the page beneath.
  formatter: ({ title, headerTitle = '' }: { title?: string; headerTitle?: string } = {}) =>
    title || headerTitle ? `${title || headerTitle} · Vessimo` : document.title,
};

/** A module runs when it is first named. The tabs and Home do so while the version is on its way. */
const loadNavigation = () => Navigation;

/** Writes the focused route into the store whenever its name changes. */
function useScreenReport() {
  const dispatch = useAppDispatch();
  const reported = useRef<string | null>(null);
  return () => {
    const screenName = navigationRef.getCurrentRoute()?.name;
    if (!screenName || screenName === reported.current) return;
    // A phone leaves it up for the field beneath, where it covers the foot of a modal.
    Keyboard.dismiss();
    dispatch(setScreen({ screenName, previousScreenName: reported.current }));
    reported.current = screenName;
  };
}
