/*
 * Turns analytics calls into reports for `sendReport`. Events have their own sink, while the user
 * id and the properties share one and are told apart by `name`.
 */
import { sendReport } from '../sendReport';
import type { Analytics } from './types';

export type { Analytics, EventParameters } from './types';

export const analytics: Analytics = {
  logEvent: (name, parameters = {}) =>
    sendReport('analytics', { sink: 'events', name, parameters }),
  setUserId: (userId) =>
    sendReport('analytics', { sink: 'userProperties', name: 'setUserId', parameters: { userId } }),
  setUserProperties: (parameters) =>
    sendReport('analytics', { sink: 'userProperties', name: 'setUserProperties', parameters }),
};
