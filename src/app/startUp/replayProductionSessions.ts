import { config } from '@/services/config';
import { reportAs } from '@/services/crashReporter/reportAs';
import { device } from '@/services/device';
import { sessionReplay } from '@/services/sessionReplay';

/** Only what comes from the stores records how it is used. */
export async function replayProductionSessions(): Promise<void> {
  try {
    if ((await device.getBundleId()) === config.productionBundleId) sessionReplay.restart();
  } catch (error) {
    reportAs('session-replay')(error);
  }
}
