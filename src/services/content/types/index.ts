import type { PageSectionContent, PageSections, Query, ResponsiveGridContent } from './askedFor';

export type * from './askedFor';
export type * from './common';
export type {
  NotificationMessagingSystem as DeliveryNotice,
  PageSectionContent as SectionContent,
} from './askedFor';

/** What the content service answers to one query: the root fields that the query asked for. */
export interface CmsContentModel extends Omit<Query, 'categoryCollection'> {
  /** One for each top-level category, in their order. */
  [category: `category${number}`]: Query['categoryCollection'];
}

/** Whatever a page can hold, at any depth. */
export type Section = PageSections | PageSectionContent | ResponsiveGridContent;
