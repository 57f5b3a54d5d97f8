import { getLanguageCode } from '@/i18n/language';

/** Form bodies that ask the web site's entry page to sign the customer in and lead on to a page. */
export const WEB_END_POINTS = {
  support: `redirect_uri=/${getLanguageCode()}/webchat`,
} as const;
