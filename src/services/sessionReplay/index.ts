/*
 * Reports each session replay call to the local service instead of recording the screen. Sending
 * is not awaited and its failures are swallowed, so callers learn of none.
 */
import { sendReport } from '../sendReport';
import type { SessionReplay } from './types';

export type { SessionReplay } from './types';

function send(name: string, parameters: object) {
  sendReport('analytics', { sink: 'sessionReplay', name, parameters }).catch(() => undefined);
}

export const sessionReplay: SessionReplay = {
  restart: () => send('restart', {}),
  pause() {
    send('pause', {});
    return () => send('resume', {});
  },
  identify: (userId, userVariables) => send('identify', { userId, ...userVariables }),
  anonymize: () => send('anonymize', {}),
  event: send,
};
