import { useEffect, useEffectEvent } from 'react';
import {
  selectBoxKnowledge,
  selectIsSoldOut,
  selectLineInBox,
  type BoxKnowledge,
} from '@/state/box/knowledge';
import { isSameItem } from '@/state/cart/quantities';
import type { CartQuantityItem } from '@/state/cart/types';
import { STATES } from '@/state/contract';
import { selectWeekDateOf } from '@/state/delivery/selectors';
import { useCartReading } from './cart';
import { useAppSelector } from './store';

/** How much is known of a week's box. One that has not been read yet is read now. */
export function useBoxKnowledge(deliveryDate: string): {
  knowledge: BoxKnowledge;
  readAgain: () => void;
} {
  const date = useAppSelector((state) => selectWeekDateOf(state, deliveryDate));
  const knowledge = useAppSelector((state) => selectBoxKnowledge(state, date));
  const isBeingRead = useAppSelector(
    (state) => state.cartReducer[date]?.readState === STATES.FETCHING,
  );
  const { retry } = useCartReading(date);
  const read = useEffectEvent(retry);
  useEffect(() => {
    if (knowledge === 'unread' && !isBeingRead) read();
  }, [date, knowledge, isBeingRead]);
  return { knowledge, readAgain: retry };
}

/** A product that is in the box of a week, as it stands after the last press. */
export const useLineInBox = (sku: string, deliveryDate: string): CartQuantityItem | undefined =>
  useAppSelector((state) => selectLineInBox(state, deliveryDate, sku), isSameItem);

/** It is in the box of a week, and has run out since. */
export const useIsSoldOut = (sku: string | null | undefined, deliveryDate: string): boolean =>
  useAppSelector((state) => !!sku && selectIsSoldOut(state, deliveryDate, sku));
