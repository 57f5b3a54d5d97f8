import { crashLibrary } from '../vendors.native';
import type { CrashReporter } from './types';

export type { CrashReporter } from './types';

type Library = NonNullable<ReturnType<typeof crashLibrary>>;

/** A reporter that fails must not bring down what reports to it. */
function quietly(report: (library: Library) => unknown) {
  try {
    const library = crashLibrary();
    if (library) Promise.resolve(report(library)).catch(() => undefined);
  } catch {
    // Nothing is left to tell.
  }
}

export const crashReporter: CrashReporter = {
  recordError(error, name) {
    quietly(({ recordError, getCrashlytics }) => recordError(getCrashlytics(), error, name));
  },
  setUserId(userId) {
    quietly(({ setUserId, getCrashlytics }) => setUserId(getCrashlytics(), userId ?? ''));
  },
  setAttribute(name, value) {
    quietly(({ setAttribute, getCrashlytics }) => setAttribute(getCrashlytics(), name, value));
  },
};
