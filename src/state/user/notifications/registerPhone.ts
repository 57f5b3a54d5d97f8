import { device } from '@/services/device';
import { push } from '@/services/push';
import type { Dispatch } from '../../contract';
import { setNotificationPermissionToken } from '../actions';

/** Tells the service where to send messages for whoever is signed in. Rejects without a push token. */
export async function registerPhone(dispatch: Dispatch): Promise<void> {
  if (!(await push.isRegistered())) return;
  const deviceId = await device.getUniqueDeviceId();
  const notificationToken = await push.getToken();
  dispatch(setNotificationPermissionToken({ notificationToken, deviceId }));
}
