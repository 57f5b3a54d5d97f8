import type { Collection, PlanCard, PlanConfig } from '@/services/content';
import type { RequestState } from '../contract';
import type { ApiCoupon } from '../coupon/types';
import type { SubscriptionProduct } from '../user/types';
import type { ParentPlan } from './constants';

/** Decimal dollars: "11.49". Some replies send a number. */
export type PlanAmount = string | number;

type Presentation = Pick<PlanCard, 'image' | 'secondaryImage' | 'benefits'>;

/** One box of an offer that runs over several. */
export interface VariableCouponPricing {
  price_discount?: PlanAmount;
  coupon?: ApiCoupon;
}

/** A plan size as the service sends it, with the pictures and texts of its plan card, if it has one. */
export interface ApiPlan extends Presentation {
  id: number;
  /** The plan type and two counts: "classic_2_4". */
  plan_tag: string;
  /** For ready-to-eat: meals a week. */
  number_of_recipes?: number;
  number_of_portions?: number;
  title?: string;
  description?: string;
  /** How strongly it is recommended. */
  weight?: number;
  pricing?: {
    base_price?: PlanAmount | null;
    price_discount?: PlanAmount | null;
    discounted_price?: PlanAmount | null;
    base_shipping?: PlanAmount | null;
    shipping_discount?: PlanAmount | null;
    discounted_shipping?: PlanAmount | null;
    total?: PlanAmount | null;
    price_per_portion?: PlanAmount | null;
    discounted_price_per_portion?: PlanAmount | null;
    coupon?: ApiCoupon | null;
  };
  variable_coupon_pricing?: readonly VariableCouponPricing[];
  /** Where the size may be offered. */
  planConfig?: PlanConfig;
}

/** The service's plans by their type: "classic", "family" … */
export type PlanPrices = Readonly<Record<string, readonly ApiPlan[] | null | undefined>>;

/** What a catalogue of plans depends on. When any of it changes, the prices are read again. */
export interface PlanPricesQuery {
  provinceCode?: string;
  /** Of the customer's address. The service adds a fee for rural areas. */
  postalCode?: string;
  couponCode?: string;
  cmsPlans?: Collection<PlanCard>;
  /** What the customer subscribes to. */
  currentPlan?: SubscriptionProduct;
  /** "2024-05-07". The app can stay open overnight, and prices may change by the morning. */
  day?: string;
}

/** What the prices of recommended plans depend on. */
export interface RecommendationQuery {
  province?: string;
  postalCode?: string;
  coupon?: string;
  /** Answer codes, separated by commas. */
  preferences?: string;
}

/** An amount that the service did not send is "0.00". */
export interface PlanPricing {
  basePrice: PlanAmount;
  priceDiscount: PlanAmount;
  discountedPrice: PlanAmount;
  baseShipping: PlanAmount;
  shippingDiscount: PlanAmount;
  discountedShipping: PlanAmount;
  totalCost: PlanAmount;
  pricePerPortion: PlanAmount;
  coupon: Pick<ApiCoupon, 'id' | 'code' | 'type' | 'value' | 'message' | 'error'> & {
    isValid?: boolean;
    only_for_old_clients?: boolean;
    howManyTimes?: number;
  };
}

/** A plan size as the app shows it. */
export interface PlanModel {
  id?: number;
  planTag?: string;
  numberOfRecipes?: number;
  numberOfServings?: number;
  planConfig?: PlanConfig;
  title?: string;
  description?: string;
  pricing: PlanPricing;
  variable_coupon_pricing?: readonly VariableCouponPricing[];
}

/** All sizes of one plan type. */
export interface PlanFamily extends Presentation {
  code: string;
  name?: string;
  title?: string;
  description?: string;
  planType: ParentPlan;
  plans: readonly PlanModel[];
  defaultSelectedPlan?: ApiPlan | null;
  favoritePlan?: ApiPlan | null;
}

/** A plan card with the recommended sizes that fit the visitor's answers. */
export interface RecommendedCard extends PlanCard {
  plans: readonly ApiPlan[];
}

interface Choice {
  /** Absent if the requested size is not offered. */
  plan?: PlanModel;
  /** That of the request for prices. */
  state?: RequestState;
}

/** A family chosen by its code. Until the families have loaded, it has nothing but the code. */
export interface ChosenFamily
  extends Choice, Partial<Pick<PlanFamily, 'name' | 'description' | 'plans' | 'planType'>> {
  code: string;
}

export interface FamilyWithPlan extends PlanFamily, Choice {}

export interface CardWithPlan extends RecommendedCard, Choice {}

/** Makes the fields of the other forms readable too. They are absent. */
type Readable<Form> = Form & {
  [Field in Exclude<keyof FamilyWithPlan | keyof CardWithPlan, keyof Form>]?: undefined;
};

/** The plan that the customer looks at, in one of its three forms, or nothing but a state. */
export type SelectedPlan =
  Readable<ChosenFamily> | Readable<FamilyWithPlan> | Readable<CardWithPlan> | Readable<Choice>;

/** The weekly subscription as the service last confirmed it. */
export interface FlexSubscription {
  addressId?: number;
  cardId?: number | string;
  couponCode?: string | null;
  deliveryDay?: string;
  planFrequencyId?: number;
  productId?: number;
  sendNotification?: boolean;
  subscriptionType?: string;
  termsId?: string;
  userId?: number;
}
