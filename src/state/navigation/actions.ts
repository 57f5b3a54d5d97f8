/*
 * Builds the action that records the current screen and the one before it. Without `screenProps`
 * it carries an empty object, so the reducer needn't handle their absence.
 */
import type { ActionOf } from '../contract';
import type { CurrentScreen } from './reducer';

declare module '../contract' {
  interface Actions {
    'navigation/SET_SCREEN': CurrentScreen;
  }
}

export const setScreen = ({
  screenName,
  previousScreenName,
  screenProps = {},
}: Omit<CurrentScreen, 'screenProps'> &
  Partial<Pick<CurrentScreen, 'screenProps'>>): ActionOf<'navigation/SET_SCREEN'> => ({
  type: 'navigation/SET_SCREEN',
  screenName,
  previousScreenName,
  screenProps,
});
