import type { AppMiddleware } from '../contract';
import { fetchUser } from '../user/actions';

/** What the customer changed on the service's web pages reaches the store when the page is left. */
export const navigationMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const { screenName: leaving } = getState().navigationReducer;
    next(action);
    if (action.type !== 'navigation/SET_SCREEN' || leaving !== 'WebView') return;
    const { userReducer, locationReducer } = getState();
    const { address } = userReducer;
    dispatch(
      fetchUser({
        params: {
          postal_code: address?.id ? address.postalCode : locationReducer.location?.postal,
        },
      }),
    );
  };
