import { lazyModule } from '@/components/kit/loading/lazyModule';
import { HomeScreenSkeleton } from '../placeholders/HomeScreenSkeleton';

// With the libraries of their sheets and forms they are many times the size of Home itself.
const code = lazyModule(() => import('./occasional'));
const Nothing = () => null;

export const DiscountSheet = code.component('DiscountSheet', Nothing);
export const OneClickReactivation = code.component('OneClickReactivation', HomeScreenSkeleton);
export const RatingScreen = code.component('RatingScreen', Nothing);
export const fetchParts = code.preload;
