import { notificationMessagingSystemQuery } from '@/services/content';
import { fetchContentfulContent } from './actions';
import { CMS_CONTENT_TYPES } from './contentTypes';

/** What there is to know about deliveries of these weeks: holidays, moved dates, interruptions. */
export const fetchNotices = () =>
  fetchContentfulContent(
    notificationMessagingSystemQuery(),
    CMS_CONTENT_TYPES.NOTIFICATION_MESSAGING_SYSTEM,
  );
