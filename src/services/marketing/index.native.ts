import { TurboModuleRegistry, type TurboModule } from 'react-native';
import type { Marketing } from './types';

export type { Marketing } from './types';

/** The vendor's package does not build with today's Android tools; a build may bring its module. */
const compiled = TurboModuleRegistry.get<TurboModule & { setContactKey(key: string): void }>(
  'RNSFMCSdk',
);

export const marketing: Marketing = compiled
  ? { isAvailable: true, setContactKey: async (contactKey) => compiled.setContactKey(contactKey) }
  : { isAvailable: false };
