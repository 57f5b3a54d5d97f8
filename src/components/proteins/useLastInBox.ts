import { useState } from 'react';
import { useIsWeekSkipped } from '@/hooks/delivery';

/**
 * The SKU with which a dish is in the box, or was there while this page has been open: "−" and "+" put it back as it
 * was. An effect would remember it too late, and show the usual protein for a moment.
 */
export function useLastInBox(skuInBox: string | null | undefined, deliveryDate: string) {
  // The box that comes after a skip is another one.
  const box = useIsWeekSkipped(deliveryDate) ? '' : deliveryDate;
  const [last, setLast] = useState({ box, sku: skuInBox });
  if (last.box !== box || (skuInBox && skuInBox !== last.sku)) setLast({ box, sku: skuInBox });
  return last.sku;
}
