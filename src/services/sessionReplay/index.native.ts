import { replayLibrary } from '../vendors.native';
import type { SessionReplay } from './types';

export type { SessionReplay } from './types';

export const sessionReplay: SessionReplay = {
  restart: () => replayLibrary()?.default.restart(),
  identify: (userId, userVariables) => replayLibrary()?.default.identify(userId, userVariables),
  event: (name, properties) => replayLibrary()?.default.event(name, properties),
};
