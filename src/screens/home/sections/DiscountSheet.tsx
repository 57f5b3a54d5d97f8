/*
 * Finds the coupon for a delivery date, passes its value and cap to the discount sheet, and
 * presents that sheet through its ref.
 */
import { useEffect, useRef } from 'react';

import { getCapText } from '@/components/coupons/boxTexts';
import { DiscountInfo, type DiscountInfoHandle } from '@/components/coupons/DiscountInfo';
import { useFormattedCouponValue, useOrdersWithCouponDetails } from '@/hooks/coupons';

interface Props {
  date: string;
  /**
   * Its type takes nothing but undefined, so the sheet can clear the parent's date but not set
   * another.
   */
  onGone: (none: undefined) => void;
}

/** Rises as soon as it is drawn. */
export function DiscountSheet({ date, onGone }: Props) {
  const sheet = useRef<DiscountInfoHandle>(null);
  const { currentCoupon } = useOrdersWithCouponDetails(date);
  const couponValue = useFormattedCouponValue(currentCoupon);
  // An effect runs after mounting, when the ref is filled. A new date presents the sheet again.
  useEffect(() => sheet.current?.present(), [date]);
  return (
    <DiscountInfo
      ref={sheet}
      deliveryDate={date}
      couponValue={couponValue}
      couponCap={getCapText(currentCoupon)}
      isMyMenuPage
      setCurrentDeliveryDate={onGone}
    />
  );
}
