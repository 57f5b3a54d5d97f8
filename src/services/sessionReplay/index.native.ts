/*
 * Passes session replay calls to the phone's library, and does nothing in a build without it.
 * Restarting and pausing go through the recording module, which counts open pauses.
 */
import { replayLibrary } from '../vendors.native';
import { pauseRecording, startRecording } from './recording.native';
import type { SessionReplay } from './types';

export type { SessionReplay } from './types';

export const sessionReplay: SessionReplay = {
  restart: startRecording,
  pause: pauseRecording,
  identify: (userId, userVariables) => replayLibrary()?.default.identify(userId, userVariables),
  anonymize: () => replayLibrary()?.default.anonymize(),
  event: (name, properties) => replayLibrary()?.default.event(name, properties),
};
