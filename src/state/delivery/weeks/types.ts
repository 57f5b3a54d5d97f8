import type { RequestState } from '../../contract';
import type { ApiFacility, UserCart } from '../../user/types';
import type { DeliveryType } from '../deliveryTypes';
import type { FacilityModel } from './facility';

/** One delivery week: its cart as the user record carries it, and what the app adds. */
export interface DeliveryDateModel extends Partial<
  Omit<UserCart, 'id' | 'delivery_date' | 'facility'>
> {
  /** Of the week's cart. */
  id?: number | string | null;
  /** "yyyy-MM-dd" */
  deliveryDate: string;
  /** The facility that serves the week. */
  facility?: ApiFacility;
  /** State of a skip or unskip request for the week. */
  weekStatus?: RequestState;
  /** `status` as it was last changed here; absent on a week that is as the service sent it. */
  weekAction?: string;
  /** By the phone's clock. A week that the service still calls open has no such mark. */
  isPastCutoff?: boolean;
  /** The service lists it no more. It is there for the pages that were opened for it. */
  isUnlisted?: boolean;
}

/** What the slice holds about the selected week. */
export interface SelectedWeek {
  /** "yyyy-MM-dd"; absent when no week is selected. */
  deliveryDate?: string;
  deliveryType?: DeliveryType;
  /** Of the cart last received, whichever week it belongs to: nothing may be written to it. */
  cartId?: number | string | null;
  facility?: FacilityModel;
  cutoffDate?: string;
  weekNumber?: number;
  membershipCodeForCatalog?: string;
  planIdForCatalog?: number | null;
}
