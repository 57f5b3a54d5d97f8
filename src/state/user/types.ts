import type { RequestState } from '../contract';
import type { AddressFields, AddressTexts, ContactTexts } from './profileFields';

/** The plan that a subscription delivers. */
export interface SubscriptionProduct {
  id: number;
  /** "family", "classic" … */
  code: string;
  /** Plan and box size for the catalogue: "family_4_4". */
  plan_tag: string;
  number_of_portions: number;
  /** For ready-to-eat: meals a week. */
  number_of_recipes?: number;
}

export interface SubscriptionModel {
  id?: number;
  /** "SCHEDULED" for weekly deliveries. */
  subscription_type?: string;
  state: string;
  /** Upper-case English weekday: "MONDAY". */
  delivery_day?: string;
  product?: SubscriptionProduct;
  /** "yyyy-MM-dd" */
  started_at?: string;
  /** Days from one delivery to the next. */
  frequency_value?: number;
  plan_frequency_id?: number;
  product_id?: number;
  address_id?: number;
  card_id?: number | string;
  coupon_code?: string | null;
  terms_id?: string;
  send_notification?: boolean;
  user_id?: number;
  /** Only on the subscription that was cancelled last: what it was created with. */
  create_payload?: { delivery_day?: string };
}

export interface UserCart {
  id?: number | string;
  type?: string;
  status?: string;
  /** Both "yyyy-MM-dd" once the slice holds them. */
  delivery_date: string;
  changed_delivery_date: string;
  item_count?: number;
  /** Last day on which the week can be changed. */
  last_call_date?: string;
  cutoffDate?: string;
  weekNumber?: number;
  facility?: { facility_label: string };
}

export interface ApiFacility {
  facility_id?: number | string;
  facility_label?: string;
  facility_type?: string;
}

/** A delivery address as the service sends and takes it. */
export interface ApiAddress extends AddressBody {
  id: number;
  address_line_1: string;
  city: string;
  province?: string;
  province_code: string;
  postal_code: string;
}

/** What the address forms send. */
export type AddressBody = AddressTexts & {
  user_id?: number;
  country_code: string;
  is_default?: boolean;
};

/** A delivery address as the app keeps and shows it. */
export interface AddressModel extends AddressFields {
  id?: number;
  province?: string;
  countryCode?: string;
  isDefault?: boolean;
}

/** A weekday on which the customer can have the box delivered. */
export interface DeliveryDayOption {
  /** "Monday", and without a subscription also its first date: "Monday (May 6)". */
  formattedDays: string;
  /** "Monday" */
  days: string;
  /** The first such day that can be had, "yyyy-MM-dd". Absent while the earliest date is unknown. */
  formattedDate?: string;
}

/** A date that is offered for the first delivery. */
export interface CycleDate {
  delivery_date: string;
  week_number_date?: string;
  /** Full weekday in the language of the app. */
  delivery_day?: string;
}

/** The user record as the service sends it. A list without entries may be null. */
export interface ApiUser extends ApiFacility, ContactTexts {
  /** Null for a guest. */
  id?: number | null;
  email?: string;
  addresses?: readonly ApiAddress[] | null;
  province_code?: string;
  default_postal_code?: string;
  carrier_transit_days?: number;
  transit_days?: number;
  facility?: { facilityTypes?: readonly { code: string }[] };
  /** The facility of a subscriber, before the one of the record itself. */
  flex_delivery_promise?: ApiFacility | null;
  delivery_promise_error?: string;
  /** Upper-case English weekdays. */
  available_delivery_days?: readonly string[] | null;
  /** "yyyy-MM-dd" */
  earliest_delivery_date?: string;
  scheduled_subscription_ids?: readonly number[] | null;
  subscriptions?: readonly SubscriptionModel[] | null;
  carts?: readonly UserCart[] | null;
  /** Added by the app: what the service lists although it has closed. It tells where a box was moved. */
  closedCarts?: readonly UserCart[];
  membership?: { code: string } | null;
  qel_enabled?: boolean;
  /** Same-day delivery window of a customer whom a cloud store serves. */
  delivery_window_minutes?: number;
  has_capacity?: boolean;
  delivery_delay?: unknown;
  operation_start_time?: string;
}

export type ContactData = ContactTexts & Pick<ApiUser, 'email'>;

/** The values of a contact and address form, as the service expects them. */
export interface ProfileUpdate {
  userFormatted: ContactData;
  addressFormatted: AddressBody;
  /** Only the contact details, or only the address, have changed. */
  onlyUserUpdated?: boolean;
  onlyAddressUpdated?: boolean;
}

export interface ProfileWithDate extends ProfileUpdate {
  /** Chosen by a former subscriber for the first box, in the same form: "2024-05-07". */
  deliveryDay?: string;
}

/** When a place can have a first delivery, and on which weekdays one at all. */
export type EarliestDelivery = Pick<ApiUser, 'available_delivery_days' | 'earliest_delivery_date'>;

/** What the service has said of the deliveries to one postal code. */
export interface DeliveryArea extends EarliestDelivery {
  /** Of the latest request for its dates. */
  state?: RequestState;
  /** Absent until we know. */
  isServed?: boolean;
  /** Every date that is on offer for a first delivery, as it was at `readAt`. */
  availableCycleDates?: readonly CycleDate[];
  readAt?: number;
}

/** The user record as the slice keeps it. */
export interface UserModel extends ApiUser {
  delivery_days?: readonly DeliveryDayOption[];
  delivery_date_week_number?: number;
  /** Week of the date that the menu shows. */
  selectedWeekNumber?: number;
  userPlanForCatalog?: string;
  /** State of the last change of the profile. */
  state?: RequestState;
}
