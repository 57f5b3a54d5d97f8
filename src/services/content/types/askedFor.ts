// Written by "npm run format", from the queries and the content model.
import type { Collection, Maybe, RichTextNode } from './common';

/**
 * Keys are the root fields of a query. An answer holds those that were asked for, so test for
 * absence before reading a list.
 */
export interface Query {
  /**
   * The category query asks for this field under the aliases `category0`, `category1` and so on,
   * which is why `CmsContentModel` replaces this key with a numbered pattern.
   */
  categoryCollection?: Maybe<Collection<Category>>;
  contentFragmentCollection?: Maybe<Collection<ContentFragment>>;
  dynamicPageCollection?: Maybe<Collection<DynamicPage>>;
  filtersAndCategoriesListCollection?: Maybe<Collection<FiltersAndCategoriesList>>;
  footerCollection?: Maybe<Collection<Footer>>;
  notificationMessagingSystemCollection?: Maybe<Collection<NotificationMessagingSystem>>;
  /**
   * The reactivation query reads four fields of a card: `planId`, `image`, `planTitle` and
   * `description`. The others are absent there.
   */
  planCardCollection?: Maybe<Collection<PlanCard>>;
  planL1CategoryCollection?: Maybe<Collection<PlanL1Category>>;
  /**
   * Looked up by slug with a limit of one; an unknown slug gives an empty list, not an error.
   */
  planPageCollection?: Maybe<Collection<PlanPage>>;
  productTagListCollection?: Maybe<Collection<ProductTagList>>;
  proteinCollection?: Maybe<Collection<Protein>>;
}

/**
 * What is present depends on the place: notices and inline links ask for `id`, upsell tiles on a
 * dynamic page for `publishedAt`.
 */
export interface Sys {
  id?: string;
  publishedAt?: Maybe<string>;
}

/**
 * The records that rich text can place inside a line; `__typename` tells them apart.
 */
export type Entry = Link | Image;

export interface Asset {
  sys?: Sys;
  title?: Maybe<string>;
  description?: Maybe<string>;
  fileName?: Maybe<string>;
  url?: Maybe<string>;
}

export interface Link {
  /**
   * Optional because footer links and primary links are read without it, while links inside rich
   * text ask for it.
   */
  __typename?: 'Link';
  sys?: Sys;
  text?: Maybe<string>;
  url?: Maybe<string>;
  icon?: Maybe<Asset>;
  openInNewWindow?: Maybe<boolean>;
}

export interface Image {
  __typename?: 'Image';
  ctaLink?: Maybe<string>;
  media?: Maybe<Asset>;
}

/**
 * The text and the records it mentions come apart: a node in `json` carries an id in
 * `data.target.sys.id`, and the matching record is looked up in `links`.
 */
export interface RichText {
  json?: RichTextNode;
  links?: RichTextLinks;
}

export interface RichTextLinks {
  entries?: RichTextEntries;
  assets?: RichTextAssets;
}

export interface RichTextEntries {
  /**
   * A plain array rather than a `Collection`, so `itemsOf` does not take it; null entries have to
   * be skipped by the reader.
   */
  inline?: readonly Maybe<Entry>[];
}

export interface RichTextAssets {
  block?: readonly Maybe<Asset>[];
}

export interface ContentFragment {
  /**
   * May be absent, unlike on tiles or selectors, so a fragment fetched by its own code need not
   * carry it.
   */
  __typename?: 'ContentFragment';
  code?: Maybe<string>;
  alignment?: Maybe<string>;
  backgroundColour?: Maybe<string>;
  content?: Maybe<RichText>;
  primaryLink?: Maybe<Link>;
}

/**
 * The general sections are a list that can hold null entries; the other two are single groups that
 * can be null themselves.
 */
export interface Footer {
  generalLinkSectionsCollection?: Maybe<Collection<LinkGroup>>;
  contactLinks?: Maybe<LinkGroup>;
  socialLinks?: Maybe<LinkGroup>;
}

