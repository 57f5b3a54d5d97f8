export type EventParameters = { [name: string]: unknown };

/**
 * What people do in the app, by name. Standard events go the same way under their standard names
 * ("add_to_cart", "purchase", "screen_view" …). Each call fails when the service refuses it.
 */
export type Analytics = {
  logEvent(name: string, parameters?: EventParameters): Promise<void>;
  setUserId(userId: string | null): Promise<void>;
  setUserProperties(properties: { [name: string]: string | null }): Promise<void>;
};
