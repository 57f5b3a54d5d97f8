/*
 * Passes each advertising event to `sendReport` as an analytics report with its own sink.
 */
import { sendReport } from '../sendReport';
import type { Advertising } from './types';

export type { Advertising, AdvertisingEvent, AdvertisingParameters } from './types';

export const advertising: Advertising = {
  logEvent: (name, parameters) =>
    sendReport('analytics', { sink: 'advertising', name, parameters }),
};
