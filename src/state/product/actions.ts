/*
 * Builds the actions that load one category's products for one delivery date. The request carries,
 * in its `fetch` record, the functions that turn a reply or a failure into the next action, and
 * `params` as what they are told about the request. All three name the same category and date, so
 * that the reducer files the request, its products and its error under one entry.
 */
import type { ActionOf, ExpiryOptions, Failure } from '../contract';
import {
  currentList,
  listExpiry,
  type CategoryListParams,
  type ListReply,
} from '../products/listRequest';
import { mapV2Products, mapV3Products } from '../products/mappers';
import type { ProductModel } from '../products/model';

declare module '../contract' {
  interface Actions {
    'product/currentProducts/FETCHING': Fetching & CategoryPage;
    'product/currentProducts/SET_PRODUCT': CategoryPage & { products: readonly ProductModel[] };
    'product/ERROR': CategoryPage & { error: Failure };
    'product/CLEAR': {};
  }
}

/**
 * Both parts are needed to find an entry: the same category on another date is a separate list.
 */
export interface CategoryPage {
  categoryCode: string;
  deliveryDate: string;
}

/** The products of one category's page, in the order of the service. */
export const fetchProductCategoryV2 = (
  params: CategoryListParams,
  options?: Partial<ExpiryOptions>,
): ActionOf<'product/currentProducts/FETCHING'> => ({
  type: 'product/currentProducts/FETCHING',
  categoryCode: params.categoryCode,
  deliveryDate: params.deliveryDate,
  fetch: {
    ...currentList(params.categoryCode),
    params: {
      categoryCode: params.categoryCode,
      province: params.province,
      locale: params.locale,
      plan: params.plan,
      deliveryDate: params.deliveryDate,
      userTransitDays: params.userTransitDays,
      postalCode: params.postalCode,
      categoryLevel: params.categoryLevel,
      parentCategoryCode: params.parentCategoryCode,
      membershipCode: params.membershipCode,
      weekNumber: params.weekNumber,
    },
    nextAction: setProductDataV2,
    nextActionParams: params,
    errorAction: setProductError,
  },
  expiryOptions: listExpiry(`currentProducts-${params.categoryCode}`, params, options),
});

/**
 * The category and date come from the request's own parameters, not from the reply, so the
 * products land where FETCHING opened the entry. Only a `recommendationEngine` of exactly 'v3'
 * picks `mapV3Products`; another value, or none, falls to `mapV2Products`.
 */
export const setProductDataV2 = (
  { data }: ListReply,
  details: CategoryListParams,
): ActionOf<'product/currentProducts/SET_PRODUCT'> => ({
  type: 'product/currentProducts/SET_PRODUCT',
  categoryCode: details.categoryCode,
  deliveryDate: details.deliveryDate,
  products:
    details.recommendationEngine === 'v3'
      ? mapV3Products(data.products, details)
      : mapV2Products(data.products, details),
});

export const setProductError = (
  error: Failure,
  { categoryCode, deliveryDate }: CategoryPage,
): ActionOf<'product/ERROR'> => ({ type: 'product/ERROR', error, categoryCode, deliveryDate });

/** The lists still count as fresh: ask for them with `isPassThrough`. @public */
export const clearProducts = (): ActionOf<'product/CLEAR'> => ({ type: 'product/CLEAR' });
