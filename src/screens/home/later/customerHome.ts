/*
 * Loads the customer's Home as separate code, showing the Home skeleton until it is there;
 * `fetchCustomerHome` starts the loading early.
 */
import { fetchedCode } from '@/components/kit/loading/fetchedCode';
import { HomeScreenSkeleton } from '../placeholders/HomeScreenSkeleton';

// A guest's start does without it.
const code = fetchedCode(() => import('../CustomerHome'));

export const CustomerHome = code.component('CustomerHome', HomeScreenSkeleton);
export const fetchCustomerHome = code.fetchAhead;
