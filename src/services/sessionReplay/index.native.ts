import FullStory from '@fullstory/react-native';

import type { SessionReplay } from './types';

export type { SessionReplay } from './types';

export const sessionReplay: SessionReplay = {
  restart: () => FullStory.restart(),
  identify: (userId, userVariables) => FullStory.identify(userId, userVariables),
  event: (name, properties) => FullStory.event(name, properties),
};
