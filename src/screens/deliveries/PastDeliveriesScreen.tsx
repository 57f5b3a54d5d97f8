/*
 * Puts the list of past orders on a titled page of its own, with the scrolling of the page off.
 */
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { PastOrdersList } from '@/components/weeks/orders/PastOrdersList';
import translate from '@/i18n';

export const PastDeliveriesScreen = () => (
  <SecondaryPage
    title={translate('profileScreen.title.pastDeliveries')}
    isScrollView={false}
    hasTabs
  >
    <PastOrdersList />
  </SecondaryPage>
);
