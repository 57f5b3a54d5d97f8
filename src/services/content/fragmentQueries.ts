import { contentLocale } from './contentLocale';
import { graphqlString } from './graphqlString';

/** A piece of rich text, such as a sign-up prompt or a banner. */
export const getContentFragment = (code: string): string => `{
  contentFragmentCollection(
    locale: "${contentLocale}", where: { code: ${graphqlString(code)} }, limit: 1
  ) {
    items {
      alignment
      backgroundColour
      code
      content(locale: "${contentLocale}") {
        json
        links {
          entries { inline { ... on Image { ctaLink media { title description url } } } }
          assets { block { title description url } }
        }
      }
    }
  }
}`;

/** A piece of rich text with its call to action: what people without a plan are shown. */
export const PDPATCModalQuery = (code: string): string => `{
  contentFragmentCollection(
    limit: 1, locale: "${contentLocale}", where: { code: ${graphqlString(code)} }
  ) {
    items {
      content {
        json
        links { assets { block { title fileName url sys { id } } } }
      }
      primaryLink { text url icon { title } }
    }
  }
}`;