export interface LinkGroup {
  title?: Maybe<string>;
  /** Groups for "Web" are not for the app. */
  platform?: Maybe<string>;
  linksCollection?: Maybe<Collection<Link>>;
}

export interface NotificationMessagingSystem {
  sys?: Sys;
  title?: Maybe<string>;
  /** "Holiday" or "Generic", an interruption of the service. */
  messageType?: Maybe<string>;
  startDate?: Maybe<string>;
  /** The last day concerned; null for the start day alone. */
  endDate?: Maybe<string>;
  message?: Maybe<string>;
  /** For a week whose delivery was moved. Holds "{deliveryDate}". */
  changeMessage?: Maybe<string>;
  messageIcon?: Maybe<Asset>;
  /**
   * Once present, the list has no null entries, unlike the items of a `Collection`.
   */
  provinces?: Maybe<readonly string[]>;
  dateIcon?: Maybe<Asset>;
  dateTitle?: Maybe<string>;
  disableUnskip?: Maybe<boolean>;
}

export interface Protein {
  sys?: Sys;
  title?: Maybe<string>;
  type?: Maybe<string>;
  sku?: Maybe<string>;
  proteinType?: Maybe<string>;
  proteinTypeTitle?: Maybe<string>;
  image?: Maybe<Asset>;
}

/**
 * Tags sit two lists down: the items of the root collection, then the items of `listCollection`.
 * Null entries can occur at both levels.
 */
export interface ProductTagList {
  listCollection?: Maybe<Collection<ProductTag>>;
}

/** Where a product wears the tag depends on its type: "Super", "Highlighted" or "Regular". */
export interface ProductTag {
  productTagName?: Maybe<string>;
  title?: Maybe<string>;
  type?: Maybe<string>;
  description?: Maybe<string>;
  theme?: Maybe<ProductTagTheme>;
}

export interface ProductTagTheme {
  name?: Maybe<string>;
  backgroundColor?: Maybe<string>;
  textColor?: Maybe<string>;
}

export interface FiltersAndCategoriesList {
  code?: Maybe<string>;
  /**
   * Typed with the whole `Category`; whatever the query leaves out, such as the icon, is simply
   * absent.
   */
  categoriesCollection?: Maybe<Collection<Category>>;
}

/**
 * Reached from two roots, the category query and the filter lists, so the fields present can
 * differ between them.
 */
export interface Category {
  code?: Maybe<string>;
  title?: Maybe<string>;
  icon?: Maybe<Asset>;
  subcategoriesCollection?: Maybe<Collection<Subcategory>>;
}

export interface Subcategory {
  code?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  displayCardSize?: Maybe<string>;
  slug?: Maybe<string>;
  type?: Maybe<string>;
  /**
   * Text, although `priority` is a number: comparing two levels directly orders them as strings,
   * with "10" before "9".
   */
  level?: Maybe<string>;
  priority?: Maybe<number>;
  isComplete?: Maybe<boolean>;
  isVisible?: Maybe<boolean>;
}

export interface PlanPage {
  pageSlug?: Maybe<string>;
  pageTitle?: Maybe<string>;
  pageSubtitle?: Maybe<string>;
  promoTitle?: Maybe<string>;
  promoSubtitle?: Maybe<string>;
  /**
   * The page query reads at most 7 cards here and at most 6 from the B list below; further cards
   * are cut off without a sign.
   */
  plansContainerCollection?: Maybe<Collection<PlanCard>>;
  plansContainerBCollection?: Maybe<Collection<PlanCard>>;
  parentPlanCategoryCollection?: Maybe<Collection<PlanL1Category>>;
  /**
   * Belongs to the whole page; a plan size has a configuration of its own under `planConfig`.
   */
  abTestConfiguration?: Maybe<AbTestConfiguration>;
  firstOrderTotalLabel?: Maybe<string>;
  firstOrderTotalLabelB?: Maybe<string>;
  firstOrderTooltipText?: Maybe<string>;
  firstOrderTooltipTextB?: Maybe<string>;
  backgroundImage?: Maybe<Asset>;
}

