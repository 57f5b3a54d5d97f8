import AsyncStorage from '@react-native-async-storage/async-storage';

const STORAGE_KEY = 'installationId';

/** A browser has no identifier of its own: the first question makes one, which is kept. */
export async function getUniqueDeviceId(): Promise<string> {
  const known = await AsyncStorage.getItem(STORAGE_KEY);
  if (known) return known;
  const made = `browser-${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`;
  await AsyncStorage.setItem(STORAGE_KEY, made);
  return made;
}
