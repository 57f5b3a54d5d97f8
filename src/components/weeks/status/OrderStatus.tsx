import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { WeekState } from '@/state/delivery/weekState';
import { OrderStatusPill } from './OrderStatusPill';

/** How the week's order stands, where the page is about that order. */
export const OrderStatus = ({ orderStatus }: { orderStatus?: WeekState }) => (
  <View style={tailwind('flex-row flex-wrap items-center justify-center gap-2')}>
    <TitleText
      testID="cart__order-status-title-text"
      text={translate('cartScreen.cart.orderStatus.title')}
      classes="text-sm"
    />
    <OrderStatusPill testID="cart__order-status-pill" orderStatus={orderStatus} />
  </View>
);
