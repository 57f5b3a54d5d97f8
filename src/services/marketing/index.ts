/*
 * Passes each contact key on as an analytics report for the marketing sink, and returns what
 * `sendReport` returns.
 */
import { sendReport } from '../sendReport';
import type { Marketing } from './types';

export type { Marketing } from './types';

export const marketing: Marketing = {
  isAvailable: true,
  setContactKey: (contactKey) =>
    sendReport('analytics', {
      sink: 'marketing',
      name: 'setContactKey',
      parameters: { contactKey },
    }),
};