/** A kind of plans, such as "Ready-to-eat". */
export interface PlanL1Category {
  code?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  image?: Maybe<Asset>;
  /** The codes of those where it is offered. */
  provinces?: Maybe<readonly string[]>;
}

/**
 * The type refers to itself without end through `planToggle`, but the page query stops at the
 * second nested card, where `planType` is the one field present.
 */
export interface PlanCard {
  /** A plan type code, as is the plan type: "classic". */
  planId?: Maybe<string>;
  planType?: Maybe<string>;
  planTitle?: Maybe<string>;
  description?: Maybe<string>;
  secondaryDescription?: Maybe<string>;
  ctaText?: Maybe<string>;
  image?: Maybe<Asset>;
  secondaryImage?: Maybe<Asset>;
  benefits?: Maybe<PlanBenefits>;
  /**
   * Up to 30 sizes on a card of the page and up to 10 on its toggle card.
   */
  planSizeCollection?: Maybe<Collection<PlanSize>>;
  /**
   * Read with `code` and `title` alone, as is the favourite size. For its `planConfig`, find the
   * size with the same code in `planSizeCollection`.
   */
  defaultPlanSize?: Maybe<PlanSize>;
  favoritePlanSize?: Maybe<PlanSize>;
  /** The card that the person may switch this one to. */
  planToggle?: Maybe<PlanCard>;
}

export interface PlanBenefits {
  name?: Maybe<string>;
  type?: Maybe<string>;
  /**
   * The page query asks for at most 6 of these.
   */
  optionsCollection?: Maybe<Collection<PlanBenefit>>;
}

export interface PlanBenefit {
  code?: Maybe<string>;
  title?: Maybe<string>;
}

export interface PlanSize {
  /** A plan tag: "classic_2_4". */
  code?: Maybe<string>;
  title?: Maybe<string>;
  planConfig?: Maybe<PlanConfig>;
}

/**
 * Each flag can be true, false, null or absent. A plain truth test counts the last two as false,
 * which also hides a field that the query forgot.
 */
export interface PlanConfig {
  showInProfile?: Maybe<boolean>;
  showInSubscriptionApp?: Maybe<boolean>;
  isEnabled?: Maybe<boolean>;
  abTestConfiguration?: Maybe<AbTestConfiguration>;
}

/**
 * Shared by plan pages and plan sizes. The ids are text, so compare them with strings and not
 * numbers.
 */
export interface AbTestConfiguration {
  code?: Maybe<string>;
  vwoCampaignId?: Maybe<string>;
  vwoCampaignValue?: Maybe<string>;
  firebaseId?: Maybe<string>;
}

export interface DynamicPage {
  /**
   * Required, so a page query has to ask for it; the two page queries here do so on pages,
   * sections and section content.
   */
  __typename: 'DynamicPage';
  sys?: Sys;
  code?: Maybe<string>;
  pageTitle?: Maybe<string>;
  metaDescription?: Maybe<string>;
  pageSlug?: Maybe<string>;
  pageSectionsCollection?: Maybe<Collection<PageSections>>;
}

/**
 * What can stand directly on a page. Switch on `__typename` before reading fields that the members
 * do not share.
 */
export type PageSections = HeroSlider | MarketingSlider | PageSection;

export interface HeroSlider {
  __typename: 'HeroSlider';
  code?: Maybe<string>;
  contentCollection?: Maybe<Collection<MarketingSlider>>;
}

export interface MarketingSlider {
  /**
   * Optional even though sliders belong to the union above: one nested in a `HeroSlider` may come
   * without it.
   */
  __typename?: 'MarketingSlider';
  title?: Maybe<string>;
  description?: Maybe<string>;
  finePrint?: Maybe<string>;
  image?: Maybe<Asset>;
  theme?: Maybe<string>;
}

