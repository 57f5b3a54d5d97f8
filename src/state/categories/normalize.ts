/*
 * Turns category records of the content service into the models that the state keeps. The first
 * item of each list in the reply is taken, its texts are reduced to one language and its gaps
 * filled, and at last the meals are reordered for the customer's plan. The reordering stands apart
 * because the reducer repeats it on stored categories when the plan changes.
 */
import { itemsOf, L1_CATEGORIES_CODE, type Category, type Subcategory } from '@/services/content';
import { contentLocale } from '@/services/content/contentLocale';
import { isRecord } from '@/utilities/records';
import { moveToFront } from '../products/planOrder';
import { planTypeOf } from '../upsell/constants';
import type { CategoryModel, Slugs, SubcategoryModel } from './types';

/** A text may come in all of its languages at once. */
type Localised = string | Slugs | null | undefined;

/**
 * Replaces the named text fields of an entry by optional ones that may hold a single text or one
 * for each language.
 */
type Received<Entry, Texts extends string> = Omit<Entry, Texts> & { [Text in Texts]?: Localised };
type SubcategoryRecord = Received<Subcategory, 'code' | 'title' | 'description' | 'slug'> & {
  visibleOnAppShopList?: boolean;
};
type CategoryRecord = Received<
  Omit<Category, 'subcategoriesCollection'>,
  'code' | 'title' | 'slug'
> & {
  subcategories?: readonly SubcategoryRecord[];
  subcategoriesCollection?: { items?: readonly (SubcategoryRecord | null)[] } | null;
};

/**
 * Takes the content language, then English, then French: { 'fr-CA': 'Boulangerie' } gives
 * "Boulangerie" whatever the language. Only null and undefined are passed over, so an empty text
 * is kept.
 */
const inOurLanguage = (text: Localised): string | undefined =>
  typeof text === 'string' ? text : (text?.[contentLocale] ?? text?.['en-CA'] ?? text?.['fr-CA']);

/**
 * A slug that came as plain text adds no key at all when this is spread into a model.
 */
const slugsOf = (slug: Localised) => (slug && typeof slug === 'object' ? { slugs: slug } : {});

/**
 * An empty slug falls back to the code, as a missing one does, so "3GDairy" without a slug gets
 * the slug "3GDairy". The picture starts as null and is filled in by the reducer.
 */
export const normalizeSubcategory = (record: SubcategoryRecord): SubcategoryModel => ({
  code: inOurLanguage(record.code),
  title: inOurLanguage(record.title),
  description: inOurLanguage(record.description) ?? null,
  slug: inOurLanguage(record.slug) || inOurLanguage(record.code),
  type: record.type || 'regular',
  level: record.level || 'L2',
  displayCardSize: record.displayCardSize ?? undefined,
  priority: record.priority ?? undefined,
  isComplete: record.isComplete ?? undefined,
  isVisible: record.isVisible ?? undefined,
  visibleOnAppShopList: record.visibleOnAppShopList,
  imageSrc: null,
  ...slugsOf(record.slug),
});

/**
 * A plain list of sub-categories wins over the collection, even when it is empty. A missing code
 * becomes '', since the model requires a text.
 */
export const normalizeCategory = (record: CategoryRecord): CategoryModel => ({
  code: inOurLanguage(record.code) ?? '',
  title: inOurLanguage(record.title) ?? '',
  icon: record.icon ?? undefined,
  subcategories: (record.subcategories ?? itemsOf(record.subcategoriesCollection)).map(
    normalizeSubcategory,
  ),
  ...slugsOf(record.slug),
});

/** Among all meals, those of the customer's own plan come first. */
export const boostUserSelectedPlanCategory = (
  categories: readonly CategoryModel[],
  userPlan: string | undefined,
): readonly CategoryModel[] =>
  categories.map((category) =>
    category.code === L1_CATEGORIES_CODE.AllMeals
      ? {
          ...category,
          subcategories: moveToFront(
            category.subcategories,
            ({ slug }) => !!slug && slug === planTypeOf(userPlan),
          ),
        }
      : category,
  );

const isCategoryRecord = (item: unknown): item is CategoryRecord => isRecord(item);

/** The reply holds a list of one for each category that was asked for, and none for an unknown one. */
export function processCategoriesFromContentful(
  reply: { data?: object },
  userPlan: string | undefined,
): readonly CategoryModel[] {
  // An empty list gives undefined here and anything that isn't a list gives null; the filter drops
  // both before they can be normalised.
  const categories = Object.values(reply.data ?? {})
    .map((list: unknown) => (isRecord(list) && Array.isArray(list.items) ? list.items[0] : null))
    .filter(isCategoryRecord)
    .map(normalizeCategory);
  return boostUserSelectedPlanCategory(categories, userPlan);
}
