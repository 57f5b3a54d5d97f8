/*
 * Begins the start-up work, then registers the root component.
 */
import { AppRegistry } from 'react-native';
import { App } from './App';
import { startUp } from './startUp';

export function start(): void {
  void startUp();
  AppRegistry.registerComponent('Vessimo', () => App);
}
