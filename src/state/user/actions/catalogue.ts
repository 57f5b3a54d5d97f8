/*
 * Builds the actions that hold which week of the menu is selected and for which plan the menu is
 * shown. They carry data and make no request.
 */
import type { ActionOf } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'user/UPDATE/SELECTED_WEEK_NUMBER': { index: number };
    'user/UPDATE/SELECTED_WEEK_NUMBER_TO_DEFAULT': {};
    'user/SET_USER_PLAN_CATALOG': { userPlanForCatalog: string };
  }
}

/** The menu shows the week that lies `index` weeks after the customer's first one. */
export const updateSelectedWeekNumber = (
  index: number,
): ActionOf<'user/UPDATE/SELECTED_WEEK_NUMBER'> => ({
  type: 'user/UPDATE/SELECTED_WEEK_NUMBER',
  index,
});

/**
 * Carries no index, so the default week is for the reducer to determine.
 */
export const updateSelectedWeekNumberToDefault =
  (): ActionOf<'user/UPDATE/SELECTED_WEEK_NUMBER_TO_DEFAULT'> => ({
    type: 'user/UPDATE/SELECTED_WEEK_NUMBER_TO_DEFAULT',
  });

export const setUserPlanForCatalog = (
  userPlanForCatalog: string,
): ActionOf<'user/SET_USER_PLAN_CATALOG'> => ({
  type: 'user/SET_USER_PLAN_CATALOG',
  userPlanForCatalog,
});
