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
  /** The `status` that the app has set itself. Absent while the week is as the service sent it. */
  weekAction?: string;
  /** The cut-off has passed by the phone's clock, and the service has not said otherwise since. */
  isPastCutoff?: boolean;
  /** The service no longer lists the week. It is kept for the pages that were opened for it. */
  isUnlisted?: boolean;
}

/** What the slice holds about the selected week. */
export interface SelectedWeek {
  /** "yyyy-MM-dd"; absent when no week is selected. */
  deliveryDate?: string;
  deliveryType?: DeliveryType;
  /** The cart that was received last, of whichever week. Never send changes to it. */
  cartId?: number | string | null;
  facility?: FacilityModel;
  cutoffDate?: string;
  weekNumber?: number;
  membershipCodeForCatalog?: string;
  planIdForCatalog?: number | null;
}
