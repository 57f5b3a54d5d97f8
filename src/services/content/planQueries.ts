import { contentLocale, type ContentLocale } from './contentLocale';
import { graphqlString } from './graphqlString';
import { CMS_PLAN_FRAGMENT, PLAN_L1_CATEGORY_FRAGMENT, PLAN_PAGE_ITEMS } from './planFragments';

/** The page of plans with this slug: its cards and its top-level categories. */
export const planCardCollection = (pageSlug: string): string => `{
  planPageCollection(
    locale: "${contentLocale}", limit: 1, where: { pageSlug: ${graphqlString(pageSlug)} }
  ) { ${PLAN_PAGE_ITEMS} }
}
${CMS_PLAN_FRAGMENT}
${PLAN_L1_CATEGORY_FRAGMENT}`;

/** The plans that a former subscriber may start again with, in short. */
export const reactivationContentQuery = `{
  planCardCollection(
    locale: "${contentLocale}"
    limit: 5
    where: { planId_in: ["lumora", "vegetarian", "zipora", "classic", "family"] }
  ) {
    total
    skip
    limit
    items { ...PlanCardDetails }
  }
}
fragment PlanCardDetails on PlanCard {
  planId
  image { url title description }
  planTitle
  description
}`;

/** The kinds of plans (meal kit, ready to eat) and the provinces where each is offered. */
export const planL1CategoryCollection = (locale: ContentLocale = contentLocale): string => `{
  planL1CategoryCollection(locale: "${locale}", limit: 10) {
    total
    skip
    limit
    items { code title description provinces image { url title description } }
  }
}`;
