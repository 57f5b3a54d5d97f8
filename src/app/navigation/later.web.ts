import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { fetchedCode } from '@/components/kit/loading/fetchedCode';
import { LoadingView } from '@/components/kit/overlays/LoadingView';
import { fetchCustomerHome } from '@/screens/home/laterCustomerHome';
import type { ScreenName } from './later';

// A browser reads through all of a script before it runs any of it, so these come in their own.
const screens = fetchedCode(() => import('./laterScreens'));

/** A route whose screen loads when it is first opened. */
export const later = (name: ScreenName, options?: NativeStackNavigationOptions) => ({
  options,
  screen: screens.component(name, LoadingView),
});

/** Fetches them ahead of the first press, and of a network that may be gone by then. */
export function fetchScreens(): void {
  fetchCustomerHome();
  screens.fetchAhead();
}
