import { AppRegistry, Platform, type RootTag } from 'react-native';
import { fetchCustomerHome } from '@/screens/home/later/customerHome';
import { store } from '@/store/store';
import { App } from './App';
import { connectBrowserControls } from './browserControls';
import { startUp } from './startUp';

/** In milliseconds. An answer that comes within them spares the person a spinner that flickers. */
const LONGEST_WAIT = 100;

export function start(): void {
  const versionCheck = startUp();
  AppRegistry.registerComponent('Vessimo', () => App);
  // On a phone its own shell runs the component; in a browser nobody else does. In a turn of its own:
  // by then the version has been asked for, and travels while the screens' code loads.
  if (Platform.OS === 'web') setTimeout(() => void runInBrowser(versionCheck));
}

async function runInBrowser(versionCheck: Promise<void>): Promise<void> {
  // The saved slices are back by now. A returning customer's Home travels meanwhile, too.
  if (store.getState().userReducer.isAnonymous === false) fetchCustomerHome();
  connectBrowserControls();
  await Promise.race([versionCheck, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  // React Native's types know the phone's root tags only.
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('Vessimo', { rootTag, initialProps: {} });
}
