/*
 * Builds the actions that request the meals of a category, store them and report a failure. The
 * request names the two follow-up action creators and hands its own params on as nextActionParams.
 * All three actions carry these params as categoryDetails, from which the reducer finds the entry
 * to update.
 */
import type { ActionOf, ExpiryOptions, Failure } from '../contract';
import { groupBySubcategory } from '../products/grouping';
import {
  currentList,
  currentQuery,
  listExpiry,
  type CategoryListParams,
  type ListReply,
} from '../products/listRequest';
import { mapV3Products } from '../products/mappers';
import type { ProductModel } from '../products/model';

/**
 * Merged into the Actions of the contract, which lets ActionOf check each creator below against
 * its payload. Fetching needs no import, since names are also looked up in the module being
 * extended.
 */
declare module '../contract' {
  interface Actions {
    'productsV2/FETCHING': Fetching & { categoryDetails: SampleMealsParams };
    'productsV2/SET_BY_CATEGORY_CODE_V2_PRODUCTS': {
      products: readonly ProductModel[];
      categoryDetails: SampleMealsParams;
    };
    'productsV2/ERROR': { error: Failure; categoryDetails: SampleMealsParams };
  }
}

/**
 * Without an L2CategoryCode the reducer files the meals under its default key.
 */
export interface SampleMealsParams extends CategoryListParams {
  L2CategoryCode?: string;
}

/** The meals of a plan that somebody is looking at, which need not be their own. */
export const fetchProductsByCategoryCodeV2 = (
  params: SampleMealsParams,
  options?: Partial<ExpiryOptions>,
): ActionOf<'productsV2/FETCHING'> => ({
  type: 'productsV2/FETCHING',
  categoryDetails: params,
  fetch: {
    ...currentList(params.categoryCode),
    params: currentQuery(params),
    nextAction: setProductsByCategoryCodeV2,
    nextActionParams: params,
    errorAction: setProductsByCategoryCodeV2Errors,
  },
  expiryOptions: listExpiry(
    `productsV2-${params.parentCategoryCode}-${params.L2CategoryCode}`,
    params,
    options,
  ),
});

/**
 * The groups are joined again into one flat list, so the products come in the order of their
 * groups, and one that is in no group is not in the list.
 */
export const setProductsByCategoryCodeV2 = (
  reply: ListReply,
  details: SampleMealsParams,
): ActionOf<'productsV2/SET_BY_CATEGORY_CODE_V2_PRODUCTS'> => ({
  type: 'productsV2/SET_BY_CATEGORY_CODE_V2_PRODUCTS',
  products: groupBySubcategory(
    mapV3Products(reply.data.products, details),
    details.L1CatCode,
    details.L2Categories,
  ).flatMap(({ products }) => products),
  categoryDetails: details,
});

/**
 * The details tell the reducer which entry failed. It marks that entry and does not keep the error
 * itself.
 */
export const setProductsByCategoryCodeV2Errors = (
  error: Failure,
  categoryDetails: SampleMealsParams,
): ActionOf<'productsV2/ERROR'> => ({ type: 'productsV2/ERROR', error, categoryDetails });
