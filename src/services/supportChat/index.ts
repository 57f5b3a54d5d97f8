import type { SupportChat } from './types';

export type * from './types';

/** There is no chat yet: support is reached through its web page. */
export const supportChat: SupportChat = { isAvailable: false };
