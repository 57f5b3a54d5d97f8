import { useAppSelector } from '@/hooks/store';

/** What the placeholders of content texts stand for. Absent until the promotions are known. */
export function usePromotionValues() {
  const promotions = useAppSelector((state) => state.promotionsReducer.promotions);
  return {
    availableBoxes: promotions?.freebox?.remaining,
    giveAmount: promotions?.giveget?.give,
    getAmount: promotions?.giveget?.get,
  };
}
