import { replayLibrary } from '../vendors.native';
import { startRecording } from './recording.native';
import type { SessionReplay } from './types';

export type { SessionReplay } from './types';

export const sessionReplay: SessionReplay = {
  restart: startRecording,
  identify: (userId, userVariables) => replayLibrary()?.default.identify(userId, userVariables),
  event: (name, properties) => replayLibrary()?.default.event(name, properties),
};
