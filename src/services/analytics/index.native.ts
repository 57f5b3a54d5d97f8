import { getAnalytics, setUserId, setUserProperties } from '@react-native-firebase/analytics';

import type { Analytics } from './types';

export type { Analytics, EventParameters } from './types';

export const analytics: Analytics = {
  // The client's function of that name drops the promise, and a refusal with it.
  logEvent: async (name, parameters) => getAnalytics().logEvent(name, parameters),
  setUserId: (userId) => setUserId(getAnalytics(), userId),
  setUserProperties: (properties) => setUserProperties(getAnalytics(), properties),
};
