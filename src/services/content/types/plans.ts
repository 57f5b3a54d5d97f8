/*
 * Describes plan pages, their cards and the sizes and tests attached to them. A page leads to
 * cards through two parallel lists, a card to its sizes, and a size to the flags that govern where
 * it shows. A card can also lead to another card of the same type.
 */
import type { Asset, Collection, Maybe } from './common';

export interface AbTest {
  code?: Maybe<string>;
  vwoCampaignId?: Maybe<string>;
  vwoCampaignValue?: Maybe<string>;
  firebaseId?: Maybe<string>;
}

/**
 * Flags can be null or absent as well as false, so a missing configuration and a disabled size
 * look alike to a plain truth test.
 */
export interface PlanConfig {
  showInProfile?: Maybe<boolean>;
  showInSubscriptionApp?: Maybe<boolean>;
  isEnabled?: Maybe<boolean>;
  abTestConfiguration?: Maybe<AbTest>;
}

export interface PlanSize {
  /** A plan tag: "classic_2_4". */
  code?: Maybe<string>;
  title?: Maybe<string>;
  planConfig?: Maybe<PlanConfig>;
}

export interface PlanBenefits {
  name?: Maybe<string>;
  type?: Maybe<string>;
  optionsCollection?: Maybe<Collection<{ code?: Maybe<string>; title?: Maybe<string> }>>;
}

export interface PlanCard {
  /** A plan type code, as is `planType`: "classic". */
  planId?: Maybe<string>;
  planType?: Maybe<string>;
  planTitle?: Maybe<string>;
  description?: Maybe<string>;
  secondaryDescription?: Maybe<string>;
  ctaText?: Maybe<string>;
  image?: Maybe<Asset>;
  secondaryImage?: Maybe<Asset>;
  benefits?: Maybe<PlanBenefits>;
  planSizeCollection?: Maybe<Collection<PlanSize>>;
  /**
   * A size in its own right, not an index into `planSizeCollection`; match the two by `code`.
   */
  defaultPlanSize?: Maybe<PlanSize>;
  favoritePlanSize?: Maybe<PlanSize>;
  /** The card that the person may switch this one to. */
  planToggle?: Maybe<PlanCard>;
}

/** A kind of plans, such as "Ready-to-eat", with the codes of the provinces where it is offered. */
export interface PlanL1Category {
  code?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  image?: Maybe<Asset>;
  provinces?: Maybe<readonly string[]>;
}

export interface PlanPage {
  pageSlug?: Maybe<string>;
  pageTitle?: Maybe<string>;
  pageSubtitle?: Maybe<string>;
  promoTitle?: Maybe<string>;
  promoSubtitle?: Maybe<string>;
  /**
   * Two lists of the same type, so cards from either can go through the same code.
   */
  plansContainerCollection?: Maybe<Collection<PlanCard>>;
  plansContainerBCollection?: Maybe<Collection<PlanCard>>;
  parentPlanCategoryCollection?: Maybe<Collection<PlanL1Category>>;
  /**
   * The test for the page as a whole, independent of those set on single sizes.
   */
  abTestConfiguration?: Maybe<AbTest>;
  firstOrderTotalLabel?: Maybe<string>;
  firstOrderTotalLabelB?: Maybe<string>;
  firstOrderTooltipText?: Maybe<string>;
  firstOrderTooltipTextB?: Maybe<string>;
  backgroundImage?: Maybe<Asset>;
}
