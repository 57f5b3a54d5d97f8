import { AppEventsLogger } from 'react-native-fbsdk-next';

import type { Advertising, AdvertisingEvent, AdvertisingParameters } from './types';

export type { Advertising, AdvertisingEvent, AdvertisingParameters } from './types';

const { AppEvents, AppEventParams } = AppEventsLogger;

const eventNames: Record<AdvertisingEvent, string> = {
  purchased: AppEvents.Purchased,
  addedToCart: AppEvents.AddedToCart,
  completedRegistration: AppEvents.CompletedRegistration,
  viewedContent: AppEvents.ViewedContent,
};

const parameterNames: readonly (readonly [keyof AdvertisingParameters, string])[] = [
  ['contentType', AppEventParams.ContentType],
  ['contentId', AppEventParams.ContentID],
  ['content', AppEventParams.Content],
  ['description', AppEventParams.Description],
  ['currency', AppEventParams.Currency],
  ['numberOfItems', AppEventParams.NumItems],
  ['registrationMethod', AppEventParams.RegistrationMethod],
];

const toClientParameters = (parameters: AdvertisingParameters) =>
  Object.fromEntries(
    parameterNames.flatMap(([name, clientName]) => {
      const value = parameters[name];
      return value === undefined ? [] : [[clientName, value]];
    }),
  );

export const advertising: Advertising = {
  async logEvent(event, parameters) {
    AppEventsLogger.logEvent(eventNames[event], toClientParameters(parameters));
  },
};
