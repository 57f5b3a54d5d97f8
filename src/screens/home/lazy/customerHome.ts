/*
 * Puts the customer's Home behind a dynamic import, with the Home skeleton in its place, and
 * offers a preload.
 */
import { lazyModule } from '@/components/kit/loading/lazyModule';
import { HomeScreenSkeleton } from '../placeholders/HomeScreenSkeleton';

// A guest's start does without it.
const code = lazyModule(() => import('../CustomerHome'));

export const CustomerHome = code.component('CustomerHome', HomeScreenSkeleton);
export const fetchCustomerHome = code.preload;
