import { crashReporter } from '../crashReporter';
import { analytics } from './index';

/** A failure of the analytics is reported, and never reaches the customer. */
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

/** A view of something without a route of its own: a list within a page, a prompt of the phone. */
export const logVirtualScreen = (screenName = ''): Promise<void> =>
  unreported(() => analytics.logEvent('screen_view', { screen_name: screenName }));
