/*
 * Sends advertising events through the Facebook library, after two tables have translated the
 * app's own names into the library's keys. Without the library or its logger, an event is dropped
 * silently.
 */
import { facebookLibrary } from '../vendors.native';
import type { Advertising } from './types';

export type { Advertising, AdvertisingEvent, AdvertisingParameters } from './types';

const EVENT_NAMES = {
  purchased: 'Purchased',
  addedToCart: 'AddedToCart',
  completedRegistration: 'CompletedRegistration',
  viewedContent: 'ViewedContent',
} as const;

const PARAMETER_NAMES = [
  ['contentType', 'ContentType'],
  ['contentId', 'ContentID'],
  ['content', 'Content'],
  ['description', 'Description'],
  ['currency', 'Currency'],
  ['numberOfItems', 'NumItems'],
  ['registrationMethod', 'RegistrationMethod'],
] as const;

export const advertising: Advertising = {
  async logEvent(event, parameters) {
    const logger = facebookLibrary()?.AppEventsLogger;
    if (!logger) return;
    // An empty array adds nothing, so undefined parameters are left out, while 0 and '' are kept:
    // `{ numberOfItems: 0 }` still gives one pair.
    const named = PARAMETER_NAMES.flatMap(([ours, theirs]) => {
      const value = parameters[ours];
      return value === undefined ? [] : [[logger.AppEventParams[theirs], value]];
    });
    logger.logEvent(logger.AppEvents[EVENT_NAMES[event]], Object.fromEntries(named));
  },
};
