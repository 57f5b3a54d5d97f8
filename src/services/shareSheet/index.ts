/*
 * Shares through the browser's own sheet or, where it has none, copies the text. The message is
 * recorded first, so a failed attempt counts too.
 */
import { phoneRecord } from '../device/browserPhone';
import type { ShareSheet } from './types';

export type { ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  async share(message) {
    phoneRecord.shared.push(message);
    if (typeof navigator.share === 'function') {
      await navigator.share({ text: message });
      return 'offered';
    }
    await navigator.clipboard.writeText(message);
    return 'copied';
  },
};
