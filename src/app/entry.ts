import 'expo';
import { AppRegistry, Platform, type RootTag } from 'react-native';
import { App } from './App';
import { connectBrowserControls } from './browserControls';
import { startUp } from './startUp';

startUp();
connectBrowserControls();

AppRegistry.registerComponent('Vessimo', () => App);
// On a phone its own shell runs the component; in a browser nobody else does. React Native's types
// know the phone's root tags only.
if (Platform.OS === 'web') {
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('Vessimo', { rootTag, initialProps: {} });
}
