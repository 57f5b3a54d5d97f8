import type { Asset, Collection, Link, Maybe } from './common';

export interface LinkGroup {
  title?: Maybe<string>;
  /** "Web" groups are not for the app. */
  platform?: Maybe<string>;
  linksCollection?: Maybe<Collection<Link>>;
}

export interface Footer {
  generalLinkSectionsCollection?: Maybe<Collection<LinkGroup>>;
  contactLinks?: Maybe<LinkGroup>;
  socialLinks?: Maybe<LinkGroup>;
}

export interface DeliveryNotice {
  sys?: { id: string };
  title?: Maybe<string>;
  /** One of `NOTIFICATION_MESSAGE_TYPE`. */
  messageType?: Maybe<string>;
  startDate?: Maybe<string>;
  /** The last day concerned; null for the start day alone. */
  endDate?: Maybe<string>;
  message?: Maybe<string>;
  /** For a week whose delivery was moved. Holds "{deliveryDate}". */
  changeMessage?: Maybe<string>;
  messageIcon?: Maybe<Asset>;
  provinces?: Maybe<readonly string[]>;
  dateIcon?: Maybe<Asset>;
  dateTitle?: Maybe<string>;
  disableUnskip?: Maybe<boolean>;
}
