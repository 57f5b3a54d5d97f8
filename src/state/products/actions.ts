/*
 * Builds the actions that load the products of a top-level category for a date, from the current
 * catalogue or the older one. Both requests share one action type, and both replies end in
 * `setGrouped`, which sorts the products into categories before they reach the state. Failures
 * name only the place of the list. The remaining actions carry no products: they ask for a date's
 * lists, report an opened page, or declare what is held outdated or cleared.
 */
import type { ActionOf, ExpiryOptions, Failure } from '../contract';
import { mapProductsToCategory, type CategoryProducts } from './grouping';
import {
  currentList,
  currentQuery,
  listExpiry,
  olderList,
  type CategoryListParams,
  type ListReply,
} from './listRequest';
import { mapV2Products, mapV3Products } from './mappers';
import type { ProductModel } from './model';

/**
 * Merges these types into the shared `Actions` interface, which is how `ActionOf` knows the fields
 * that belong to each. A new action needs its entry here first.
 */
declare module '../contract' {
  interface Actions {
    'products/FETCHING': Fetching & ListPlace & { categoryCode: string };
    'products/SET': { categoryProducts: CategoryProducts; categoryDetails: CategoryDetails };
    'products/ERROR': ListPlace & { error: Failure };
    'products/CATEGORIES_FETCHED': { catCode: string };
    /** The customer's plan or province has changed: every price that is held is wrong. */
    'products/OUTDATED': { plan: string };
    'products/CLEAR': {};
  }
}

/** Where a list is kept. */
export interface ListPlace {
  /**
   * `fetchProducts` fills this with its `categoryCode`, whereas `fetchProductsV2` is given the two
   * separately. Both use it in the name they pass to `listExpiry`, so one category has the same
   * name there whichever catalogue it comes from.
   */
  L1CatCode: string;
  deliveryDate: string;
}

/**
 * The request's parameters together with the list's place. They travel through `nextActionParams`,
 * since the mappers and the grouping need them once the reply is in.
 */
type CategoryDetails = CategoryListParams & ListPlace;

/** The products of a top-level category on a date, as the customer's plan has them. */
export const fetchProductsV2 = (
  params: CategoryDetails,
  options?: Partial<ExpiryOptions>,
): ActionOf<'products/FETCHING'> => ({
  type: 'products/FETCHING',
  deliveryDate: params.deliveryDate,
  categoryCode: params.categoryCode,
  L1CatCode: params.L1CatCode,
  fetch: {
    ...currentList(params.categoryCode),
    params: { ...currentQuery(params), categoryLevel: 2 },
    nextAction: setProductsV2,
    nextActionParams: params,
    errorAction: setProductsError,
  },
  expiryOptions: listExpiry(`products-${params.L1CatCode}`, params, options),
});

/** The same list from the older catalogue. */
export const fetchProducts = (
  params: CategoryListParams,
  options?: Partial<ExpiryOptions>,
): ActionOf<'products/FETCHING'> => ({
  type: 'products/FETCHING',
  deliveryDate: params.deliveryDate,
  categoryCode: params.categoryCode,
  L1CatCode: params.categoryCode,
  fetch: {
    ...olderList(params.categoryCode),
    params: {
      locale: params.locale,
      deliveryDate: params.deliveryDate,
      facility: params.facility,
      membershipCode: params.membershipCode,
      province: params.province,
      userTransitDays: params.userTransitDays,
      plan: params.plan,
      categoryLevel: 1,
      recommendationEngine: params.recommendationEngine,
      weekNumber: params.weekNumber,
    },
    nextAction: setProducts,
    nextActionParams: { ...params, L1CatCode: params.categoryCode } satisfies CategoryDetails,
    errorAction: setProductsError,
  },
  expiryOptions: listExpiry(`products-${params.categoryCode}`, params, options),
});

/**
 * The grouping is done here, while the action is made, so 'products/SET' already carries the
 * finished categories along with the details they were made from.
 */
const setGrouped = (
  products: readonly ProductModel[],
  categoryDetails: CategoryDetails,
): ActionOf<'products/SET'> => ({
  type: 'products/SET',
  categoryProducts: mapProductsToCategory(products, categoryDetails),
  categoryDetails,
});

/**
 * The list sits under `data.products` in this reply, and `mapV3Products` is used whatever
 * `recommendationEngine` says.
 */
export const setProductsV2 = (reply: ListReply, details: CategoryDetails) =>
  setGrouped(mapV3Products(reply.data.products, details), details);

/**
 * The older catalogue answers with the bare array, so `reply` itself goes to the mapper.
 */
export const setProducts = (reply: readonly unknown[], details: CategoryDetails) =>
  setGrouped(mapV2Products(reply, details), details);

/**
 * Receives the full details but copies only the two fields that find the list.
 */
export const setProductsError = (
  error: Failure,
  { L1CatCode, deliveryDate }: ListPlace,
): ActionOf<'products/ERROR'> => ({ type: 'products/ERROR', error, L1CatCode, deliveryDate });

/** Asks for whichever lists of a date are missing or no longer fresh. */
export const fetchAllProducts = (deliveryDate?: string): ActionOf<'FETCH_ALL_PRODUCTS'> => ({
  type: 'FETCH_ALL_PRODUCTS',
  deliveryDate,
});

/** The page of a top-level category was opened. */
export const categoriesFetched = (catCode: string): ActionOf<'products/CATEGORIES_FETCHED'> => ({
  type: 'products/CATEGORIES_FETCHED',
  catCode,
});

/**
 * Also empties the category pages: `productReducer` handles 'products/OUTDATED' as well.
 */
export const pricesOutdated = (plan: string): ActionOf<'products/OUTDATED'> => ({
  type: 'products/OUTDATED',
  plan,
});

/**
 * Shares its name with a function in the `product` folder that sends 'product/CLEAR'.
 * `productReducer` does not react to this one, so mind which of the two is imported.
 */
export const clearProducts = (): ActionOf<'products/CLEAR'> => ({ type: 'products/CLEAR' });
