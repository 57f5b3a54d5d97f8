import { sendReport } from '../sendReport';
import type { CrashReporter } from './types';

export type { CrashReporter } from './types';

let user: string | undefined;
const attributes: Record<string, string> = {};

export const crashReporter: CrashReporter = {
  recordError(error, name) {
    // Only these fields of an error travel: what else hangs on it may hold tokens or addresses.
    const report = { name, message: error.message, stack: error.stack, user, attributes };
    // A report that gets lost is not reported in turn, or a dead service would keep us busy.
    sendReport('crashes', report).catch(() => undefined);
  },
  setUserId(userId) {
    user = userId;
  },
  setAttribute(name, value) {
    attributes[name] = value;
  },
};
