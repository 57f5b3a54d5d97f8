import type { AppMiddleware } from '../contract';
import { fetchUserAtHome } from '../user/fetchUserAtHome';

/** What the customer changed on the service's web pages reaches the store when the page is left. */
export const navigationMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const { screenName: leaving } = getState().navigationReducer;
    next(action);
    if (action.type === 'navigation/SET_SCREEN' && leaving === 'WebView') {
      dispatch(fetchUserAtHome(getState()));
    }
  };
