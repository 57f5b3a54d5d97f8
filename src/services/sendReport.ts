import { whenIdle } from '@/utilities/whenIdle';
import { config } from './config';

/** In milliseconds: what a busy app did is reported all the same. */
const LONGEST_WAIT = 1_000;

/**
 * Hands a report to the local service, which keeps it for whoever wants to read what was sent. A press
 * is answered first: sending takes as long as drawing a card.
 */
export async function sendReport(kind: 'crashes' | 'analytics', report: object): Promise<void> {
  const body = JSON.stringify(report);
  await new Promise<void>((resolve) => void whenIdle(resolve, LONGEST_WAIT));
  const response = await fetch(`${config.localService}/reports/${kind}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
  });
  if (!response.ok) throw new Error(`The report was refused with ${response.status}`);
}
