/*
 * Puts the state of a weekly order and the link to the plans on one card, each under its own
 * condition. Without either, or where delivery is not supported, there is no card at all, so no
 * empty frame is left on the page.
 */
import { Card } from '@/components/kit/layout/Card';
import { BaseText } from '@/components/kit/text/BaseText';
import { OrderStatus } from '@/components/weeks/status/OrderStatus';
import { useIsDeliverySupported, useSelectedDeliveryType } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import translate from '@/i18n';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import type { WeekState } from '@/state/delivery/weekState';

/** How the week's order stands. Customers without a plan are shown the way to one. */
export function OrderStatusCard({ orderStatus }: { orderStatus?: WeekState }) {
  const isSupported = useIsDeliverySupported();
  // Other delivery types get no status, even when one is passed in.
  const showsStatus = useSelectedDeliveryType() === 'weekly' && !!orderStatus;
  const showsLink = useShowFlexUpsellLink();
  // Stands after the hooks, which have to run in the same order on each render.
  if (!isSupported || !(showsStatus || showsLink)) return null;
  return (
    <Card classes="py-3 gap-2">
      {showsStatus && <OrderStatus orderStatus={orderStatus} />}
      {showsLink && <FlexUpsellLinkText />}
    </Card>
  );
}

/** Customers of the on-demand grocery service can shop without a plan. */
const useShowFlexUpsellLink = (): boolean =>
  useAppSelector(({ userReducer: { user } }) => !user?.qel_enabled && !isFlexSubscriber(user));

/**
 * The link is a text nested in the sentence, so it wraps with the words and only its own part
 * reacts to a press.
 */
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
