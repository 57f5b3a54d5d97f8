/*
 * Strikes a finished price string through in grey. A missing price becomes zero money, but an
 * empty string stays empty.
 */
import { BaseText } from '@/components/kit/text/BaseText';
import { formatMoney } from '@/formatting/money';

interface Props {
  price?: string;
  classes?: string;
}

/** The price that no longer holds. */
export function DiscountedPriceText({ price, classes = '' }: Props) {
  return (
    <BaseText text={price ?? formatMoney(0)} classes={`text-grey-dark line-through ${classes}`} />
  );
}
