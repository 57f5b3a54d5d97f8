/*
 * Provides the footer query as a finished text and the notices query as a function. The footer
 * keeps the locale that held when the module loaded, while the notices accept another one for each
 * call.
 */
import { contentLocale, type ContentLocale } from './contentLocale';

/**
 * General links are a list of groups, contact and social links one group each, so a single
 * fragment serves all three, and it spreads the link fragment, which spreads the asset one.
 */
export const footerLinksQuery = `{
  footerCollection(limit: 1, locale: "${contentLocale}", where: { code: "main" }) {
    items {
      generalLinkSectionsCollection(limit: 10) { items { ...LinkGroupFragment } }
      contactLinks { ...LinkGroupFragment }
      socialLinks { ...LinkGroupFragment }
    }
  }
}
fragment LinkGroupFragment on LinkGroup {
  title
  platform
  linksCollection(limit: 10) { items { ...LinkFragment } }
}
fragment LinkFragment on Link {
  icon { ...AssetFragment }
  url
  text
  openInNewWindow
}
fragment AssetFragment on Asset {
  url
  title
}`;

/** Notices for given delivery dates and provinces: holidays, interruptions of the service. */
export const notificationMessagingSystemQuery = (
  locale: ContentLocale = contentLocale,
): string => `{
  notificationMessagingSystemCollection(locale: "${locale}", limit: 10) {
    items {
      sys { id }
      title
      messageType
      startDate
      endDate
      message(locale: "${locale}")
      changeMessage(locale: "${locale}")
      messageIcon { url }
      provinces
      dateIcon { url }
      dateTitle(locale: "${locale}")
      disableUnskip
    }
  }
}`;
