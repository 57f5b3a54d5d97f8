import AsyncStorage from '@react-native-async-storage/async-storage';
import { getReactNativePersistence, type Persistence } from 'firebase/auth';

declare module 'firebase/auth' {
  /** The phone's edition of the client has it; its type declarations are the browser's. */
  export function getReactNativePersistence(storage: typeof AsyncStorage): Persistence;
}

export const persistence: Persistence = getReactNativePersistence(AsyncStorage);
