import {
  getCrashlytics,
  recordError,
  setAttribute,
  setUserId,
} from '@react-native-firebase/crashlytics';

import type { CrashReporter } from './types';

export type { CrashReporter } from './types';

/** A reporter that is not configured in this build must not bring down what reports to it. */
function quietly(report: () => unknown) {
  try {
    Promise.resolve(report()).catch(() => undefined);
  } catch {
    // Nothing is left to tell.
  }
}

export const crashReporter: CrashReporter = {
  recordError(error, name) {
    quietly(() => recordError(getCrashlytics(), error, name));
  },
  setUserId(userId) {
    quietly(() => setUserId(getCrashlytics(), userId ?? ''));
  },
  setAttribute(name, value) {
    quietly(() => setAttribute(getCrashlytics(), name, value));
  },
};
