import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import * as screens from './lazyScreens';

export type ScreenName = keyof typeof screens;

/** A route whose screen loads when it is first opened: a module runs when it is first named. */
export const lazyScreen = <Name extends ScreenName>(
  name: Name,
  options?: NativeStackNavigationOptions,
) => ({
  options,
  get screen() {
    // oxlint-disable-next-line import/namespace -- the type of the name vouches for it
    return screens[name];
  },
});

/** A phone has all its screens built in. */
export function fetchScreens(): void {}
