/*
 * Asks for the page `wallet-and-offers-page`, whose content is kept under another key, `wallet`.
 */
import { getDynamicPage } from '@/services/content';
import { fetchContentfulContent } from './actions';
import { CMS_CONTENT_TYPES } from './contentTypes';

export const fetchWalletPage = () =>
  fetchContentfulContent(
    getDynamicPage(CMS_CONTENT_TYPES.WALLET_AND_OFFERS_PAGE),
    CMS_CONTENT_TYPES.WALLET,
  );
