import { importWithRetry } from '@/utilities/importWithRetry';
import { startUp } from './startUp';

/**
 * The store and the first requests have a script of their own. The browser reads through that of the
 * screens while they are at work.
 */
async function startInBrowser(): Promise<void> {
  const screens = importWithRetry(() => import('./showApp'));
  const versionCheck = startUp();
  const { showApp } = await screens;
  await showApp(versionCheck);
}

export function start(): void {
  // Once the script has ended. For a stack trace that leads into its top level, as developer tools
  // take them, a browser would read all of it a second time.
  void Promise.resolve().then(startInBrowser);
}
