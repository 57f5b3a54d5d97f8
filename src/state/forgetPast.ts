import { isRecord } from '@/utilities/records';

declare module './contract' {
  interface Actions {
    /** The weeks before this date are over. */
    'delivery/WEEKS_OVER': { firstDate: string };
  }
}

const DATE = /^\d{4}-\d\d-\d\d$/;

/**
 * For slices that hold something by delivery date, at any depth: a phone keeps the app open for weeks, and
 * each week brings a menu. What has nothing to forget stays the same object.
 */
export function forgetPast<State extends object>(
  state: State,
  { firstDate }: { firstDate: string },
): State {
  const next = { ...state };
  let hasForgotten = false;
  for (const [key, value] of Object.entries(state)) {
    if (DATE.test(key)) {
      if (key >= firstDate) continue;
      Reflect.deleteProperty(next, key);
    } else {
      const kept = isRecord(value) ? forgetPast(value, { firstDate }) : value;
      if (kept === value) continue;
      Reflect.set(next, key, kept);
    }
    hasForgotten = true;
  }
  return hasForgotten ? next : state;
}
