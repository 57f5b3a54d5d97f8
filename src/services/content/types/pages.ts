/*
 * Models a page as a tree: a page holds sliders and sections, a section holds content, and a grid
 * within a section holds cards, tiles or fragments. The members of the unions carry a literal
 * `__typename`, which a reader switches on to learn which fields it may use. The lists between the
 * levels can hold null items, to be dropped at each step down.
 */
import type { Asset, Collection, Link, Maybe } from './common';
import type { ContentFragment, RichText } from './richText';

export interface UpsellTile {
  __typename: 'UpsellTile';
  code?: Maybe<string>;
  /** Title and description may hold placeholders such as "{{giveAmount}}". */
  title?: Maybe<string>;
  description?: Maybe<string>;
  ctaText?: Maybe<string>;
  ctaUrl?: Maybe<string>;
  image?: Maybe<Asset>;
  backgroundColor?: Maybe<string>;
  /**
   * Both ends are text or null, so an open period is possible and a comparison needs parsed
   * values.
   */
  startDate?: Maybe<string>;
  endDate?: Maybe<string>;
  userType?: Maybe<string>;
  channel?: Maybe<string>;
  /**
   * One pair of code and value, null for a tile outside a test.
   */
  testGroup?: Maybe<{ code?: Maybe<string>; value?: Maybe<string> }>;
  sys?: { publishedAt?: Maybe<string> };
}

export interface SelectorOption {
  code?: Maybe<string>;
  title?: Maybe<string>;
  icon?: Maybe<Asset>;
  reinforcementMessage?: Maybe<string>;
  /**
   * Three-valued in effect: null and absent both mean that no default was marked.
   */
  isDefault?: Maybe<boolean>;
}

/** Answers to choose from: "checkbox" for several, "radio" for one. */
export interface SelectorsContainer {
  __typename: 'SelectorsContainer';
  type?: Maybe<string>;
  numberOfColumns?: Maybe<number>;
  optionsCollection?: Maybe<Collection<SelectorOption>>;
}

export interface MarketingSlider {
  __typename: 'MarketingSlider';
  title?: Maybe<string>;
  description?: Maybe<string>;
  finePrint?: Maybe<string>;
  image?: Maybe<Asset>;
  theme?: Maybe<string>;
  /** The side on which the picture stands. */
  alignment?: Maybe<string>;
  ctaLink?: Maybe<string>;
}

export interface HeroSlider {
  __typename: 'HeroSlider';
  title?: Maybe<string>;
  description?: Maybe<string>;
  containerClasses?: Maybe<string>;
  code?: Maybe<string>;
  /**
   * Holds sliders of the kind that can also stand directly on a page, so one way of drawing them
   * serves both.
   */
  contentCollection?: Maybe<Collection<MarketingSlider>>;
}

/**
 * The fields shared by the two cards below. It is not exported and has no `__typename`, so it
 * cannot stand in a union by itself.
 */
interface Card {
  title?: Maybe<string>;
  containerClasses?: Maybe<string>;
  imageClasses?: Maybe<string>;
  image?: Maybe<Asset>;
  primaryLink?: Maybe<Link>;
  type?: Maybe<string>;
  code?: Maybe<string>;
}

export interface InfoCard extends Card {
  __typename: 'InfoCard';
  /**
   * Plain text, in contrast to the rich text of a help card.
   */
  description?: Maybe<string>;
}

export interface HelpCard extends Card {
  __typename: 'HelpCard';
  content?: Maybe<RichText>;
}

export interface CommonQuestionGrid {
  __typename: 'CommonQuestionGrid';
  code?: Maybe<string>;
  contentCollection?: Maybe<
    Collection<{
      /**
       * Required within each question, so a query has to ask for it there and not just on the
       * grid.
       */
      __typename: 'CommonQuestions';
      question?: Maybe<string>;
      answer?: Maybe<string>;
    }>
  >;
}

export interface RecipesDisplay {
  __typename: 'RecipesDisplay';
  code?: Maybe<string>;
  title?: Maybe<string>;
  features?: Maybe<readonly string[]>;
}

export interface ResponsiveGrid {
  __typename: 'ResponsiveGrid';
  classes?: Maybe<string>;
  title?: Maybe<string>;
  /**
   * The two cards appear here and not in `SectionContent`: they are found inside a grid, never
   * directly in a section.
   */
  contentCollection?: Maybe<Collection<ContentFragment | UpsellTile | InfoCard | HelpCard>>;
}

/**
 * A new kind of content must be added here to be accepted in a section; `Section` below then
 * includes it by itself.
 */
export type SectionContent =
  | ResponsiveGrid
  | RecipesDisplay
  | CommonQuestionGrid
  | ContentFragment
  | UpsellTile
  | SelectorsContainer;

export interface PageSection {
  __typename: 'PageSection';
  classes?: Maybe<string>;
  code?: Maybe<string>;
  title?: Maybe<string>;
  subtitle?: Maybe<string>;
  description?: Maybe<string>;
  anchorLink?: Maybe<string>;
  horizontalAlignment?: Maybe<string>;
  theme?: Maybe<string>;
  direction?: Maybe<string>;
  contentCollection?: Maybe<Collection<SectionContent>>;
}

/** Whatever a page can hold, at any depth. */
export type Section =
  HeroSlider | MarketingSlider | PageSection | SectionContent | InfoCard | HelpCard;

/**
 * Has no `__typename`, as it is the root of the tree and takes no part in the `Section` union.
 */
export interface DynamicPage {
  code?: Maybe<string>;
  pageTitle?: Maybe<string>;
  metaDescription?: Maybe<string>;
  pageSlug?: Maybe<string>;
  sys?: { publishedAt?: Maybe<string> };
  pageSectionsCollection?: Maybe<Collection<HeroSlider | MarketingSlider | PageSection>>;
}
