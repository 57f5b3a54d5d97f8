import { fetchedCode } from '@/components/kit/loading/fetchedCode';
import { HomeScreenSkeleton } from './placeholders/HomeScreenSkeleton';

// With its sheets and forms it is larger than all that a guest's start needs.
const code = fetchedCode(() => import('./CustomerHome'));

export const CustomerHome = code.component('CustomerHome', HomeScreenSkeleton);
export const fetchCustomerHome = code.fetchAhead;
