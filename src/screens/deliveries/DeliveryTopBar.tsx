/*
 * Keeps which of the two tabs is active and renders their buttons and one list. The choice is
 * local state, so each mount starts with the upcoming deliveries. A switch unmounts the list that
 * was shown.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { PastOrdersList } from '@/components/weeks/orders/PastOrdersList';
import translate from '@/i18n';
import { TopTabButton } from './TopTabButton';
import { UpcomingDeliveriesList } from './upcoming/UpcomingDeliveriesList';

/**
 * Each name is also the last part of a text key under `deliveryScreen`, so the two change
 * together. The buttons stand in this order.
 */
const TABS = ['upcomingDeliveries', 'pastOrders'] as const;

/** The two tabs, and below them the list of the active one. Each showing reads its list anew. */
export function DeliveryTopBar() {
  const [activeTab, setActiveTab] = useState<(typeof TABS)[number]>('upcomingDeliveries');
  return (
    <>
      <View role="tablist" style={tailwind('flex-row gap-1 px-4')}>
        {TABS.map((tab) => (
          <TopTabButton
            key={tab}
            title={translate(`deliveryScreen.${tab}`)}
            isActive={tab === activeTab}
            onPress={() => setActiveTab(tab)}
          />
        ))}
      </View>
      {activeTab === 'pastOrders' ? <PastOrdersList /> : <UpcomingDeliveriesList />}
    </>
  );
}
