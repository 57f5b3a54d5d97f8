/*
 * Reports each named screen as a view, and some screens to the advertiser or as the start of a
 * checkout besides. The calls go out one after another.
 */
import { advertising } from '@/services/advertising';
import { analytics } from '@/services/analytics';
import { logVirtualScreen } from '@/services/analytics/logAnalytics';
import { logCheckoutStart } from '@/services/analytics/shopEvents';
import { getOrderDetails } from './orderDetails';
import type { Handlers } from './types';

/** The pages that the advertiser counts as a look at what we sell. */
const CONTENT_SCREENS: readonly string[] = ['ProductDetail', 'L2Category', 'L2Selection'];

export const screenEvents: Handlers = {
  'navigation/SET_SCREEN': async ({ screenName }, { getState }) => {
    if (!screenName) return;
    // Read before the first wait, so that the cart is the one from when the screen opened.
    const { lines, total } = getOrderDetails(getState());
    await analytics.logEvent('screen_view', { screen_name: screenName, screen_class: screenName });
    if (CONTENT_SCREENS.includes(screenName)) {
      await advertising.logEvent('viewedContent', { contentType: 'screen', contentId: screenName });
    }
    // The total is handed over in cents: 64.1 dollars become 6410, rounded to a whole number.
    if (screenName === 'Checkout') await logCheckoutStart(lines, Math.round(total * 100));
  },

  'user/USER_APP_REVIEW': () => logVirtualScreen('App Rating'),
};
