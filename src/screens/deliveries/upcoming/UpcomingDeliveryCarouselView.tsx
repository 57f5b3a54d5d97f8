/*
 * Draws the card of one week: title and state, dishes, actions and, where it applies, a discount
 * banner. Only the date and the request status come in by prop; hooks read the rest by that date.
 * `useContents` chooses where the dishes come from, and `useStaysInView` supplies the card's ref
 * and scrolls back to it after a skip made here.
 */
import { useContext, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { useShowDiscountBanner } from '@/components/weeks/discount/useShowDiscountBanner';
import { FilledAnew } from '@/components/weeks/FilledAnew';
import { DeliveryTitle } from '@/components/weeks/orders/DeliveryTitle';
import { productOfCartLine, productOfOrderLine } from '@/components/weeks/orders/orderProducts';
import { UpcomingDeliveryCarousel } from '@/components/weeks/orders/UpcomingDeliveryCarousel';
import { useGetNewDeliveryDate, useIsWeekSkipped, useWeekState } from '@/hooks/delivery';
import { useIsCartFetchingByDate } from '@/hooks/delivery/carts';
import { useAppSelector } from '@/hooks/store';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import { STATES, type RequestState } from '@/state/contract';
import { selectUpcomingOrders } from '@/state/delivery/selectors';
import type { DeliveryDateModel } from '@/state/delivery/weeks/types';
import { itemsQuantity } from '@/state/products/units';
import { WeekActions } from './WeekActions';

/** The card of one week to come. */
export function UpcomingDeliveryCarouselView({
  deliveryDetails,
}: {
  deliveryDetails: DeliveryDateModel;
}) {
  const { deliveryDate, weekStatus } = deliveryDetails;
  // The title names the day on which the box arrives; all lookups keep to `deliveryDate`.
  const title = useFriendlyDate(useGetNewDeliveryDate(deliveryDate));
  const products = useContents(deliveryDate);
  const isCartFetching = useIsCartFetchingByDate(deliveryDate);
  const hasDiscount = useShowDiscountBanner(deliveryDate);
  const weekState = useWeekState(deliveryDate);
  const isSkipped = useIsWeekSkipped(deliveryDate);
  // A skipped week may still have a cart with dishes, so both are checked. The number in the title
  // counts lines, not portions: two portions of one soup and one of tacos make 2.
  const showProducts = !isSkipped && products.length > 0;
  const card = useStaysInView(isSkipped, weekStatus);
  return (
    <View ref={card} testID={`week-${deliveryDate}`} style={tailwind('mt-3 bg-white shadow-sm')}>
      <Loading status={weekStatus} isLoading={isCartFetching} classes="rounded-none">
        <View style={tailwind('p-4')}>
          <DeliveryTitle
            date={title}
            items={showProducts ? itemsQuantity(products.length) : ''}
            status={weekState}
          />
          <FilledAnew deliveryDate={deliveryDate} classes="mt-3 rounded-md" />
          {showProducts ? (
            <UpcomingDeliveryCarousel categoryProducts={products} deliveryDate={deliveryDate} />
          ) : (
            <View style={tailwind('h-3')} />
          )}
          <WeekActions deliveryDate={deliveryDate} title={title} />
        </View>
        {hasDiscount && <DiscountBanner deliveryDate={deliveryDate} />}
      </Loading>
      {/* Dishes and other buttons come to where "Unskip" was. */}
      <ChangeShield subject={deliveryDate} state={isSkipped} />
    </View>
  );
}

/**
 * A skipped week loses its dishes, and the next one would stand there as if nothing had happened. A skip
 * on another phone moves nothing.
 */
function useStaysInView(isSkipped: boolean, weekStatus: RequestState | undefined) {
  const card = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  // The values of the last run. A ref, since writing them must not cause a render.
  const before = useRef({ isSkipped, weekStatus });
  // A layout effect runs when the shorter card is already in place but before it is painted, so
  // the scroll belongs to the same change.
  useLayoutEffect(() => {
    // From not skipped and FETCHING to skipped, the card is revealed. From not skipped and
    // DEFAULT, as after a skip elsewhere, it is not. The week has to turn skipped straight out of
    // FETCHING: if the request ended a render earlier, `before` would already hold the new status
    // and nothing would scroll.
    const wasBeingSkipped =
      !before.current.isSkipped && before.current.weekStatus === STATES.FETCHING;
    // Written on each run, and after the comparison, which needs the old values. The list passes a
    // new `reveal` with each of its renders, so the effect also runs when nothing changed;
    // `before` then says skipped already, and the card is not revealed twice.
    before.current = { isSkipped, weekStatus };
    if (isSkipped && wasBeingSkipped && card.current) reveal(card.current);
  }, [isSkipped, reveal, weekStatus]);
  return card;
}

/** From the cart, else from the order to come: only the carts of weeks that were looked at are held. */
function useContents(date: string): readonly CardProduct[] {
  // Undefined for a week whose cart was never read, which is what sends the choice below to the
  // order.
  const cart = useAppSelector((state) => state.cartReducer[date]?.cart);
  const order = useAppSelector((state) =>
    selectUpcomingOrders(state).find(({ delivery_date }) => delivery_date === date),
  );
  // The cart decides by being there, not by having items: an empty one gives no dishes, even if
  // the order has some. With neither cart nor order the result is an empty list.
  return cart
    ? (cart.items ?? []).map((line) => productOfCartLine(line, date))
    : (order?.line_items ?? []).map((line) => productOfOrderLine(line, date));
}
