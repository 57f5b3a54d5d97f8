export type AdvertisingEvent =
  'purchased' | 'addedToCart' | 'completedRegistration' | 'viewedContent';

export type AdvertisingParameters = {
  contentType?: string;
  contentId?: string;
  /** What the event is about, as JSON. */
  content?: string;
  description?: string;
  currency?: string;
  numberOfItems?: number;
  registrationMethod?: string;
};

/** The standard events of the social network on which the service advertises. */
export type Advertising = {
  logEvent(event: AdvertisingEvent, parameters: AdvertisingParameters): Promise<void>;
};
