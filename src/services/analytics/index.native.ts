import { analyticsLibrary } from '../vendors.native';
import type { Analytics } from './types';

export type { Analytics, EventParameters } from './types';

export const analytics: Analytics = {
  // The library's function of that name drops the promise, and a refusal with it.
  logEvent: async (name, parameters) =>
    analyticsLibrary()?.getAnalytics().logEvent(name, parameters),
  async setUserId(userId) {
    const library = analyticsLibrary();
    await library?.setUserId(library.getAnalytics(), userId);
  },
  // One by one: an iPhone hands on no `null` within an object, and the value that it ends would stay.
  async setUserProperties(properties) {
    const library = analyticsLibrary();
    await Promise.all(
      Object.entries(properties).map(([name, value]) =>
        library?.setUserProperty(library.getAnalytics(), name, value),
      ),
    );
  },
};
