import { config } from '../config';

export type SearchEventMethod =
  | 'viewedObjectIDs'
  | 'clickedObjectIDs'
  | 'convertedObjectIDs'
  | 'clickedObjectIDsAfterSearch'
  | 'convertedObjectIDsAfterSearch';

export type SearchEvent = {
  eventName: string;
  userToken: string;
  objectIDs: readonly string[];
  index: string;
};

// What followed a search is told apart by the search's own identifier, which we don't send.
const eventTypes: Record<SearchEventMethod, 'view' | 'click' | 'conversion'> = {
  viewedObjectIDs: 'view',
  clickedObjectIDs: 'click',
  convertedObjectIDs: 'conversion',
  clickedObjectIDsAfterSearch: 'click',
  convertedObjectIDsAfterSearch: 'conversion',
};

let credentials: { appId: string; apiKey: string } | undefined;
let currentUserToken: string | undefined;

/** The service takes no event that belongs to nobody. A guest is somebody for one run of the app. */
const guestToken = `guest-${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`;

/** Tells the search service which products people look at and buy, so that it ranks them better. */
export const searchInsights = {
  async init(newCredentials: { appId: string; apiKey: string }): Promise<void> {
    credentials = newCredentials;
  },
  /** The person to whom events belong when they name nobody. */
  async setUserToken(userToken: string): Promise<void> {
    currentUserToken = userToken;
  },
  /** Fails before `init` and when the service refuses the event. */
  async send(method: SearchEventMethod, event: SearchEvent): Promise<void> {
    if (!credentials) throw new Error('Search events need a search key first');
    const userToken = event.userToken || currentUserToken || guestToken;
    const response = await fetch(`${config.search.insightsUrl}/1/events`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'X-Algolia-Application-Id': credentials.appId,
        'X-Algolia-API-Key': credentials.apiKey,
      },
      body: JSON.stringify({ events: [{ ...event, userToken, eventType: eventTypes[method] }] }),
    });
    if (!response.ok) throw new Error(`The search event was refused with ${response.status}`);
  },
};
