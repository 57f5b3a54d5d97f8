/*
 * Reacts to a user record, loaded or newly created, by naming the user in crash reports, deriving
 * the delivery from the record and restarting the refresh of delivery dates. An authorisation
 * leads to the next screen once the permission for messages is known.
 */
import { crashReporter } from '@/services/crashReporter';
import { reactAfter, type StoreAccess } from '../contract';
import { setDeliveryFromUser } from '../delivery/actions';
import { membershipCodeForUser } from '../delivery/subscriber';
import { getPermissions } from '../user/notifications/permissions';
import type { ApiUser } from '../user/types';
import { startDeliveryDateRefresh } from './deliveryDateRefresh';
import { goToNextScreen } from './goToNextScreen';

const setUpUser = ({ user }: { user: ApiUser }, store: StoreAccess): void => {
  // A guest's id is null: undefined takes the last customer's id away, where String would send
  // "null".
  crashReporter.setUserId(user.id ? String(user.id) : undefined);
  crashReporter.setAttribute('membershipCode', user.id ? membershipCodeForUser(user) : 'anonymous');
  store.dispatch(setDeliveryFromUser(user));
  startDeliveryDateRefresh(store);
};

export const loginMiddleware = reactAfter({
  'user/SET': setUpUser,
  'signup/SET_USER_CREATED': setUpUser,
  'login/SET_AUTHORIZATION': ({ isAuthorized }, store) => {
    if (!isAuthorized) return;
    void getPermissions().then((permission) => goToNextScreen(permission, store));
  },
});
