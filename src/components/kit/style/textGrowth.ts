import { phoneSettings } from '@/services/device/browserPhone';
import { MAX_ZOOM_ALLOWED } from './typeScale';

/** A phone makes its texts larger by itself; in a browser we do what it would. */
export const textGrowth = Math.min(phoneSettings.fontScale, MAX_ZOOM_ALLOWED);

/** Our letters and lines grow alike. */
export const useHasUnevenGrowth = () => false;
