import AsyncStorage from '@react-native-async-storage/async-storage';

import { reportAs } from '@/services/crashReporter/reportAs';
import { shape } from '@/utilities/shapes';
import type { ProfileWithDate } from '../user/types';

/** A new address or phone number. It waits on the phone until the card has been entered again. */
export type PendingProfileUpdate = ProfileWithDate;

const hasBothParts = shape.record({
  addressFormatted: shape.record({}),
  userFormatted: shape.record({}),
});
const isPendingUpdate = (value: unknown): value is PendingProfileUpdate => hasBothParts(value);

const report = reportAs('Pending profile update');

/** Undefined if no change is waiting, or if it can't be read. */
export async function getLocalStorageDataByUserId(
  userId: number,
): Promise<PendingProfileUpdate | undefined> {
  try {
    const stored: unknown = JSON.parse((await AsyncStorage.getItem(String(userId))) ?? 'null');
    return isPendingUpdate(stored) ? stored : undefined;
  } catch (error) {
    report(error);
    return undefined;
  }
}

/** Replaces a change that is already waiting. */
export const setLocalStorageDataByUserId = (
  userId: number,
  update: PendingProfileUpdate,
): Promise<void> => AsyncStorage.setItem(String(userId), JSON.stringify(update)).catch(report);

export const removeLocalStorageDataByUserId = (userId: number): Promise<void> =>
  AsyncStorage.removeItem(String(userId)).catch(report);