export interface PageSection {
  __typename: 'PageSection';
  code?: Maybe<string>;
  title?: Maybe<string>;
  subtitle?: Maybe<string>;
  description?: Maybe<string>;
  anchorLink?: Maybe<string>;
  horizontalAlignment?: Maybe<string>;
  theme?: Maybe<string>;
  direction?: Maybe<string>;
  contentCollection?: Maybe<Collection<PageSectionContent>>;
}

/**
 * `dynamicPageQuery` spells out fields for tiles, selectors and fragments, and the referral query
 * for question grids. An entry of another kind still arrives, with nothing but its `__typename`.
 */
export type PageSectionContent = CommonQuestionGrid | ContentFragment | RecipesDisplay | ResponsiveGrid | SelectorsContainer | UpsellTile;

export interface RecipesDisplay {
  __typename: 'RecipesDisplay';
  code?: Maybe<string>;
  title?: Maybe<string>;
  features?: Maybe<readonly string[]>;
}

export interface CommonQuestionGrid {
  __typename: 'CommonQuestionGrid';
  code?: Maybe<string>;
  contentCollection?: Maybe<Collection<CommonQuestions>>;
}

export interface CommonQuestions {
  /**
   * Required, so the query has to name it beside the question and the answer.
   */
  __typename: 'CommonQuestions';
  question?: Maybe<string>;
  answer?: Maybe<string>;
}

/** Answers to choose from: "checkbox" for several, "radio" for one. */
export interface SelectorsContainer {
  __typename: 'SelectorsContainer';
  type?: Maybe<string>;
  numberOfColumns?: Maybe<number>;
  optionsCollection?: Maybe<Collection<SelectorOption>>;
}

export interface SelectorOption {
  code?: Maybe<string>;
  title?: Maybe<string>;
  icon?: Maybe<Asset>;
  reinforcementMessage?: Maybe<string>;
  /**
   * Null or absent when the author set nothing, so do not compare it with false to find the
   * unselected options.
   */
  isDefault?: Maybe<boolean>;
}

export interface UpsellTile {
  __typename: 'UpsellTile';
  sys?: Sys;
  code?: Maybe<string>;
  /** May hold placeholders such as "{{giveAmount}}", as may the description. */
  title?: Maybe<string>;
  description?: Maybe<string>;
  ctaText?: Maybe<string>;
  ctaUrl?: Maybe<string>;
  image?: Maybe<Asset>;
  /**
   * Not read by `dynamicPageQuery`, and neither is `channel`; both are absent on tiles from there.
   */
  backgroundColor?: Maybe<string>;
  /**
   * Dates arrive as text and can be null, so parse them and decide what an open start or end means
   * before comparing.
   */
  startDate?: Maybe<string>;
  endDate?: Maybe<string>;
  userType?: Maybe<string>;
  channel?: Maybe<string>;
  testGroup?: Maybe<TestGroup>;
}

export interface TestGroup {
  code?: Maybe<string>;
  value?: Maybe<string>;
}

/**
 * Adds one more level: page, section, grid, card. Code that walks a page has to descend into this
 * list too.
 */
export interface ResponsiveGrid {
  __typename: 'ResponsiveGrid';
  title?: Maybe<string>;
  contentCollection?: Maybe<Collection<ResponsiveGridContent>>;
}

/**
 * Fragments and tiles can stand in a section or in a grid, so code that draws them is reached from
 * both depths; the two cards come from grids.
 */
export type ResponsiveGridContent = ContentFragment | HelpCard | InfoCard | UpsellTile;

export interface InfoCard {
  __typename: 'InfoCard';
  code?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  image?: Maybe<Asset>;
  primaryLink?: Maybe<Link>;
  type?: Maybe<string>;
}

export interface HelpCard {
  __typename: 'HelpCard';
  code?: Maybe<string>;
  /**
   * A help card carries rich text with its linked records, where an info card has a plain
   * `description`.
   */
  content?: Maybe<RichText>;
  image?: Maybe<Asset>;
  primaryLink?: Maybe<Link>;
  type?: Maybe<string>;
}
