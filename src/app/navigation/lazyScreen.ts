import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { lazyModule } from '@/components/kit/loading/lazyModule';
import { LoadingView } from '@/components/kit/overlays/LoadingView';
import { fetchParts } from '@/screens/home/lazy/parts';
import { fetchCustomerHome } from '@/screens/home/lazy/customerHome';
import { whenIdle } from '@/utilities/whenIdle';
import type { ScreenName } from './lazyScreen.native';

// A browser reads through all of a script before it runs any of it, so these come in their own.
const screens = lazyModule(() => import('./lazyScreens'));

/** A route whose screen loads when it is first opened. */
export const lazyScreen = <Name extends ScreenName>(
  name: Name,
  options?: NativeStackNavigationOptions,
) => ({
  options,
  screen: screens.component(name, LoadingView),
});

const LONGEST_WAIT = 500;

/** Fetches them ahead of the first press, and of a network that may be gone by then. */
export function fetchScreens(): void {
  // Home is drawn first.
  whenIdle(() => {
    fetchCustomerHome();
    fetchParts();
    screens.preload();
  }, LONGEST_WAIT);
}
