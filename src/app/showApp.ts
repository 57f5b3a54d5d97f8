import 'expo';
import { AppRegistry, type RootTag } from 'react-native';
import { fetchCustomerHome } from '@/screens/home/lazy/customerHome';
import { store } from '@/store/store';
import { App } from './App';
import { connectBrowserControls } from './browserControls';

/** In milliseconds. An answer that comes within them spares the person a spinner that flickers. */
const LONGEST_WAIT = 100;

/** On a phone its own shell runs the app's component; in a browser nobody else does. */
export async function showApp(versionCheck: Promise<void>): Promise<void> {
  // The saved slices are back by now. A returning customer's Home travels meanwhile, too.
  if (store.getState().userReducer.isAnonymous === false) fetchCustomerHome();
  connectBrowserControls();
  AppRegistry.registerComponent('Vessimo', () => App);
  await Promise.race([versionCheck, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  // React Native's types know the phone's root tags only.
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('Vessimo', { rootTag, initialProps: {} });
}
