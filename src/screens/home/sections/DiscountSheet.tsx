import { useEffect, useRef } from 'react';

import { DiscountInfo, type DiscountInfoHandle } from '@/components/coupons/DiscountInfo';
import { useFormattedCouponValue, useOrdersWithCouponDetails } from '@/hooks/coupons';

interface Props {
  date: string;
  onGone: (none: undefined) => void;
}

/** Rises as soon as it is drawn. */
export function DiscountSheet({ date, onGone }: Props) {
  const sheet = useRef<DiscountInfoHandle>(null);
  const couponValue = useFormattedCouponValue(useOrdersWithCouponDetails(date).currentCoupon);
  useEffect(() => sheet.current?.present(), [date]);
  return (
    <DiscountInfo
      ref={sheet}
      deliveryDate={date}
      couponValue={couponValue}
      isMyMenuPage
      setCurrentDeliveryDate={onGone}
    />
  );
}
