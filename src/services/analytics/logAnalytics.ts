import { crashReporter } from '../crashReporter';
import { analytics } from './index';

/** What went wrong while measuring is reported, and never reaches whoever was measured. */
export async function quietly(send: () => Promise<unknown>): Promise<void> {
  try {
    await send();
  } catch (error) {
    crashReporter.recordError(new Error(String(error)), 'analytics');
  }
}

/** For what is sent too often to report each loss: screen views and the search service's events. */
export async function unreported(send: () => Promise<unknown>): Promise<void> {
  try {
    await send();
  } catch {
    // Nobody waits for it.
  }
}

/** Sends one event. `category` is its name: take all words from `vocabulary.ts`. */
export const logAnalytics = (
  category = '',
  action = '',
  label: string | null = '',
  extras: Readonly<Record<string, unknown>> = {},
): Promise<void> =>
  quietly(() =>
    analytics.logEvent(category, { event_action: action, event_label: label, ...extras }),
  );

/** A view of something that is no route: a list within a page, a prompt of the phone. */
export const logVirtualScreen = (screenName = ''): Promise<void> =>
  unreported(() => analytics.logEvent('screen_view', { screen_name: screenName }));
