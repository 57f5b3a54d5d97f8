import { useSyncExternalStore } from 'react';
import { getUserFriendlyDate } from '@/formatting/dates';
import { device } from '@/services/device';

const readDay = (): string => new Date().toDateString();

/**
 * As `getUserFriendlyDate`, and drawn anew on the next day: a phone keeps the app overnight, and by
 * the morning "Tomorrow" is "Today".
 */
export function useFriendlyDate(...asked: Parameters<typeof getUserFriendlyDate>): string {
  // The compiler would keep the text for as long as the arguments are the same.
  'use no memo';
  useSyncExternalStore(device.onAppStateChange, readDay);
  return getUserFriendlyDate(...asked);
}
