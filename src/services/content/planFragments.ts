/**
 * Assembles GraphQL text for plan content from smaller strings when the module loads. The shared
 * selections go into the card fields, those go into a named fragment, and the page selection
 * spreads the fragments by name.
 */
const IMAGE = '{ url title description }';
const AB_TEST = '{ code vwoCampaignId vwoCampaignValue firebaseId }';

/**
 * The nested card comes in as ready text because a GraphQL fragment may not spread itself; the
 * caller ends the nesting by passing plain field names.
 */
const planCardFields = ({ sizes, toggle }: { sizes: number; toggle: string }) => `
  planId
  image ${IMAGE}
  secondaryImage ${IMAGE}
  planTitle
  description
  secondaryDescription
  planType
  ctaText
  benefits { name type optionsCollection(limit: 6) { items { code title } } }
  planSizeCollection(limit: ${sizes}) {
    items {
      code
      title
      planConfig {
        showInProfile
        showInSubscriptionApp
        isEnabled
        abTestConfiguration ${AB_TEST}
      }
    }
  }
  defaultPlanSize { code title }
  favoritePlanSize { code title }
  planToggle { ${toggle} }
`;

/**
 * The outer card reads up to 30 sizes, its toggle card up to 10, and that card's own toggle just
 * `planType`.
 */
export const CMS_PLAN_FRAGMENT = `fragment PlanCardDetails on PlanCard {
  ${planCardFields({ sizes: 30, toggle: planCardFields({ sizes: 10, toggle: 'planType' }) })}
}`;

export const PLAN_L1_CATEGORY_FRAGMENT = `fragment PlanL1CategoryDetails on PlanL1Category {
  code
  title
  description
  image ${IMAGE}
  provinces
}`;

/** What is read of a plan page. Needs the two fragments above in the same text. */
export const PLAN_PAGE_ITEMS = `items {
  pageSlug
  pageTitle
  pageSubtitle
  promoTitle
  promoSubtitle
  plansContainerCollection(limit: 7) { items { ...PlanCardDetails } }
  plansContainerBCollection(limit: 6) { items { ...PlanCardDetails } }
  parentPlanCategoryCollection(limit: 10) { items { ...PlanL1CategoryDetails } }
  abTestConfiguration ${AB_TEST}
  firstOrderTotalLabel
  firstOrderTotalLabelB
  firstOrderTooltipText
  firstOrderTooltipTextB
  backgroundImage ${IMAGE}
}`;
