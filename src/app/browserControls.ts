import { CommonActions } from '@react-navigation/native';
import { enableScreens } from 'react-native-screens';
import { DEBOUNCE_TIME } from '@/components/kit/buttons/useDebouncedPress';
import { getLanguageCode } from '@/i18n/language';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/services/device';
import { vessimoPhone } from '@/services/device/browserPhone';
import { giveFocusBack } from './keyboardFocus/giveFocusBack';
import { keepFocusInSight } from './keyboardFocus/keepFocusInSight';
import { keepFocusWhileDisabled } from './keyboardFocus/keepFocusWhileDisabled';

declare global {
  interface Window {
    /** Opens any route by its name, as the app itself does. For tests, the frame and the browser's console. */
    openRoute?: (name: string, params?: object) => void;
    /** How long the app takes further presses of a control for the same one. For tests. */
    debounceTime?: number;
  }
}

/**
 * Gives the browser what a phone's shell gives the app: a back button that walks through its screens.
 * The browser's own back button is one; without this it would leave the app at the first press.
 */
export function connectBrowserControls(): void {
  // As on a phone, a tab that is not open is out of the page, and so out of the keyboard's way.
  enableScreens();
  document.documentElement.lang = getLanguageCode();
  giveFocusBack();
  keepFocusWhileDisabled();
  keepFocusInSight();

  device.onBackPress(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
    navigationRef.goBack();
    return true;
  });

  // One entry lies over the app's own: going back takes it away, and it is laid down again. The first press lays
  // it: browsers pass over what a page adds before. To them, Alt and Escape are no presses.
  const layEntry = () => {
    if (!history.state && navigator.userActivation.hasBeenActive) {
      history.pushState('over the app', '');
    }
  };
  for (const press of ['click', 'keydown']) window.addEventListener(press, layEntry, true);
  window.addEventListener('popstate', () => {
    // The person went forward, to that entry.
    if (history.state) return;
    if (vessimoPhone.pressBack()) layEntry();
    else history.back();
  });

  window.debounceTime = DEBOUNCE_TIME;
  window.openRoute = (name, params) =>
    navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
}
