import type { SupportChat } from './types';

export type * from './types';

/** As in the browser: the phone builds do not contain the library yet. */
export const supportChat: SupportChat = { isAvailable: false };
