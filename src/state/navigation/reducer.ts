import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    navigationReducer: NavigationState;
  }
}

/** The focused route: always the deepest one ("Home"), never a tab or its navigator. */
export interface CurrentScreen {
  screenName: string;
  /** Null for the first screen of a run. */
  previousScreenName: string | null;
  screenProps: Readonly<Record<string, never>>;
}

/** Empty until the first screen shows. */
export type NavigationState = Partial<CurrentScreen>;

export const navigationReducer = createReducer<NavigationState>(
  {},
  {
    'navigation/SET_SCREEN': (_, { screenName, previousScreenName, screenProps }) => ({
      screenName,
      previousScreenName,
      screenProps,
    }),
  },
);
