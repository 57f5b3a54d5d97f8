/*
 * Builds the actions that load, fill and clear the menu categories of a delivery date. The fetch
 * action carries the date and the customer's plan as parameters, and the content reply or the
 * failure comes back with them, so the outcome lands under the date that asked. The plan travels
 * along because it decides the order of the sub-categories once the reply is normalised.
 */
import {
  contentRequest,
  getCategoriesByCode,
  requireContent,
  type ContentReply,
} from '@/services/content';
import type { ActionOf, Failure } from '../contract';
import { EXPIRY_TIMES, withExpiry } from '../expiry/actions';
import { processCategoriesFromContentful } from './normalize';
import type { CategoryModel } from './types';

/**
 * Merged into the contract's own Actions, which is how ActionOf and the reducers learn each
 * payload. Fetching needs no import because names in this block resolve in the contract module.
 */
declare module '../contract' {
  interface Actions {
    'categories/FETCHING': Fetching & { deliveryDate: string };
    'categories/SET': { categories: readonly CategoryModel[]; deliveryDate: string };
    'categories/SET_IMAGE': {
      categoryCode: string;
      deliveryDate: string;
      categoryFirstImages: SubcategoryImages;
    };
    'categories/ERROR': { error: Failure; deliveryDate: string };
    'categories/CLEAR': {};
  }
}

interface CategoriesRequest {
  deliveryDate: string;
  /** The customer's plan comes first among the meals: "family_4_4". */
  userPlan?: string;
}

/** The categories of a date, at most once an hour. */
export const fetchCategories = ({ deliveryDate, plan }: { deliveryDate: string; plan?: string }) =>
  withExpiry<ActionOf<'categories/FETCHING'>>(
    {
      type: 'categories/FETCHING',
      deliveryDate,
      fetch: {
        ...contentRequest(getCategoriesByCode()),
        nextAction: setCategories,
        nextActionParams: { deliveryDate, userPlan: plan } satisfies CategoriesRequest,
        errorAction: setCategoriesError,
      },
    },
    {
      entityName: `categories-${deliveryDate}`,
      expiryInMs: EXPIRY_TIMES.CONTENTFUL_DYNAMIC_CONTENT,
    },
  );

/**
 * requireContent throws for a reply without content, so no SET is built from one and the
 * categories already held for the date stay.
 */
export const setCategories = (
  reply: ContentReply,
  { deliveryDate, userPlan }: CategoriesRequest,
): ActionOf<'categories/SET'> => ({
  type: 'categories/SET',
  categories: processCategoriesFromContentful(requireContent(reply), userPlan),
  deliveryDate,
});

/** A picture by the code of its sub-category. */
export type SubcategoryImages = Readonly<Record<string, string | undefined>>;

/**
 * The map has to cover the whole category: the reducer redraws each of its sub-categories, and a
 * code that is absent loses its picture. With A and B in the category, { A: 'x' } leaves B at
 * null.
 */
export const setImage = (
  categoryCode: string,
  deliveryDate: string,
  categoryFirstImages: SubcategoryImages,
): ActionOf<'categories/SET_IMAGE'> => ({
  type: 'categories/SET_IMAGE',
  categoryCode,
  deliveryDate,
  categoryFirstImages,
});

export const setCategoriesError = (
  error: Failure,
  { deliveryDate }: CategoriesRequest,
): ActionOf<'categories/ERROR'> => ({ type: 'categories/ERROR', error, deliveryDate });

export const clearCategories = (): ActionOf<'categories/CLEAR'> => ({ type: 'categories/CLEAR' });
