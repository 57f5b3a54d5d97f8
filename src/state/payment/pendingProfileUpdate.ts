import AsyncStorage from '@react-native-async-storage/async-storage';

import { reportAs } from '@/services/crashReporter/reportAs';
import { shape } from '@/utilities/shapes';
import { ADDRESS_FIELDS, CONTACT_FIELDS, type ProfileField } from '../user/profileFields';
import type { ProfileUpdate } from '../user/saveProfile';

/** A new address or phone number. It waits on the phone until the card has been entered again. */
export type PendingProfileUpdate = ProfileUpdate;

const hasBothParts = shape.record({
  addressFormatted: shape.record({}),
  userFormatted: shape.record({}),
});
const isPendingUpdate = (value: unknown): value is PendingProfileUpdate => hasBothParts(value);

const report = reportAs('Pending profile update');

/** Nothing when no change waits, or it can't be read. */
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

/** Replaces the change that waits, so that nothing of an older one goes with it. False: not stored. */
export async function setLocalStorageDataByUserId(
  userId: number,
  update: PendingProfileUpdate,
): Promise<boolean> {
  try {
    await AsyncStorage.setItem(String(userId), JSON.stringify(update));
    return true;
  } catch (error) {
    report(error);
    return false;
  }
}

/** A change that waits holds all fields: those that have been saved since would else be undone by it. */
export async function takeOverSaved(
  userId: number,
  { userFormatted, addressFormatted, deliveryDay }: ProfileUpdate,
  savedFields: readonly ProfileField[],
): Promise<void> {
  const waiting = await getLocalStorageDataByUserId(userId);
  if (!waiting) return;
  const names = new Set<string>(
    [...CONTACT_FIELDS, ...ADDRESS_FIELDS].flatMap(([ours, theirs]) =>
      savedFields.includes(ours) ? theirs : [],
    ),
  );
  const savedOf = (record: object) =>
    Object.fromEntries(Object.entries(record).filter(([name]) => names.has(name)));
  await setLocalStorageDataByUserId(userId, {
    ...waiting,
    ...(deliveryDay && { deliveryDay }),
    userFormatted: { ...waiting.userFormatted, ...savedOf(userFormatted) },
    addressFormatted: { ...waiting.addressFormatted, ...savedOf(addressFormatted) },
  });
}

export const removeLocalStorageDataByUserId = (userId: number): Promise<void> =>
  AsyncStorage.removeItem(String(userId)).catch(report);
