import { config } from './config';

/** Hands a report to the local service, which keeps it for whoever wants to read what was sent. */
export async function sendReport(kind: 'crashes' | 'analytics', report: object): Promise<void> {
  const response = await fetch(`${config.localService}/reports/${kind}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(report),
  });
  if (!response.ok) throw new Error(`The report was refused with ${response.status}`);
}
