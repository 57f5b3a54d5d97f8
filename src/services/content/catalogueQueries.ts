/*
 * Builds the query texts for the catalogue: proteins, menu tabs, categories and product tags. The
 * protein query is a constant put together on load, the others are functions that take or look up
 * codes. Codes pass through `graphqlString`, so quotes in them stay inside their literal.
 */
import { L1_CATEGORIES_CODE } from './categoryCodes';
import { contentLocale, type ContentLocale } from './contentLocale';
import { graphqlString } from './graphqlString';

const PROTEIN_FRAGMENT = `fragment ProteinDetail on Protein {
  sys { id }
  title
  type
  sku
  proteinTypeTitle
  proteinType
  image { url }
}`;

/**
 * The fragment's definition has to travel in the same text as the query that spreads it.
 */
export const proteinList = `{
  proteinCollection(locale: "${contentLocale}") {
    total
    skip
    limit
    items { ...ProteinDetail }
  }
}
${PROTEIN_FRAGMENT}`;

/** The categories that the menu offers as its tabs, in their order. */
export const filtersAndCategoriesQuery = (
  listCode: string,
  locale: ContentLocale = contentLocale,
): string => `{
  filtersAndCategoriesListCollection(
    locale: "${locale}", where: { code: ${graphqlString(listCode)} }, limit: 1
  ) {
    items { code categoriesCollection { items { code title } } }
  }
}`;

/**
 * The alias is needed because one query cannot ask for the same field twice with different
 * arguments. `position` is the index in `L1_CATEGORIES_CODE`: '3Grocery' becomes `category0`,
 * '3MKReadyToEat' `category1`. Reordering those codes renames the fields of the reply.
 */
const categoryOf = (code: string, position: number): string => `
  category${position}: categoryCollection(
    locale: "${contentLocale}", where: { code: ${graphqlString(code)} }, limit: 1
  ) {
    items {
      code
      title
      icon { url title }
      subcategoriesCollection(limit: 50) {
        items {
          code
          title
          description
          displayCardSize
          slug
          type
          level
          priority
          isComplete
          isVisible
        }
      }
    }
  }`;

/** Every top-level category with its sub-categories, as `category0`, `category1`, … */
export const getCategoriesByCode = (): string =>
  `{${Object.values(L1_CATEGORIES_CODE).map(categoryOf).join('')}\n}`;

/** The tags that product cards may wear. */
export const getDynamicPageTags = (pageCode = 'mealkit'): string => `{
  productTagListCollection(
    locale: "${contentLocale}", where: { pageCode: ${graphqlString(pageCode)} }, limit: 50
  ) {
    total
    items {
      listCollection {
        items {
          productTagName
          title
          type
          description
          theme { name backgroundColor textColor }
        }
      }
    }
  }
}`;
