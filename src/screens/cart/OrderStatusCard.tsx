import { View } from 'react-native';

import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { OrderStatusPill } from '@/components/weeks/status/OrderStatusPill';
import { useIsDeliverySupported, useSelectedDeliveryType } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import translate from '@/i18n';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import type { WeekState } from '@/state/delivery/weekState';

/** How the week's order stands. Who has no plan is shown the way to one. */
export function OrderStatusCard({ orderStatus }: { orderStatus?: WeekState }) {
  const isSupported = useIsDeliverySupported();
  const showsStatus = useSelectedDeliveryType() === 'weekly' && !!orderStatus;
  const showsLink = useShowFlexUpsellLink();
  if (!isSupported || !(showsStatus || showsLink)) return null;
  return (
    <Card classes="py-3 gap-2">
      {showsStatus && (
        <View style={tailwind('flex-row flex-wrap items-center justify-center gap-2')}>
          <TitleText
            testID="cart__order-status-title-text"
            text={translate('cartScreen.cart.orderStatus.title')}
            classes="text-sm"
          />
          <OrderStatusPill testID="cart__order-status-pill" orderStatus={orderStatus} />
        </View>
      )}
      {showsLink && <FlexUpsellLinkText />}
    </Card>
  );
}

/** Customers of the on-demand grocery service can shop without a plan. */
const useShowFlexUpsellLink = (): boolean =>
  useAppSelector(({ userReducer: { user } }) => !user?.qel_enabled && !isFlexSubscriber(user));

function FlexUpsellLinkText() {
  const { pushUpsellModal } = useSelectUpsellScreen();
  return (
    <BaseText
      testID="upsell-banner__text"
      classes="text-sm text-center"
      text={
        <>
          {translate('flexUpsellLink.part1')}
          <BaseText
            testID="upsell-banner__link"
            text={translate('flexUpsellLink.part2')}
            classes="text-sm text-teal underline"
            numberOfLines={0}
            onPress={pushUpsellModal}
          />
        </>
      }
    />
  );
}
