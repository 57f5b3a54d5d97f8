export { L1_CATEGORIES_CODE } from './categoryCodes';
export {
  filtersAndCategoriesQuery,
  getCategoriesByCode,
  getDynamicPageTags,
  proteinList,
} from './catalogueQueries';
export { requireContent, type ContentReply } from './contentReply';
export { contentRequest } from './contentRequest';
export { firstSectionOf } from './firstSectionOf';
export { getContentFragment, PDPATCModalQuery } from './fragmentQueries';
export { getDynamicPage } from './fullPageQuery';
export { itemsOf } from './itemsOf';
export { NOTIFICATION_MESSAGE_TYPE } from './noticeTypes';
export { dynamicPageQuery, sharePageFAQQuery } from './pageQueries';
export {
  planCardCollection,
  planL1CategoryCollection,
  reactivationContentQuery,
} from './planQueries';
export { footerLinksQuery, notificationMessagingSystemQuery } from './siteQueries';
export type * from './types';
