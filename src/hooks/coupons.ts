import { getISOFormattedDate } from '@/formatting/dates';
import { selectOrdersWithCoupons } from '@/state/coupon/selectors';
import { formatCouponValue } from '@/state/coupon/texts';
import { useAppSelector } from './store';

/** The customer's orders with their discounts, and the discount of the week of `deliveryDate`. */
export function useOrdersWithCouponDetails(deliveryDate?: string | null) {
  const orders = useAppSelector(selectOrdersWithCoupons);
  const currentCoupon = orders.currentOrdersWithCoupons.find(
    (cart) => !!deliveryDate && getISOFormattedDate(cart.delivery_date) === deliveryDate,
  )?.coupon;
  return { ...orders, currentCoupon, currentDiscount: currentCoupon?.value };
}

export const useFormattedCouponValue = formatCouponValue;
