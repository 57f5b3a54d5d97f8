import { reportAs } from '../crashReporter/reportAs';

/**
 * The app itself has no cookies: whatever there is came with a web page. `document.cookie` would hold
 * up the start.
 */
export function forgetCookies(): void {
  // Tests have no such store, nor has a page that was opened from another machine.
  if (typeof cookieStore !== 'undefined') removeAll().catch(reportAs('cookies'));
}

async function removeAll(): Promise<void> {
  for (const { name } of await cookieStore.getAll()) if (name) await cookieStore.delete(name);
}
