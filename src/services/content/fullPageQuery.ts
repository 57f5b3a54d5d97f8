/*
 * Assembles the query for one whole page, looked up by its code. Selections nest as plain text,
 * grid items within section items within the page fragment, while the named fragments are appended
 * once after the query. The constants are filled in on load, so each must stand above those that
 * embed it.
 */
import { contentLocale } from './contentLocale';
import { graphqlString } from './graphqlString';

/**
 * Spreads `ImageDetail` and `AssetDetail`, so a query that uses it must carry both definitions.
 */
const CONTENT_FRAGMENT = `fragment ContentFragmentDetails on ContentFragment {
  alignment
  backgroundColour
  content(locale: "${contentLocale}") {
    json
    links {
      entries { inline { ... on Image { ...ImageDetail } } }
      assets { block { ...AssetDetail } }
    }
  }
}`;

const IMAGE_FRAGMENT = `fragment ImageDetail on Image {
  ctaLink
  media { title description url }
}`;

const CARD_LINK = 'primaryLink { text url openInNewWindow }';

/**
 * `__typename` lets the reader of a reply tell the kinds of item apart, as each brings different
 * fields.
 */
const GRID_ITEMS = `
  __typename
  ... on ContentFragment { ...ContentFragmentDetails }
  ... on UpsellTile {
    title
    description
    ctaText
    ctaUrl
    image { url title }
    backgroundColor
    startDate
    endDate
    userType
    channel
  }
  ... on InfoCard { code title description image { url title } ${CARD_LINK} type }
  ... on HelpCard { code content { json } image { url title } ${CARD_LINK} type }
`;

/**
 * Limits multiply through the nesting: 10 sections of 9 entries, each a grid of 9, allow up to 810
 * grid items.
 */
const SECTION_ITEMS = `
  __typename
  ... on ResponsiveGrid { title contentCollection(limit: 9) { items { ${GRID_ITEMS} } } }
  ... on RecipesDisplay { code title features }
  ... on CommonQuestionGrid {
    code
    contentCollection(limit: 10) {
      items { __typename ... on CommonQuestions { question answer } }
    }
  }
  ... on ContentFragment { ...ContentFragmentDetails }
`;

const DYNAMIC_PAGE_DETAIL_FRAGMENT = `fragment DynamicPageDetail on DynamicPageCollection {
  items {
    __typename
    sys { publishedAt }
    code
    pageTitle
    metaDescription
    pageSlug
    pageSectionsCollection(limit: 10) {
      items {
        __typename
        ... on HeroSlider {
          code
          contentCollection(limit: 5) { items { ...MarketingSliderDetail } }
        }
        ... on MarketingSlider { ...MarketingSliderDetail }
        ... on PageSection {
          horizontalAlignment
          code
          description
          title
          theme
          direction
          contentCollection(limit: 9) { items { ${SECTION_ITEMS} } }
        }
      }
    }
  }
}`;

const ASSET_FRAGMENT = `fragment AssetDetail on Asset {
  title
  description
  url
}`;

/**
 * Brings `AssetDetail` along for the whole query, including the rich text that spreads it.
 * Appending `ASSET_FRAGMENT` in `getDynamicPage` as well would define the name twice, which
 * GraphQL does not allow.
 */
const MARKETING_SLIDER_FRAGMENT = `fragment MarketingSliderDetail on MarketingSlider {
  title
  description
  finePrint
  image { ...AssetDetail }
  theme
}
${ASSET_FRAGMENT}`;

/** A page of every kind of section. */
export const getDynamicPage = (code: string): string => `{
  dynamicPageCollection(
    locale: "${contentLocale}", where: { code: ${graphqlString(code)} }, limit: 1
  ) { ...DynamicPageDetail }
}
${CONTENT_FRAGMENT}
${IMAGE_FRAGMENT}
${DYNAMIC_PAGE_DETAIL_FRAGMENT}
${MARKETING_SLIDER_FRAGMENT}`;
