import { contentLocale } from './contentLocale';
import { graphqlString } from './graphqlString';

/** A page made of cards, answers to choose from and rich text: offers, rewards, questionnaire steps. */
export const dynamicPageQuery = (code: string): string => `{
  dynamicPageCollection(
    limit: 1, locale: "${contentLocale}", where: { code: ${graphqlString(code)} }
  ) {
    items {
      __typename
      pageSectionsCollection(limit: 10) {
        items {
          __typename
          ... on PageSection {
            description
            title
            subtitle
            code
            anchorLink
            contentCollection(limit: 10) {
              items {
                __typename
                ... on UpsellTile {
                  title
                  code
                  ctaUrl
                  ctaText
                  description
                  sys { publishedAt }
                  image { url title }
                  startDate
                  endDate
                  userType
                  testGroup { code value }
                }
                ... on SelectorsContainer {
                  type
                  numberOfColumns
                  optionsCollection {
                    items { icon { url title } code title reinforcementMessage isDefault }
                  }
                }
                ... on ContentFragment {
                  content {
                    json
                    links {
                      entries {
                        inline {
                          __typename
                          ... on Link { sys { id } text url openInNewWindow icon { url } }
                          ... on Image { ctaLink media { url title } }
                        }
                      }
                      assets { block { url title sys { id } } }
                    }
                  }
                  primaryLink { text url }
                }
              }
            }
          }
        }
      }
    }
  }
}`;

/** The questions and answers of the referral page. */
export const sharePageFAQQuery = (): string => `{
  dynamicPageCollection(
    limit: 5, locale: "${contentLocale}", where: { code: "profile-share-page" }
  ) {
    items {
      __typename
      code
      pageTitle
      pageSectionsCollection(limit: 10) {
        items {
          __typename
          ... on PageSection {
            horizontalAlignment
            code
            description
            title
            theme
            direction
            contentCollection(limit: 10) {
              items {
                __typename
                ... on CommonQuestionGrid {
                  code
                  contentCollection(limit: 10) {
                    items { __typename ... on CommonQuestions { question answer } }
                  }
                }
              }
            }
          }
        }
      }
    }
  }
}`;
