import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { SubcategoryModel } from '../categories/types';
import type { ExpiryOptions, Failure, RequestState } from '../contract';
import { EXPIRY_TIMES } from '../expiry/actions';
import type { Shopper } from './mappers';
import type { ProductModel } from './model';

/** What every request for a list of products may say. */
export interface ListParams extends Shopper {
  locale?: string;
  postalCode?: string;
  userTransitDays?: number;
  membershipCode?: string;
  weekNumber?: number | string;
}

export interface CategoryListParams extends ListParams {
  categoryCode: string;
  parentCategoryCode?: string;
  categoryLevel?: number;
  L1CatCode?: string;
  L1CatName?: string;
  L2Categories?: readonly SubcategoryModel[];
  /** The code of the subscription's product: "family". */
  planCode?: string;
  recommendationEngine?: string;
}

export interface ListReply {
  data: { products: readonly unknown[] };
}

export interface ProductListEntry {
  state: RequestState;
  /** Those of the last success: they stay while they are read again, and when that fails. */
  products?: readonly ProductModel[];
  error?: Failure;
}

/** Records are looked at one by one, so that a broken one costs only itself. */
export const currentList = (categoryCode: string) => ({
  url: `${config.apiBaseUrl}/v2/search/products/${encodePathSegment(categoryCode)}`,
  expects: shape.record({ data: shape.record({ products: shape.listOf() }) }),
});

export const olderList = (categoryCode: string) => ({
  url: `${config.apiBaseUrl}/search/products/${encodePathSegment(categoryCode)}`,
  expects: shape.listOf(),
});

/** The query for a category's list of current records. */
export const currentQuery = (params: CategoryListParams) => ({
  categoryCode: params.categoryCode,
  province: params.province,
  locale: params.locale,
  plan: params.planCode,
  deliveryDate: params.deliveryDate,
  isOneTransitDay: params.userTransitDays,
  postalCode: params.postalCode,
  categoryLevel: params.categoryLevel ?? 2,
  parentCategoryCode: params.parentCategoryCode,
  weekNumber: params.weekNumber,
});

/** A list is fresh for five minutes, and only for the place and the plan that it was priced for. */
export const listExpiry = (
  name: string,
  { deliveryDate, facility, postalCode, province, plan }: ListParams,
  options?: Partial<ExpiryOptions>,
): ExpiryOptions => ({
  entityName: `${name}-${deliveryDate}-${facility}-${postalCode}-${province}-${plan}`,
  expiryInMs: EXPIRY_TIMES.GET_PRODUCTS_BY_CATEGORY,
  ...options,
});
