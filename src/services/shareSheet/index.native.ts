/*
 * Opens the system's share sheet; one that is dismissed without an error also gives 'offered'.
 */
import { Share } from 'react-native';

import type { ShareSheet } from './types';

export type { ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  share: (message) => Share.share({ message }).then(() => 'offered'),
};
